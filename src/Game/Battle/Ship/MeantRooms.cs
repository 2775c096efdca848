using Orvane.Game.Battle.Ship.Rooms;

namespace Orvane.Game.Battle.Ship;

/// <summary>The rooms of a ship that a condition looks at. Don't change the list.</summary>
internal sealed class MeantRooms(List<RoomBattleEntity> rooms)
{
    public List<RoomBattleEntity> Rooms => rooms;

    /// <summary>The ids of those for which the condition held when it last looked, if it asks for hit points.</summary>
    public List<int> Matching { get; } = new(rooms.Count);

    /// <summary>The ship's <see cref="ShipBattleEntity.RoomHpChanges"/> at that time.</summary>
    public int AnsweredAt { get; set; } = -1;
}
