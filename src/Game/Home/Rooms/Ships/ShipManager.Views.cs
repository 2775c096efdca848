using Orvane.Game.Battle.Ship;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Game.Home.Entities;

namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>
/// Ships on the screen. The action gets the ship before the call returns; without a record or a place there is no ship, and
/// no call. Rooms and crew come later, from their managers.
/// </summary>
public sealed partial class ShipManager
{
    /// <summary>The player's ship as it is seen at home.</summary>
    public void CreateMainShip(OvShip? ovShip, SceneObject? shipLayer, Action? buttonDel, Action<ShipEntity>? shipDel) =>
        Show(new ShipMainEntity(), ovShip, shipLayer, buttonDel, shipDel);

    /// <summary>A ship on the map or in a list.</summary>
    public void CreateLightShip(OvShip? ovShip, SceneObject? shipLayer, Action? buttonDel, Action<ShipEntity>? shipDel) =>
        Show(new ShipRendererEntity(), ovShip, shipLayer, buttonDel, shipDel);

    /// <summary>A ship in a menu.</summary>
    public void CreateCanvasShip(OvShip? ovShip, SceneObject? shipLayer, Action? buttonDel, Action<ShipEntity>? shipDel,
        bool enableSpritePersistence = false)
    {
        if (enableSpritePersistence) KeepPictures(ovShip);
        Show(new ShipCanvasEntity(), ovShip, shipLayer, buttonDel, shipDel);
    }

    /// <summary>A ship entity without a picture, ready for its rooms.</summary>
    internal static void Bind(ShipEntity ship, OvShip record)
    {
        ship.OvShip = record;
        ship.gridMap = new(new Grid[record.columns, record.rows]);
        double points = record.Hp * 100;
        record.ConvertedHp = record.InitialHP = ship is ShipBattleEntity ? Math.Floor(points) : points;
    }

    private static void Show(ShipEntity ship, OvShip? record, SceneObject? layer, Action? pressed, Action<ShipEntity>? done)
    {
        if (record == null || !layer.Exists()) return;
        Bind(ship, record);
        ShowHull(ship, layer, pressed);
        done?.Invoke(ship);
    }

    /// <summary>Gives a ship its picture, still without rooms and crew.</summary>
    internal static ShipFigure ShowHull(ShipEntity ship, SceneObject layer, Action? pressed)
    {
        ShipFigure figure = ShipPicture.Build(ship, layer);
        ShipPicture.ListenToPointer(figure, pressed);
        ShipPicture.PutOnSkin(figure);
        figure.CreateStickerEntities();
        figure.UpdateFleetFlagIcon();
        figure.ActivateSkinParticle(ship.OvShip!.SkinItemDesign);
        return figure;
    }

    /// <summary>Keeps the pictures for the scenes after the one that loads them.</summary>
    private static void KeepPictures(OvShip? ship)
    {
        SpriteDesign?[] sprites = [ship?.ShipDesign?.InteriorSprite, ship?.ShipDesign?.ExteriorSprite,
            ship?.SkinItemDesign?.LogoSprite, ship?.AllianceSprite];
        foreach (SpriteDesign? sprite in sprites) sprite?.Persist();
    }
}
