namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>Another player and their ship, as they are shown to the player.</summary>
public sealed class InspectData
{
    public OvUser? user;
    public OvShip? ship;
}
