using Orvane.Game.Battle.Crew.Missiles;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>Finds an opponent and brings their ship to the screen. The inspect scene and the galaxy map both host it.</summary>
public sealed partial class MatchmakingController : TempSingleton<MatchmakingController>
{
    private static readonly PerRun<Request> request = new(() => new());

    public OvUser? TargetOvUser { get; private set; }
    public OvShip? TargetOvShip { get; private set; }

    /// <summary>The inside of the ship can be seen.</summary>
    public bool shipScanned { get; set; }

    /// <summary>The ship that was shown before, while a scan builds it anew.</summary>
    public ShipEntity? oldShipEntity { get; set; }

    public ShipEntity? targetShipEntity { get; set; }
    public StationEntity? supportStationShipEntity { get; set; }

    /// <summary>Whose ship the player wants to look at; 0 for a search.</summary>
    public static int inspectedUserId { get => request.Value.InspectedUserId; set => request.Value.InspectedUserId = value; }

    /// <summary>That ship is a fleet's starbase.</summary>
    public static bool isInspectingStarbase { get => request.Value.IsInspectingStarbase; set => request.Value.IsInspectingStarbase = value; }

    /// <summary>The marker of the galaxy map that the player fights.</summary>
    public static int battleMarkerId { get => request.Value.BattleMarkerId; set => request.Value.BattleMarkerId = value; }

    public static bool isTournamentMatching { get => request.Value.IsTournamentMatching; set => request.Value.IsTournamentMatching = value; }
    public static bool isScanning { get => request.Value.IsScanning; set => request.Value.IsScanning = value; }

    /// <summary>Forgets whom to look at or fight. A scan goes on.</summary>
    public static void ClearStaticMatchmakingData() => request.Value = new() { IsScanning = isScanning };

    /// <summary>Looks at the chosen player's ship, or searches an opponent.</summary>
    public void InitializeMatchmaking(bool galaxyState) => Pending.Note();

    public void StartEnemySearch() => Pending.Note();

    /// <summary>Takes the answer to an inspection or a scan.</summary>
    public void InspectSuccess(InspectData? inspectData, string message, bool success, ErrorCode errorCode) => Pending.Note();

    /// <summary>Leaves, and tells the server when a battle was offered.</summary>
    public void CancelBattle() => Pending.Note();

    private sealed class Request
    {
        public int InspectedUserId, BattleMarkerId;
        public bool IsInspectingStarbase, IsTournamentMatching, IsScanning;
    }
}
