using Orvane.Game.Entities.Ship;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Battle.Scene;

/// <summary>
/// The place of one side's ship on a versus screen. It shows the picture of the hull, or the ship with all that stands on it.
/// </summary>
public sealed class VSTransitionShip : Component
{
    private ShipEntity? shipEntity;

    private Image Picture => Object.Get<Image>()!;

    /// <summary>A ship whose hull has no picture changes nothing.</summary>
    public void UpdateDisplay(OvShip? shipModel)
    {
        Picture.Enabled = true;
        if (shipModel?.ShipDesign?.ExteriorSprite is not { } exterior) return;
        exterior.Persist();
        Picture.SetPicture(exterior);
        Picture.Color = Color.White;
        ShipPaint paint = new();
        paint.Apply(shipModel);
        Picture.Material = paint.Hull;
    }

    public void CreateShip(OvShip shipModel)
    {
        Picture.Enabled = false;
        ShipManager.Instance.CreateCanvasShip(shipModel, Object, null, SetShipEntity, enableSpritePersistence: true);
    }

    public void DestroyShipImages()
    {
        shipEntity = null;
        SharedManager.Instance.DestroyAllChildObjects(Object);
    }

    /// <summary>The ship is as large as its place allows, also when the window changes.</summary>
    protected override void Start() => Follow(() => (shipEntity, Box.Size), _ => UpdateShipScale());

    private void SetShipEntity(ShipEntity newShipEntity)
    {
        shipEntity = newShipEntity;
        RoomManager.Instance.CreateCanvasRooms(newShipEntity, null, persistSprites: true);
        UpdateShipScale();
    }

    private void UpdateShipScale()
    {
        if (shipEntity is not { Object: { } view, Width: > 0, Height: > 0 } ship) return;
        view.Box.Scale = new((float)Math.Min(Box.Size.X / ship.Width, Box.Size.Y / ship.Height));
    }
}
