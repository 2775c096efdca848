using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Rooms.Figures;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Game.Visuals.Effects;
using Orvane.Game.Visuals.Ship;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Rooms;

/// <summary>Builds what a room looks like: its inside, and before and behind its crew the frame, doors, name, power and signs.</summary>
internal static class RoomPicture
{
    private const string Inner = "RoomInner", Outer = "RoomOuter";
    private const float Band = 11;
    private const int OverCrew = 12, NameOrder = 6;
    private static readonly Vector2 powerBar = new(2, 5), sign = new(46, 12);
    private static readonly Color green = ColorHelper.Lime, shade = new(0, 0, 0, 0.5f), lamp = new(0.12f, 0.1f, 0.07f);

    /// <summary>The room itself, where it stands.</summary>
    public static RoomFigure Build(RoomEntity room, SceneObject layer, string name, RoomLooks looks, ShipPaint? paint)
    {
        Image picture = layer.AddPicture(name, looks.Sprite(RoomSpriteType.Interior), Inner);
        RoomFigure look = picture.Object.Add<RoomFigure>();
        looks.PutOn(look);
        look.Paint = paint;
        picture.Box.Size = SizeOf(room);
        picture.Box.Position = room.Room == null ? default : room.LocalPosition.ConvertToVector2();
        if (IsSingle(room)) picture.Material = paint?.Hull;
        picture.Object.Add<AnimationObjectNew>().anim = look.interiorAnim;
        look.moduleContainer = picture.Object.AddPart("Modules", picture.Box.Size);
        room.ShowOn(picture.Object);
        return look;
    }

    /// <summary>
    /// All around a room of more than one cell. In menus it lies on the room itself, which can be neither hit nor destroyed.
    /// </summary>
    public static void Dress(RoomFigure look, SceneObject frameLayer, SceneObject? overlayLayer)
    {
        RoomEntity room = look.RoomEntity;
        SceneObject picture = look.Object;
        if (IsSingle(room) || room.shipEntity?.OvShip?.ShipDesign is not { } hull) return;
        Vector2 place = frameLayer == picture ? default : picture.Box.Position;
        Vector2 size = picture.Box.Size;
        Image frame = frameLayer.AddFrame($"{picture.Name}-Frame", hull.RoomFrameSprite, size, Outer, 2);
        frame.Box.Position = place;
        frame.Material = look.Paint?.Hull;
        look.frame = frame.Object;
        if (room.RoomDesign!.RoomName != "Rock") AddDoors(look, picture, frame.Object, hull);
        if (room.Room != null && Configuration.Instance.LightingFeatureEnabled) AddLight(look, size);
        AddBand(look, frame.Object, size);
        if (overlayLayer == null) return;
        AddTarget(look, frame.Object, size);

        Image overlay = overlayLayer.AddFrame($"{picture.Name}-Overlay", null, size, Outer, 1);
        overlay.Sprite = null;
        overlay.Color = shade;
        overlay.Object.Active = false;
        overlay.Box.Position = place;
        look.overlay = overlay.Object;
        look.overlayIcon = overlay.Object.AddPicture($"{picture.Name}-OverlayIcon",
            SpriteManager.GetSpriteByKey("Weapon_Stun_Icon"), Outer, 1).Object;

        Text timer = frame.Object.AddText($"{picture.Name}-Timer", sign, Outer, OverCrew);
        timer.Outline = 1;
        timer.Box.Position = SignPlace(size);
        timer.Object.Active = false;
        look.timerText = timer.Object;
    }

    /// <summary>What the room tells its owner: a sign, and how far it has come.</summary>
    public static void AddSigns(RoomFigure look)
    {
        RoomEntity room = look.RoomEntity;
        SceneObject picture = look.Object;
        if (IsSingle(room)) return;
        Image notification = picture.AddFrame($"{picture.Name}-Notification",
            SpriteManager.GetSpriteByKey("RoomStatesBar"), sign, Outer, 5);
        notification.Box.Position = SignPlace(SizeOf(room));
        notification.Color = Color.White.Faded(0.9f);
        notification.Object.Active = false;
        look.notification = notification.Object;
        look.notificationText = notification.Object.AddText($"{picture.Name}-NotificationText", sign, Outer, 6).Object;
        if (room.RoomDesign is not ({ ManufactureType: ItemType.Capacity } or { RoomType: RoomType.Research })) return;
        float width = picture.Box.Size.X;
        Image bar = picture.AddFrame($"{picture.Name}-ProgressBarFrame", SpriteManager.GetSpriteByKey("shipUpgradingBarFrame"),
            new(width - 20, 7), Outer, 5);
        Image fill = bar.Object.AddFrame("Bar", SpriteManager.GetSpriteByKey("shipUpgradingBar"), new(width - 22, 5), Outer, 6);
        fill.Box.Pivot = new(0, 0.5f);
        fill.Box.Position = new(1 - (width - 20) / 2, 0);
        look.progressBar = bar.Object.Add<RoomProgressBar>();
        look.progressBar.progressBar = fill.Object;
        bar.Object.Active = false;
    }

    /// <summary>Adds the part of the room that shows on the closed hull.</summary>
    public static void AddExterior(RoomFigure look, SceneObject layer, bool plays)
    {
        SceneObject picture = look.Object;
        if (look.exteriorSprite == null) return;
        look.exterior = AddToHull(layer, $"{picture.Name}-Exterior", look.exteriorSprite, picture.Box.Position, look.Paint,
            look.RoomEntity.shipEntity?.Figure);
        AnimationObjectNew player = look.exterior.Add<AnimationObjectNew>();
        player.anim = look.exteriorAnim;
        if (plays && look.exteriorAnim != null) player.PlayAnimation(loop: true);
    }

    /// <summary>Something that stands on the hull, with the hull's skin over it.</summary>
    public static SceneObject AddToHull(SceneObject layer, string name, SpriteDesign sprite, Vector2 place, ShipPaint? paint,
        ShipFigure? ship)
    {
        Image exterior = layer.AddPicture(name, sprite, "Exterior", 1);
        exterior.Box.Position = place;
        exterior.Material = paint?.Hull;
        RoomExterior parts = exterior.Object.Add<RoomExterior>();
        parts.skinMask = exterior.Object.AddPart("SkinMask", exterior.Box.Size);
        parts.skinMask.Add<Mask>().Shape = exterior.Sprite;
        parts.depth = parts.skinMask.AddPicture("Depth", null, "Exterior", 2).Object;
        parts.skin = parts.skinMask.AddPicture("Skin", null, "Exterior", 2).Object;
        ship?.Wrap(exterior.Object);
        return exterior.Object;
    }

    /// <summary>The bars of the room's power, from the right. Those that don't fit beside each other are lower and go on below.</summary>
    private static void FillBars(RoomFigure look)
    {
        RoomEntity room = look.RoomEntity;
        foreach (SceneObject bar in look.hpBars) bar.Destroy();
        look.hpBars.Clear();
        if (!look.frameBarContainer.Exists()) return;
        double points = room.Room?.MaxHp ?? room.RoomDesign!.MaxSystemPower + room.RoomDesign.MaxPowerGenerated;
        SpriteDesign? power = SpriteManager.GetSpriteByKey("roomHpBar");
        Vector2 free = look.frameBarContainer.Box.Size;
        int count = (int)points / 100, inRow = (int)(free.X / (powerBar.X + 1));
        Vector2 size = count > inRow ? powerBar with { Y = 3 } : powerBar;
        for (int i = 0; i < count; i++)
        {
            Image bar = look.frameBarContainer.AddFrame($"{room.Object?.Name}-HpBar{i}", power, size, Outer, 4);
            bar.Box.Position = (free - size) / 2 - new Vector2(i % inRow, i / inRow) * (size + Vector2.One);
            look.hpBars.Add(bar.Object);
        }
    }

    /// <summary>The lamp shines on what stands behind the crew.</summary>
    private static void AddLight(RoomFigure look, Vector2 size)
    {
        Image light = look.Object.AddPart($"{look.Object.Name}-Light", size).Add<Image>();
        light.Sprite = look.Stage.Sprites.Find("effect/light");
        light.Material = look.Stage.Templates.FindMaterial("Light");
        light.SortingLayer = Inner;
        light.Order = 1;
        light.BlocksPointer = false;
        light.Color = lamp;
        look.roomLight = light;
    }

    /// <summary>Frames the room while somebody aims at it: green on the player's own ship, else with a turning cross.</summary>
    private static void AddTarget(RoomFigure look, SceneObject frame, Vector2 size)
    {
        Image target = frame.AddFrame($"{look.Object.Name}-TargetingOverlay", SpriteManager.GetSpriteByKey("RoomTargetWhite"),
            size + new Vector2(3), Outer, 3);
        target.Object.Active = false;
        look.roomTargetingOverlay = target.Object;
        FadeSpriteAnimator fade = target.Object.Add<FadeSpriteAnimator>();
        fade.autoInit = true;
        fade.minFade = 0.25f;
        fade.useOriginalColors = true;
        if (look.RoomEntity.shipEntity!.OvShip!.ShipId == My.ShipIfAny?.ShipId)
        {
            target.Color = green;
            return;
        }
        Image cross = target.Object.AddPicture("Cross", SpriteManager.GetSpriteByKey("RoomTargetWhiteCross"), Outer, 3);
        RotateSpriteAnimator turn = cross.Object.Add<RotateSpriteAnimator>();
        turn.autoInit = true;
        turn.rotateVectorZ = -25;
    }

    private static void AddDoors(RoomFigure look, SceneObject picture, SceneObject frame, ShipDesign hull)
    {
        // Beside the band with the name, down to the floor.
        float height = picture.Box.Size.Y - 13;
        (Vector2Double back, Vector2Double front) = DoorsOf(look.RoomEntity);
        look.door = [Add(picture, "Back", hull.DoorFrameRightSprite, back, Inner, 1),
            Add(frame, "Front", hull.DoorFrameLeftSprite, front, Outer, 2)];

        SceneObject Add(SceneObject parent, string side, SpriteDesign? sprite, Vector2Double place, string layer, int order)
        {
            Image door = parent.AddFrame($"{picture.Name}-Door{side}", sprite, new(sprite?.Width ?? 0, height), layer, order);
            door.Box.Position = place.ConvertToVector2();
            door.Material = look.Paint?.Hull;
            return door.Object;
        }
    }

    /// <summary>
    /// The places of the room's doors, from its middle. On a mirrored ship the ship itself brings them to the other side.
    /// </summary>
    private static (Vector2Double Back, Vector2Double Front) DoorsOf(RoomEntity room)
    {
        ShipGeometry alone = new(room.RoomDesign!.Columns, room.RoomDesign.Rows);
        return alone.DoorsOf(new(0, 0, alone.Columns, alone.Rows));
    }

    /// <summary>Adds the logo, the short name and the power along the upper edge.</summary>
    private static void AddBand(RoomFigure look, SceneObject frame, Vector2 size)
    {
        RoomEntity room = look.RoomEntity;
        if (room.RoomDesign!.LogoSprite is not { } sprite) return;
        SceneObject band = frame.AddPart("Banner", new(size.X, Band));
        band.Box.Position = new(0, (size.Y - Band) / 2);
        // In a low room the logo is as high as the heads of the crew, who matter more: then it lies behind them. Its name doesn't,
        // also where something waits to be collected.
        (string layer, int order) = room.RoomDesign.Rows == 1 ? (Inner, 2) : (Outer, 3);
        Image logo = band.AddPicture($"{room.Object!.Name}-Logo", sprite, layer, order);
        logo.Box.Position = new(3 + (sprite.Width - size.X) / 2, (Band - sprite.Height) / 2 - 2);
        look.logo = logo.Object;
        Text text = band.AddText($"{room.Object.Name}-Text", new(size.X - 19, Band), Outer, NameOrder);
        text.Value = room.RoomDesign.RoomShortName;
        text.Align = new(0, 0.5f);
        text.Outline = 1;
        text.Box.Position = new(7, -1);
        look.text = text.Object;
        look.statusIconContainer = band.AddPart("StatusIcons", new(size.X, Band));
        // Below the name: a small room has no place beside it.
        look.frameBarContainer = band.AddPart("Bars", new(size.X - 6, powerBar.Y));
        look.frameBarContainer.Box.Position = new(0, -(Band + powerBar.Y) / 2 - 1);
        FillBars(look);
    }

    private static bool IsSingle(RoomEntity room) => room.RoomDesign is not { } design || design.IsSingleGrid;

    /// <summary>Along the upper edge, clear of what hangs over the heads of the crew.</summary>
    private static Vector2 SignPlace(Vector2 room) => new(0, MathF.Ceiling((room.Y - sign.Y) / 2));

    private static Vector2 SizeOf(RoomEntity room) => new((float)room.Width, (float)room.Height);
}
