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
        if (ShipBattleEntity is not { } ship || ship.CloakingFrame >= RoomDesign.Capacity) return;
        ship.CloakingFrame = RoomDesign.Capacity;
        ship.OvBattleShip?.ShipReport?.cloakCount += 1;
    }
}
