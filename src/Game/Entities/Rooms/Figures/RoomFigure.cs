using Orvane.Game.Entities.Ship;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Game.Visuals.Core;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Entities.Rooms.Figures;

/// <summary>What a room looks like, on a ship or as a card. It looks at the room, which lives without one too.</summary>
public sealed partial class RoomFigure : EntityPicture
{
    private const float EmptyBar = 0.1f, StockSeconds = 0.5f, RecoilSeconds = 0.02f, ReturnSeconds = 0.2f;

    /// <summary>What it shares with its ship.</summary>
    public ShipPaint? Paint;

    /// <summary>The modules' pictures stand in it.</summary>
    public SceneObject? moduleContainer;

    /// <summary>The back one, behind the crew, and the front one.</summary>
    public SceneObject?[] door = new SceneObject?[2];

    public SceneObject? frame, frameBarContainer, statusIconContainer, logo, text, exterior;
    public SceneObject? timerText, notification, notificationText, quantityText, overlay, overlayIcon;

    /// <summary>One bar for each whole hit point.</summary>
    public List<SceneObject> hpBars = [];

    public RoomProgressBar? progressBar;
    public SceneObject? roomTargetingOverlay;

    /// <summary>A soft light; its alpha is its strength.</summary>
    public Image? roomLight;

    public OvAnimation? interiorAnim, exteriorAnim, interiorActivateAnim, exteriorActivateAnim;
    public SpriteDesign? interiorSprite, exteriorSprite, interiorDestroyedSprite, exteriorDestroyedSprite;

    private bool looksDestroyed;
    private Vector2? gunsRest;

    public RoomEntity RoomEntity => (RoomEntity)Entity!;

    public bool ShowHp
    {
        get;
        set
        {
            field = value;
            foreach (SceneObject bar in hpBars) SpriteRendererOverride.SetColor(bar, value ? Color.White : default);
        }
    } = true;

    /// <summary>A storage room shows how full it is, unless it moves like the other rooms.</summary>
    internal bool ShowsFill => Design is { RoomType: RoomType.Storage } design
        && !(Room?.CurrentSkin is { } skin ? skin.SkinDesignMetadata?.UseDefaultIdleAnimation : design.Metadata?.UseDefaultIdleAnimation)
            .GetValueOrDefault();

    /// <summary>Which of the pictures is as full as the ship's stores. Null for other rooms.</summary>
    private int? Fill
    {
        get
        {
            if (Room is not { RoomStatus: RoomStatus.Normal, RoomDesign: { } design } || !ShowsFill
                || RoomEntity.shipEntity?.OvShip is not { } ship) return null;
            if (interiorAnim?.AnimationSprites is not { Count: > 0 and var frames }) return null;
            (int used, float capacity) = design.ManufactureType switch
            {
                ItemType.Mineral => (ship.TotalMinerals, ship.MineralCapacity),
                ItemType.Gas => (ship.TotalGas, ship.GasCapacity),
                ItemType.Equipment => (ship.TotalItemSpaceUsed, ship.ItemCapacity),
                _ => (0, 0),
            };
            return capacity <= 0 || used <= 0 || frames == 1
                ? 0 : Math.Clamp((int)MathF.Ceiling(used / (capacity / (frames - 1))), 0, frames - 1);
        }
    }

    private bool ShowsWork => !looksDestroyed && Room is { constructing: false };

    private OvRoom? Room => RoomEntity.Room;
    private RoomDesign? Design => RoomEntity.RoomDesign;

    public void UpdateHPBars()
    {
        double points = (Room?.Hp ?? 0) / 100;
        double full = Math.Floor(points);
        for (int i = 0; i < hpBars.Count; i++)
            SpriteRendererOverride.SetAlpha(hpBars[i],
                i < full ? 1 : i > full ? EmptyBar : (float)((points - full) * (1 - EmptyBar) + EmptyBar));
    }

    /// <summary>Shows the room as it is now.</summary>
    public void RefreshImage()
    {
        if (Object.Get<Image>() is not { } picture) return;
        AnimationObjectNew? player = Object.Get<AnimationObjectNew>();
        player?.StopAnimation();
        picture.Stage.Tweens.StopAll(picture.Object, withChildren: true);
        exterior?.Get<Image>()?.Show(exteriorSprite);
        if (Room is { constructing: true })
        {
            picture.Show(Design?.ConstructionSprite);
            return;
        }
        picture.Show(RoomEntity.inventoryRoomDesign?.InteriorSprite ?? interiorSprite);
        if (interiorAnim == null || Room == null) return;
        if (ShowsFill || player == null) SetRoomAnimationFrame();
        else PlayIdle(player);
    }

    /// <summary>
    /// Shows the pictures of a destroyed room, or again those of one that works. Inside a building site there is nothing to break.
    /// </summary>
    public void ShowDestroyed(bool isDestroyed)
    {
        if (Room is not { } room) return;
        // What it was doing ends now, and must not show it at work again.
        looksDestroyed = isDestroyed;
        if (!isDestroyed)
        {
            RefreshImage();
            return;
        }
        Object.Get<AnimationObjectNew>()?.StopAnimation();
        exterior?.Get<AnimationObjectNew>()?.StopAnimation();
        if (interiorDestroyedSprite != null && !room.constructing) Object.Get<Image>()?.Show(interiorDestroyedSprite);
        if (exteriorDestroyedSprite != null) exterior?.Get<Image>()?.Show(exteriorDestroyedSprite);
    }

    /// <summary>Of the rooms that make or use power, one that is destroyed is red, one that is paused dark.</summary>
    public void UpdateRoomStatusOverlay()
    {
        if (!overlay.Exists()) return;
        bool hasPower = Room is { RoomStatus: not RoomStatus.Building, RoomDesign: { } design }
            && design.MaxPowerGenerated + design.MaxSystemPower >= 1;
        bool isDestroyed = hasPower && Room!.Hp <= 0;
        bool isPaused = hasPower && !isDestroyed && RoomEntity.IsPaused;
        Color ink = isDestroyed ? ColorHelper.Red : Color.White;
        overlay.Active = isDestroyed || isPaused;
        if (overlayIcon.Exists()) overlayIcon.Active = isPaused;
        if (frame.Exists()) frame.Alpha = isPaused ? 0.5f : 1;
        SpriteRendererOverride.SetColor(text, ink);
        SpriteRendererOverride.SetColor(logo, ink);
        SpriteRendererOverride.SetColor(door[1], Color.White with { A = isDestroyed ? 0.5f : 1 });
        SpriteRendererOverride.SetColor(overlay, isDestroyed ? new(1, 0, 0, 0.2f) : new(0, 0, 0, 0.5f));
    }

    /// <summary>A storage room shows how full it is.</summary>
    public void SetRoomAnimationFrame()
    {
        if (Fill is { } shown) Object.Get<Image>()?.Show(interiorAnim!.AnimationSprites[shown]);
    }

    /// <summary>A store shows how full it is, also when that changes.</summary>
    public void FollowStock()
    {
        if (Design is { RoomType: RoomType.Storage }) Follow(() => Fill, _ => SetRoomAnimationFrame(), StockSeconds);
    }

    /// <summary>The room fires, or does what it is for.</summary>
    public void RunActivateAnimation()
    {
        if (!ShowsWork) return;
        Activate(Object, interiorActivateAnim, restarts: true, EndInteriorActivateAnimation);
        Activate(exterior, exteriorActivateAnim, restarts: false, EndExteriorActivateAnimation);
    }

    public void EndInteriorActivateAnimation()
    {
        if (!ShowsWork || Object.Get<Image>() is not { } picture) return;
        if (interiorAnim != null && Object.Get<AnimationObjectNew>() is { } player) PlayIdle(player);
        else picture.Show(interiorSprite);
    }

    public void EndExteriorActivateAnimation()
    {
        if (ShowsWork) exterior?.Get<Image>()?.Show(exteriorSprite);
    }

    public void AnimateBlink(int blinks, float time)
    {
        if (!Object.IsShown) return;
        Stage.Tweens.StopAll(Object, withChildren: true);
        Run(SharedManager.Instance.BlinkSpriteRoutine(Object, blinks, time));
    }

    public void CreateBuildSmokeParticles()
    {
        SceneObject parent = frame.Exists() ? frame : Object;
        if (SpriteManager.GetSpriteByKey("RoomBuildPartical")?.EngineSprite is not { } puff) return;
        // From the whole lower edge, half a cell apart.
        for (int i = 0; i <= 2 * (Design?.Columns ?? 0); i++)
        {
            Particles smoke = parent.AddPart("Smoke").Add<Particles>();
            smoke.Sprite = puff;
            smoke.Rate = 3;
            smoke.Most = 3;
            smoke.Duration = 1;
            smoke.Speed = new(60, 100);
            smoke.Direction = new(90);
            smoke.Turn = new(-20, 40);
            smoke.Life = new(0.6f);
            smoke.Colors = [Color.White, Color.White.Faded(0)];
            smoke.SortingLayer = "RoomOuter";
            smoke.Order = 5;
            smoke.Box.Scale = new(0.5f);
            smoke.Box.Position = new((float)(Grid.GRID_WIDTH / 2 * i - RoomEntity.Width / 2), -(float)RoomEntity.Height / 2);
            smoke.Object.Add<TimedLife>().lifetime = smoke.Duration + smoke.Life.Y;
        }
    }

    /// <summary>What stands on the hull is thrown aside and comes back, also when it is thrown again meanwhile.</summary>
    public void Recoil(float reach)
    {
        if (!exterior.Exists()) return;
        SceneObject gun = exterior;
        Vector2 rest = gunsRest ??= gun.Box.Offset;
        gun.Slide(rest + new Vector2(reach, 0), RecoilSeconds).With(Ease.Linear)
            .Then(() => gun.Slide(rest, ReturnSeconds).With(Ease.Linear));
    }

    /// <summary>Removes all but the room itself.</summary>
    public void DestroyAll()
    {
        foreach (SceneObject? part in (SceneObject?[])[.. hpBars, .. door, logo, text, exterior, frame, overlay, timerText])
            part?.Destroy();
        hpBars.Clear();
    }

    /// <summary>Mirrors the room with its ship. Some pictures bear it, others have letters on them.</summary>
    internal void FlipOnShip()
    {
        if (Room is not { RoomStatus: not RoomStatus.Inventory } room || Design is not { } design) return;
        Object.Get<Image>()?.FlipX = design.FlipOnEnemyShip && room.RoomStatus == RoomStatus.Normal;
        foreach (SceneObject? side in door)
        {
            if (!side.Exists()) continue;
            side.Box.Offset *= new Vector2(-1, 1);
            side.Get<Image>()!.FlipX = true;
        }
        foreach (ModuleEntity module in RoomEntity.modules) module.Figure?.Flip();
        if (!exterior.Exists()) return;
        exterior.Box.Scale = new(-1, 1);
        if (design.RoomType == RoomType.Wall && exterior.Get<Image>() is { } wall) wall.FlipX = !design.FlipOnEnemyShip;
    }

    private void PlayIdle(AnimationObjectNew player)
    {
        player.anim = interiorAnim;
        player.PlayAnimation(loop: true);
    }

    private static void Activate(SceneObject? item, OvAnimation? animation, bool restarts, Action end)
    {
        if (animation is not { AnimationSprites.Count: > 0 } || item?.Get<AnimationObjectNew>() is not { } player
            || (player.animating && !restarts)) return;
        player.StopAnimation();
        player.anim = animation;
        player.PlayAnimation(endAction: end);
    }
}
