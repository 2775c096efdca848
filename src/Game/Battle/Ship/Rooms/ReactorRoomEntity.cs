namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Makes the ship's power.</summary>
public sealed class ReactorRoomEntity : RoomBattleEntity
{
    public override int TotalPowerGenerated => Pending.Noted(0);
}
