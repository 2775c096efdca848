namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Slows the enemy crew aboard.</summary>
public sealed class DebufferRoomEntity : RoomBattleEntity
{
    /// <summary>In percent.</summary>
    public double DebuffValue => Pending.Noted(0d);
}
