using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>
/// What the host adds to the road when its scene starts, and takes away when it goes. The host builds the ship and hands
/// each stage back here.
/// </summary>
public sealed partial class MatchmakingController
{
    public Action? createMatchBGDel, initInspectDel, animateMatchmakingBackgroundDel;

    /// <summary>Hears whether a replay is being loaded.</summary>
    public Action<bool>? showMatchmakingUIDel;

    public Action<string>? goToSceneDel;

    /// <summary>Calls <see cref="StartDownloadInspectAssets"/> as soon as the host can show a ship.</summary>
    public Action? checkInspectReadyDel;

    /// <summary>The player has passed on, and the ship may leave.</summary>
    public Action? sendShipAwayDel;

    public Action<OvShip>? startShipCreationDel;
    public Action<ShipEntity>? createRoomsDel, createCrewsDel;
    public Action? shipInitCompleteDel, battleCanceledDel, exitInspectDel;
}
