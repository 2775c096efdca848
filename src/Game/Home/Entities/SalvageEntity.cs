namespace Orvane.Game.Home.Entities;

/// <summary>Makes a salvage crate known to screens that collect all of them.</summary>
public sealed partial class SalvageEntity : Component
{
    public RoomMainEntity? sourceRoom;
}
