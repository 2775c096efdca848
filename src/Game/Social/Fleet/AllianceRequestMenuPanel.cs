using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Social.Fleet;

/// <summary>The crew that members lend to each other, for one of the player's rooms.</summary>
public sealed class AllianceRequestMenuPanel : MenuPanel<RoomEntity>
{
    protected override RoomEntity Sample => MainSceneController.Instance!.playerShipEntity!.roomEntities[0];
}
