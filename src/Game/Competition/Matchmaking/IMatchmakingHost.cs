using Orvane.Game.Competition.Matchmaking.Inspection;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>Where an opponent is searched and their ship is shown: the inspect scene or the galaxy map.</summary>
public interface IMatchmakingHost
{
    InspectUI InspectUI { get; }
    ShipViewer ShipViewer { get; }

    /// <summary>The search begins, or the loading of a battle to be watched.</summary>
    void ShowSearch(bool isReplay);

    /// <summary>Goes on as soon as a ship can be shown.</summary>
    void WhenReady(Action show);

    void BattleCanceled();
    void ExitInspect();
}
