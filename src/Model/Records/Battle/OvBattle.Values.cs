using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Battle;

/// <summary>Both sides as they were when the battle began, and what may be done with the battle afterwards.</summary>
public sealed partial class OvBattle
{
    private const int UsualBackground = 4;

    private OvUser? attackingUser, defendingUser;
    private OvBattleShip? attackingShip, defendingShip;
    private List<RoomDesign>? stationRooms;
    private Link<ChallengeDesign> challenge;
    private Link<OvBackground> background;

    public OvUser? AttackingOvUser { get => attackingUser ??= Read<OvUser>(AttackingUserXml); set => attackingUser = value; }
    public OvUser? DefendingOvUser { get => defendingUser ??= Read<OvUser>(DefendingUserXml); set => defendingUser = value; }

    public OvBattleShip? AttackingOvShip
    {
        get => attackingShip ??= ReadShip(AttackingShipXml, AttackingOvUser);
        set => attackingShip = value;
    }
    public OvBattleShip? DefendingOvShip
    {
        get => defendingShip ??= ReadShip(DefendingShipXml, DefendingOvUser);
        set => defendingShip = value;
    }

    public ChallengeDesign? ChallengeDesign => challenge.Get(ChallengeDesignId);
    public bool IsAIBattle => ChallengeDesign?.ChallengeType == ChallengeType.AI;
    public OvBackground? Background => background.Get(BackgroundId == 0 ? UsualBackground : BackgroundId);

    /// <summary>A mission that no ships decide: crew fight on foot, or a story is told.</summary>
    public bool IsExpedition => BattleType == BattleType.Mission && DefendingUserId == 0;

    /// <summary>Missions, and what was met on the map, have a log of their own.</summary>
    public bool IsAgainstCaptain => BattleType is not (BattleType.Mission or BattleType.PVE);

    /// <summary>Somebody's starbase fires along with the defender.</summary>
    public bool HasStation => StationShipDesignId != 0 && ChallengeDesign == null;

    /// <summary>Null without a support station. Rooms that the tables don't know are left out.</summary>
    public List<RoomDesign>? StationRoomDesigns => stationRooms ??= StationRoomDesignIds is { } ids
        ? [.. IdList.Parse(ids).Select(Lookups.Current.Find<RoomDesign>).OfType<RoomDesign>()]
        : null;

    /// <summary>Older battles were fought by other rules.</summary>
    public bool ReplayAvailable => Lookups.Current.Setting is { } setting && setting.ReplayAvailableDate < BattleEndDate;

    public bool CanBeRevenged => Lookups.Current.PlayerShip is { } own && CanBeAvengedBy(own.ShipId);

    /// <summary>The ship has lost an ordinary battle that somebody else began.</summary>
    public bool CanBeAvengedBy(int shipId) =>
        !IsStarBattle && ChallengeDesign == null && BattleType == BattleType.PVP && LeagueType != LeagueType.Legendary
        && OutcomeType == OutcomeType.AttackerWon && AttackingShipId != shipId && DefendingShipId == shipId;

    /// <summary>What the battle brings in the legendary league; set when it ends.</summary>
    public LegendaryResult? LegendaryResult { get; private set; }

    public OvBattleShip? GetBattleShipForID(int shipId) =>
        AttackingOvShip?.ShipId == shipId ? AttackingOvShip
        : DefendingOvShip?.ShipId == shipId ? DefendingOvShip
        : null;

    /// <summary>Weighs the rewards by how much is left of the defender's hull. A replay shows those of its battle.</summary>
    /// <param name="shipHpPercentageDecimal">From 0 to 1.</param>
    public void InitializeLegendaryResult(double shipHpPercentageDecimal)
    {
        LegendaryResult result = LegendaryResult = new()
        {
            AttackerWinRewards = AttackerWinRewardsString,
            OutcomeType = OutcomeType,
            WinTrophyResult = WinTrophyResult,
            DefendingShipHpPercentage = shipHpPercentageDecimal * 100,
        };
        if (!isReplay && Lookups.Current.Setting is { } setting)
            result.UpdateLegendaryBattleRewards(setting.LegendaryResultTrophyModifiers,
                setting.LegendaryResultRewardModifiers, escapeOrTimeOut: false);

        attackerWin.Replace(result.AttackerWinRewards);
        result.AttackerWinMineralsResult = AttackerWinMineralsResult;
        result.AttackerWinGasResult = AttackerWinGasResult;
        result.AttackerWinRidudivResult = AttackerWinRidudivResult;
        result.AttackerWinXPResult = AttackerWinXPResult;
        WinTrophyResult = result.WinTrophyResult;
        LeagueBonusPercentage = result.LeagueBonusPercentage / 100;
    }

    private static OvBattleShip? ReadShip(string xml, OvUser? captain)
    {
        OvBattleShip? ship = Read<OvBattleShip>(xml);
        if (captain != null) ship?.TakeFleetOf(captain);
        return ship;
    }

    private static T? Read<T>(string xml) where T : OvObject, new()
    {
        try
        {
            return Deserialize<T>(xml);
        }
        catch (WireException fault)
        {
            Lookups.Current.Warn(fault.Message);
            return null;
        }
    }
}
