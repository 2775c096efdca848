namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Speeds up the rooms beside it.</summary>
public sealed class BoosterRoomEntity : RoomBattleEntity
{
    /// <summary>With at most one decimal, as the player reads it.</summary>
    public string DisplayedBoostValue => Pending.Noted("");
}
