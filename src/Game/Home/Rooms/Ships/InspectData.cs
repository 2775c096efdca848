namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>Another player and their ship, as the player may look at them.</summary>
public sealed class InspectData
{
    public OvUser? user;
    public OvShip? ship;

    /// <summary>The ship as it was sent: what a battle reads anew.</summary>
    public string shipXML = "";
}
