using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Rooms.Research;

namespace Orvane.Game.Startup;

/// <summary>All that the signed-in player owns, in one reply.</summary>
public sealed partial class DataUnionManager
{
    /// <summary>Brings all records of the signed-in player.</summary>
    public void DownloadCombinedData(Action<Outcome>? del) => Send(
        Request.Get("/UserService/ListAllUserDataFirst").With("userId", My.User.Id).Authorized(), del,
        reply =>
        {
            // The game has begun anew since it asked, and will ask again.
            if (reply.IsRefused || My.ShipIfAny is not { } ship) return;
            ChangedRecords.Begin(reply.Text, ship, Forget);
        }, "ListAllUserDataFirst");

    /// <summary>Forgets the tables that come whole; all others are merged into what the game has.</summary>
    private static void Forget()
    {
        ResearchManager.Instance.ClearData();
        GalaxyManager.Instance.systemExplorationDict.Clear();
        MissionManager.Instance.completedMissionEventDict.Clear();
        SituationManager.Instance.ClearSituationData();
        BattleManager.Instance.pvpBattles.Clear();
        BattleManager.Instance.missionBattles.Clear();
    }
}
