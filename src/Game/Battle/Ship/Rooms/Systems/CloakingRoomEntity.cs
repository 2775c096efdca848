namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Hides the ship.</summary>
public sealed class CloakingRoomEntity : ReloadRoomEntity
{
    public override void Destroyed()
    {
        base.Destroyed();
        ShipBattleEntity?.CloakingFrame = 0;
    }

    protected override void RoomAction()
    {
        base.RoomAction();
        if (ShipBattleEntity is not { } ship || RoomDesign is not { } design || ship.CloakingFrame >= design.Capacity) return;
        ship.CloakingFrame = design.Capacity;
        ship.OvBattleShip?.ShipReport?.cloakCount += 1;
    }
}
