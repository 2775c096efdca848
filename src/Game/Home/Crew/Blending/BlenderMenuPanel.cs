using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Home.Crew.Blending;

/// <summary>Where crew members are recycled into items, by one of the player's rooms.</summary>
public sealed class BlenderMenuPanel : MenuPanel<OvMainRoom>
{
    protected override OvMainRoom Sample => ShipManager.Instance.PlayerShip.OvMainRooms[0];
}
