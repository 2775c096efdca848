namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>A room that shoots.</summary>
public class WeaponRoomEntity : RoomBattleEntity
{
    public WeaponRoomEntity() => reloadFunction = true;

    /// <summary>What the current volley has aimed at.</summary>
    public List<GameEntity> targetedEntities = [];

    public override void RunActions() => Pending.Note();
}
