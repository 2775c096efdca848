using Orvane.Game.Home.Items;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>So much of something that a battle has brought or cost.</summary>
public sealed record BattleGain(SpriteDesign? Picture, int Quantity, ItemDesign? Item = null)
{
    /// <summary>What members get on top, or would get.</summary>
    public int ForMembers { get; init; }

    /// <summary>As the server books it.</summary>
    public static IEnumerable<BattleGain> Won(BattleEnd end)
    {
        OvBattle battle = end.Battle;
        if (end.IsDefender)
            return Some(Of(CurrencyType.Mineral, battle.DefenderWinMineralsResult), Of(CurrencyType.Gas, battle.DefenderWinGasResult), Trophies(battle.LoseTrophyResult));

        OvLeague? league = battle.BattleType is BattleType.PVE or BattleType.Mission ? null : UserManager.Instance.user.OvLeague;
        int minerals = battle.AttackerWinMineralsResult + (int)(battle.LeagueBonusPercentage * (league?.MineralReward ?? 0));
        int gas = battle.AttackerWinGasResult + (int)(battle.LeagueBonusPercentage * (league?.GasReward ?? 0));
        return Some([Raised(Of(CurrencyType.Mineral, minerals)), Raised(Of(CurrencyType.Gas, gas)), Raised(Of(CurrencyType.Ridudiv, battle.AttackerWinRidudivResult)),
            Raised(Of(CurrencyType.XP, battle.AttackerWinXPResult)), Trophies(battle.WinTrophyResult), Of(CurrencyType.Score, battle.AttackerWinScoreResult),
            .. battle.AttackerWinRewards.Where(static entry => entry.resourceType == CurrencyType.Item).Select(static entry => Raised(Of(entry))).Where(static gain => gain.Item != null)]);
    }

    public static IEnumerable<BattleGain> Lost(BattleEnd end)
    {
        OvBattle battle = end.Battle;
        return end.IsDefender
            ? Some(Of(CurrencyType.Mineral, battle.DefenderLoseMineralsResult), Of(CurrencyType.Gas, battle.DefenderLoseGasResult), Trophies(battle.WinTrophyResult))
            : Some(Of(CurrencyType.Mineral, battle.AttackerLoseMineralsResult), Of(CurrencyType.Gas, battle.AttackerLoseGasResult), Trophies(battle.LoseTrophyResult));
    }

    private static IEnumerable<BattleGain> Some(params BattleGain[] all) => all.Where(static gain => gain.Quantity > 0);
    private static BattleGain Raised(BattleGain gain) => gain with { ForMembers = gain.Quantity / 2 };
    private static BattleGain Trophies(int quantity) => new(SpriteManager.GetSpriteByKey("trophyIcon"), quantity);
    private static BattleGain Of(CurrencyType type, int quantity) => Of(new OvResourceGroup(type, quantity));

    private static BattleGain Of(OvResourceGroup entry) => new(entry.GetSpriteForReward(), entry.quantity,
        entry.resourceType == CurrencyType.Item ? ItemManager.Instance.GetItemDesignByID(entry.resourceId) : null);
}
