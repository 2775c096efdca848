namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Finds a cloaked ship.</summary>
public sealed class RadarRoomEntity : ReloadRoomEntity
{
    protected override bool CanDo => base.CanDo && ShipBattleEntity?.enemyShipEntity is { Cloaking: true };

    protected override void RoomAction()
    {
        base.RoomAction();
        ShipBattleEntity!.enemyShipEntity!.CloakingFrame -= RoomDesign.Capacity;
        Battle.View.Sound("Radar.ogg", this);
    }
}
