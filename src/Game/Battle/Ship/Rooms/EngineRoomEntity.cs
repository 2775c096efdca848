namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Lets the ship evade.</summary>
public sealed class EngineRoomEntity : ReloadRoomEntity
{
    /// <summary>In whole percent, as the player reads it.</summary>
    public string DisplayedDodge => Pending.Noted("");
}
