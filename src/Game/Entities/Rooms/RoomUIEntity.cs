namespace Orvane.Game.Entities.Rooms;

/// <summary>The stored rooms of one design and skin as a card of the inventory.</summary>
public sealed class RoomUIEntity : RoomEntity
{
    /// <summary>The design's id, despite the name.</summary>
    public int _roomId;

    public int skinId;

    /// <summary>What each further room behind the card is made of.</summary>
    public Template? _roomStackPref;

    /// <summary>Counts the rooms; without one the card goes.</summary>
    public override void CheckNotifications() => Pending.Note();

    public void EnableStackEffect(bool enable) => Pending.Note();
}
