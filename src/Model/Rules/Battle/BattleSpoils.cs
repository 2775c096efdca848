using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Battle;

/// <summary>What a battle is about, beside trophies and experience.</summary>
public static class BattleSpoils
{
    /// <summary>How much more a battle brings to members, in percent.</summary>
    public const int MemberPercent = 50;

    /// <summary>The first wins against captains on a day bring a ridudiv each.</summary>
    public const int PaidWins = 3;

    /// <summary>No more lost attacks than these cost goods in a day: ten of them would empty the stores.</summary>
    public const int CostlyDefeats = 3;

    /// <summary>What the smallest hull of a level can store, divided by this, is the loot of a ship of that level.</summary>
    private const int ShareOfStores = 10;

    /// <summary>The minerals, and as much gas, that somebody wins against a ship of that level.</summary>
    public static int Loot(IEnumerable<ShipDesign> hulls, int level) =>
        hulls.Where(hull => hull.ShipType == ShipType.Player && hull.ShipLevel == level).Min(static hull => hull.MineralCapacity)
            / ShareOfStores;

    /// <summary>The same that whoever loses with one gives away at most.</summary>
    public static int Loss(IEnumerable<ShipDesign> hulls, int level) => Loot(hulls, level) / 2;

    /// <summary>Nobody wins or loses anything but the battle.</summary>
    public static bool IsForSport(this OvBattle battle) =>
        battle.BattleType == BattleType.Friendly || battle.BattleType >= BattleType.NewLeague || battle.ChallengeDesignId != 0;

    /// <summary>Whoever attacks a captain can be attacked again.</summary>
    public static bool EndsImmunity(this OvBattle battle) =>
        battle.BattleType is BattleType.PVP or BattleType.PVPRevenge && !battle.IsForSport();

    /// <summary>What tasks ask for is counted in all battles but those for sport alone.</summary>
    public static bool CountsForTasks(this OvBattle battle) => battle.BattleType is not (BattleType.Friendly or >= BattleType.NewLeague);

    /// <summary>
    /// An item that the captain takes along makes some of the spoils larger. It stays aboard where it would bring nothing, also while
    /// lucky times raise them already, since only one of both counts.
    /// </summary>
    public static bool IsRaisedBy(this OvBattle battle, OvUser captain, OvShip ship, ItemDesign item, IEnumerable<Situation> situations,
        DateTime date) => situations.Raising(item.ItemSubType, date) == null
        && WonBy(captain, battle, OutcomeType.AttackerWon).Any(won => won.Entry.quantity > 0 && Raises(item.ItemSubType, won.Type)
            && CanTakeMore(ship, battle, won.Whole(IsForMember(captain, battle))));

    /// <summary>There is place for more, or somebody who learns more. What a mission brings once waits for a place.</summary>
    private static bool CanTakeMore(OvShip ship, OvBattle battle, OvResourceGroup won) => won.resourceType == CurrencyType.XP
        ? ship.Characters.Any(member => member is { RoomId: not 0, IsBorrowedCrew: false } && member.MaxXP - member.Xp > won.quantity)
        : StoreRooms.Lost(ship, new(won) { quantity = won.quantity + 1 }) == 0
            || Lookups.Current.Find<MissionDesign>(battle.MissionDesignId) is { IsSinglePlay: true };

    public static bool Raises(ItemSubType kind, CurrencyType type) => kind switch
    {
        ItemSubType.IncreaseXPReward => type == CurrencyType.XP,
        ItemSubType.IncreaseMineralReward => type == CurrencyType.Mineral,
        ItemSubType.IncreaseGasReward => type == CurrencyType.Gas,
        _ => type is CurrencyType.Mineral or CurrencyType.Gas,
    };

    /// <summary>
    /// All that a battle brings the captain who began it, but for trophies and stars: nothing, unless they have won it or something of the
    /// other ship counts in any case. Game and server read it here.
    /// </summary>
    public static IEnumerable<Spoil> WonBy(OvUser attacker, OvBattle battle, OutcomeType outcome)
    {
        bool isWon = outcome == OutcomeType.AttackerWon;
        if (battle.IsForSport() || (!isWon && battle.LeagueType != LeagueType.Legendary)) return [];
        // Leagues reward who beats a captain.
        OvLeague? league = battle.BattleType is BattleType.PVE or BattleType.Mission or BattleType.Raid ? null : attacker.OvLeague;
        Spoil[] all =
        [
            Of(new(CurrencyType.Mineral, battle.AttackerWinMineralsResult), league?.MineralReward),
            Of(new(CurrencyType.Gas, battle.AttackerWinGasResult), league?.GasReward),
            new(new(CurrencyType.Supply, battle.AttackerWinSupplyResult), 0, 0),
            Of(new(CurrencyType.Ridudiv, battle.AttackerWinRidudivResult)),
            Of(new(CurrencyType.XP, isWon ? battle.AttackerWinXPResult : 0)),
            .. battle.AttackerWinRewards.Where(static entry => entry.resourceType == CurrencyType.Item).Select(entry => Of(entry)),
        ];
        return all.Where(static spoil => spoil.Entry.quantity + spoil.Bonus > 0);

        Spoil Of(OvResourceGroup entry, int? leagueReward = null)
        {
            int bonus = (int)(battle.LeagueBonusPercentage * (leagueReward ?? 0));
            return new(entry, bonus, (entry.quantity + bonus) * MemberPercent / 100);
        }
    }

    /// <summary>What a lost battle costs the captain who began it. Nobody loses more than they have.</summary>
    public static IEnumerable<OvResourceGroup> LostBy(OvShip ship, OvBattle battle, OutcomeType outcome) =>
        battle.IsForSport() || battle.LeagueType == LeagueType.Legendary || outcome != OutcomeType.DefenderWon ? []
        : new OvResourceGroup[]
        {
            new(CurrencyType.Mineral, Math.Min(ship.TotalMinerals, battle.AttackerLoseMineralsResult)),
            new(CurrencyType.Gas, Math.Min(ship.TotalGas, battle.AttackerLoseGasResult)),
        }.Where(static loss => loss.quantity > 0);

    public static bool IsForMember(OvUser user, OvBattle battle) => user.VipExpiryDate > battle.BattleDate;

    /// <summary>What each of the crew learns by it who was at a post and still stands.</summary>
    public static int ExperienceFor(OvUser attacker, OvBattle battle, OutcomeType outcome) =>
        WonBy(attacker, battle, outcome).FirstOrDefault(static spoil => spoil.Type == CurrencyType.XP)
            ?.Whole(IsForMember(attacker, battle)).quantity ?? 0;
}
