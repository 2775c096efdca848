using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>Looking at somebody's ship, and into one that is scanned.</summary>
public sealed partial class MatchmakingController
{
    /// <summary>Takes the player to somebody's ship, to look at it.</summary>
    /// <param name="wayBack">Opens the menu from which they look.</param>
    /// <param name="message">What the player reads on the way.</param>
    public static void Inspect(int userId, Action? wayBack = null, string message = "")
    {
        Battles.currentBattle = null;
        InspectSceneController.Enter(new BattlePlan { inspectedUserId = userId, WayBack = wayBack }, message);
    }

    /// <param name="wayBack">Opens the menu from which they look.</param>
    public static void InspectStarbase(OvAlliance fleet, Action? wayBack = null) => InspectSceneController.Enter(new BattlePlan
        { inspectedUserId = fleet.AllianceShipUserId, isInspectingStarbase = true, WayBack = wayBack });

    /// <summary>Takes the answer to an inspection or a scan.</summary>
    public void InspectSuccess(Outcome<InspectData> ended)
    {
        if (!ended.Succeeded)
        {
            Fail(ended.Message, ended.Error.ErrorCode);
            return;
        }
        if (ended.Value is not { user: { } captain, ship: { } ship })
        {
            AlertController.ShowAlert("Error".Translate(),
                "Unable to inspect this ship currently, please try again later.".Translate(), isError: true, ExitInspect);
            return;
        }
        TargetOvUser = captain;
        TargetOvShip = ship;
        Host.WhenReady(StartDownloadInspectAssets);
    }

    /// <summary>The ship has changed while the player looks: it takes its own place, with its inside.</summary>
    public void ShowAnew(Outcome<InspectData> ended)
    {
        if (isScanning || targetShipEntity == null) return;
        isScanning = true;
        InspectSuccess(ended);
    }

    private void FetchShip(int captain, bool isStarbase)
    {
        int road = endedRoads;
        ShipManager.Instance.InspectShip(captain, isStarbase, this.WhileHere<InspectData>(ended =>
        {
            if (road == endedRoads) InspectSuccess(ended);
        }));
    }
}
