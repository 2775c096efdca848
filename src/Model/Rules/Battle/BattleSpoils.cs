using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Battle;

/// <summary>What a battle is about, beside trophies and experience.</summary>
public static class BattleSpoils
{
    /// <summary>Nobody wins or loses anything but the battle.</summary>
    public static bool IsForSport(this OvBattle battle) =>
        battle.BattleType == BattleType.Friendly || battle.BattleType >= BattleType.NewLeague || battle.ChallengeDesignId != 0;

    /// <summary>The loot, with what the attacker's league and a membership add to it.</summary>
    public static IEnumerable<OvResourceGroup> WonBy(OvUser attacker, OvBattle battle)
    {
        OvLeague? league = battle.BattleType is BattleType.PVE or BattleType.Mission ? null : attacker.OvLeague;
        IEnumerable<OvResourceGroup> loot =
        [
            new(CurrencyType.Mineral, battle.AttackerWinMineralsResult + (int)(battle.LeagueBonusPercentage * league?.MineralReward ?? 0)),
            new(CurrencyType.Gas, battle.AttackerWinGasResult + (int)(battle.LeagueBonusPercentage * league?.GasReward ?? 0)),
            new(CurrencyType.Ridudiv, battle.AttackerWinRidudivResult),
            .. battle.AttackerWinRewards.Where(static entry => entry.resourceType == CurrencyType.Item),
        ];
        return loot.Where(static entry => entry.quantity > 0)
            .Select(entry => new OvResourceGroup(entry) { quantity = WithMembership(entry.quantity, attacker, battle) });
    }

    /// <summary>Members get half as much again.</summary>
    public static int WithMembership(int quantity, OvUser user, OvBattle battle) =>
        user.VipExpiryDate > battle.BattleDate && quantity > 0 ? quantity + quantity / 2 : quantity;
}
