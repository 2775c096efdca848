using Orvane.Game.Entities;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Game.Entities.Ship.Skins;
using Orvane.Game.Home.Entities;
using Orvane.Game.Visuals.Effects;
using Orvane.Game.Visuals.Ship;

namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>Builds what a ship looks like: its layers from the back to the front, which is also their order in menus.</summary>
internal static class ShipPicture
{
    public static ShipFigure Build(ShipEntity entity, SceneObject parent)
    {
        OvShip record = entity.OvShip!;
        ShipDesign? hull = record.ShipDesign;
        SceneObject root = parent.AddPart($"{record.ShipName}-{record.ShipId}", new((float)entity.Width, (float)entity.Height));
        ShipFigure ship = entity switch
        {
            ShipMainEntity => root.Add<ShipHomeFigure>(),
            ShipCanvasEntity => root.Add<ShipCanvasFigure>(),
            _ => root.Add<ShipFigure>(),
        };
        entity.ShowOn(root);
        ship.Paint.Apply(record);
        ship.thrusterLayer = Layer(root, "Thrusters");
        ship.shipInterior = Hull(root, "Interior", hull?.InteriorSprite, "Interior");
        ship.innerLayer = Layer(root, "Inside");
        ship.gridLayer = Layer(ship.innerLayer, "Grid");
        ship.roomLayer = Layer(ship.innerLayer, "Rooms");
        ship.characterLayer = Layer(ship.innerLayer, "Crew");
        ship.frameLayer = Layer(ship.innerLayer, "Frames");
        ship.overlayLayer = Layer(ship.innerLayer, "Overlays");
        ship.batchingContainer = BuildCrewMarks(ship.innerLayer);
        ship.shipExterior = Hull(root, "Exterior", hull?.ExteriorSprite, "Exterior");
        BuildSkin(ship, ship.shipExterior);
        ship.exteriorWeaponsLayer = Layer(root, "OnHull");
        BuildShield(ship, root);
        ship.particleLayer = Layer(root, "Particles");
        ship.templateLayer = Layer(root, "Effects");
        return ship;

        Image Picture(SceneObject layer, string name, SpriteDesign? sprite, string sortingLayer)
        {
            Image picture = layer.AddPicture(name, sprite, sortingLayer);
            picture.Material = ship.Paint.Hull;
            return picture;
        }

        SceneObject Hull(SceneObject layer, string name, SpriteDesign? sprite, string sortingLayer) =>
            Picture(layer, name, sprite, sortingLayer).Object;
    }

    /// <summary>A skin that the player chose, or none.</summary>
    public static void PutOnSkin(ShipFigure ship)
    {
        ItemDesign? skin = ship.Ship.OvShip!.SkinItemDesignId == 0 ? null : ship.Ship.OvShip.SkinItemDesign;
        ship.UpdateSkin(skin?.LogoSprite ?? SpriteManager.GetSpriteByKey("blankPixel"), skin);
    }

    /// <summary>Makes the ship hear of presses where nothing else does.</summary>
    public static void ListenToPointer(ShipFigure ship, Action? pressed)
    {
        SceneObject root = ship.Object;
        ship.clickDetector = root.AddPart("Touch", root.Box.Size);
        ship.clickDetector.SendToBack();
        HitArea area = ship.clickDetector.Add<HitArea>();
        area.SortingLayer = "Interior";
        if (pressed != null) SharedManager.Instance.SetEventTrigger(ship.clickDetector, PointerMoment.Down, _ => pressed());
    }

    private static SceneObject Layer(SceneObject parent, string name) => parent.AddPart(name, parent.Box.Size);

    private static SceneObject BuildCrewMarks(SceneObject parent)
    {
        SceneObject item = Layer(parent, "CrewMarks");
        BatchingContainer marks = item.Add<BatchingContainer>();
        marks.BarBackground = Layer(item, "BarBackgrounds");
        marks.Bar = Layer(item, "Bars");
        marks.StaminaBar = Layer(item, "StaminaBars");
        marks.CrewLevelFrameContainer = Layer(item, "Levels");
        return item;
    }

    /// <summary>Skins and stickers end where the hull does.</summary>
    private static void BuildSkin(ShipFigure ship, SceneObject exterior)
    {
        ship.skinLayer = HullShaped("Skin");
        ship.exteriorSkinSecondLayer = ship.skinLayer.AddPart("Drifting", exterior.Box.Size);
        SkinParallaxController drifting = ship.exteriorSkinSecondLayer.Add<SkinParallaxController>();
        drifting.parallax01 = ship.exteriorSkinSecondLayer.AddPicture("First", null, "Exterior").Object;
        drifting.parallax02 = ship.exteriorSkinSecondLayer.AddPicture("Second", null, "Exterior").Object;
        drifting.UpdateMaterial(ship.Paint.Skin);
        ship.exteriorSkinSecondLayer.Active = false;
        Image skin = ship.skinLayer.AddPicture("Picture", null, "Exterior");
        skin.Material = ship.Paint.Skin;
        ship.exteriorSkin = skin.Object;
        ship.skinParticleManager = exterior.Stage.Templates.Create("ShipSkinParticles", exterior).Get<ShipSkinParticleManager>();
        ship.skinParticleManager!.Box.Size = exterior.Box.Size;
        ship.skinParticleManager.Object.Get<Mask>()!.Shape = exterior.Get<Image>()!.Sprite;
        ship.stickerShadowLayer = HullShaped("StickerShadows");
        ship.stickerLayer = HullShaped("Stickers");
        ship.flagIcon = exterior.AddPicture("Flag", null, "Exterior", 4).Object;
        ship.flagIcon.Active = false;

        SceneObject HullShaped(string name)
        {
            SceneObject layer = exterior.AddPart(name, exterior.Box.Size);
            layer.Add<Mask>().Shape = exterior.Get<Image>()!.Sprite;
            return layer;
        }
    }

    private static void BuildShield(ShipFigure ship, SceneObject root)
    {
        OvShip record = ship.Ship.OvShip!;
        record.HasComesticShield(out SpriteDesign? own, out SpriteDesign? ownHit);
        record.ShieldSprite = own;
        record.ShieldActiveSprite = ownHit;
        Image shield = root.AddFrame("Shield", record.ShieldSprite, ship.shipExterior!.Box.Size, "Exterior", 5);
        shield.Object.Active = false;
        ship.shipShield = shield.Object;
    }
}
