namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>A room that charges and then acts.</summary>
public abstract class ReloadRoomEntity : RoomBattleEntity
{
    protected ReloadRoomEntity() => reloadFunction = true;

    public override void RunActions() => Pending.Note();
}
