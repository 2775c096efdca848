namespace Orvane.Game.Entities.Gallery;

/// <summary>
/// The player's ship alone, open and with its crew at work, for those who look at it: "tools/view ShipGallery --ship 3" draws a
/// ship of the tables, and "--click Hull" closes it.
/// </summary>
public sealed class ShipGallery : Component
{
    private SceneObject stage = null!;
    private Button hull = null!;

    public ShipMainEntity? Ship { get; private set; }

    protected override void Start()
    {
        ShipManager.Instance.CreateMainShip(ShipManager.Instance.playerOvShip, stage, null, ship =>
        {
            ship.CreateGridsNew(null, flip: false, createGridObjects: false);
            RoomManager.Instance.CreateRendererRooms(false, ship, null, null, null, createSmoke: false, isMainSceneEntity: true);
            ship.InitializeShip();
            ship.CreateOrRefreshThrusters();
            ship.InitializeCrew(null, null, null);
            ship.ShowShip(showExterior: false);
            Ship = (ShipMainEntity)ship;
        });
        hull.Click = () => Ship?.ShowShip(showExterior: !Ship.shipExterior!.Active);
    }
}
