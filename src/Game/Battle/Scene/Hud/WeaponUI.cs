using System.Globalization;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Battle.Ship.Rooms.Weapons;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>
/// The control of a room: its power, its target and its ammunition.
/// It shows what the battle has made of commands, never the commands.
/// </summary>
public sealed class WeaponUI : Component
{
    /// <summary>Seconds between two aims: a double press is one.</summary>
    private const double AimRest = 1;

    /// <summary>The sign on what is being aimed grows and shrinks by this share.</summary>
    private const float Pulse = 1 / 14f, TargetEnlargeSpeed = 2;

    private const float LeapSeconds = 0.075f;

    private static readonly Color ready = ColorHelper.Lime, resting = new(0.5f, 0.5f, 0.5f), broken = ColorHelper.Red,
        wanted = new(1, 0.85f, 0.3f);

    public Image powerControlIcon = null!, powerControlIconFill = null!;
    public SceneObject powerControlBarFrame = null!, powerControlDisableIcon = null!, aimIcon = null!, targetActiveIcon = null!,
        emptyText = null!;
    public Button aimButton = null!, ammoButton = null!, moreButton = null!, lessButton = null!;
    public Image ammoIcon = null!;
    public Text ammoText = null!, nameText = null!, chargeText = null!, moreText = null!, keyText = null!;
    public PowerRack powerControlBar = null!;
    public PowerHandle powerControlIconFrame = null!;

    private double nextAim;

    /// <summary>Null when the page has fewer rooms than controls.</summary>
    public RoomBattleEntity? Room { get; private set; }

    private BattleSceneUIManager Display => Object.GetAbove<BattleSceneUIManager>()!;

    public void Show(RoomBattleEntity? room)
    {
        Room = room;
        Object.Active = room != null;
        if (room?.RoomDesign is not { } design) return;
        // What another page hides doesn't hear the end of its drag.
        aimIcon.Active = true;
        powerControlBarFrame.Box.Scale = Vector2.One;
        powerControlIcon.SetPicture(design.LogoSprite);
        nameText.Value = design.RoomShortName;
        aimButton.Object.Active = design.HasFlag(RoomFlags.RequireTarget);
        ammoButton.Object.Active = design.HasFlag(RoomFlags.RequireItem);
        powerControlBar.Build((int)(room.MaxHp / 100));
        WeaponLessons.Mark(this, room);
        UpdatePowerControlBar();
    }

    protected override void Awake()
    {
        foreach (PowerHandle handle in Object.GetAllBelow<PowerHandle>())
        {
            handle.gauge = powerControlBarFrame;
            handle.Began = () => Display.PowerControlBeginDrag(Room!);
            handle.Moved = delta => Display.PowerControlDrag(Room!, delta);
            handle.Pressed = PowerClicked;
            handle.Ended = () => Display.PowerControlEndDrag();
        }
        SharedManager shared = SharedManager.Instance;
        shared.SetEventTrigger(aimButton.Object, PointerMoment.DragStart, _ =>
        {
            aimIcon.Active = false;
            Display.BeginAimDrag(Room!);
        });
        // The sign follows by itself; the view must not.
        shared.SetEventTrigger(aimButton.Object, PointerMoment.Drag, static _ => { });
        shared.SetEventTrigger(aimButton.Object, PointerMoment.DragEnd, data =>
        {
            aimIcon.Active = true;
            if (data.IsCanceled) Display.LetGo();
            Display.StopAimDrag(Room!, data.Pixel);
        });
    }

    protected override void Start()
    {
        Follow(() => (Picture: PictureOfAmmunition, Count: Room?.AmmoItem == null ? (int?)null : Room.GetAmmoCount()),
            now => ShowAmmunition(now.Picture, now.Count));
        Follow(() => (Room, Charge: ChargeOf(Room), IsEmpty: Room is { IsEmpty: true }),
            now => ShowCharge(now.Room, now.Charge, now.IsEmpty));
    }

    protected override void Update() => UpdatePowerControlBar();

    private void UpdatePowerControlBar()
    {
        if (Room is not { } room) return;
        bool isBroken = room.Hp <= 0;
        bool isPaused = room.PauseCount >= 1;
        Object.Tint = isBroken ? broken : isPaused ? resting : Color.White;
        powerControlDisableIcon.Active = isPaused && !isBroken;
        targetActiveIcon.Active = Display.Aiming == room;
        if (targetActiveIcon.Active)
            targetActiveIcon.Box.Scale = new(1 + Pulse * (1 + (float)Math.Sin(Stage.Clock.RealNow * TargetEnlargeSpeed)));
        powerControlBar.Fill(room.AssignedPower, room.AvailableSystemPower, Color.White);
        // Power that lies idle is easily missed, above all after a repair.
        moreText.Color = Display.CanTakePower(room) ? wanted : resting;
        (float share, Color color) = ProgressOf(room);
        powerControlIconFill.FillAmount = share;
        powerControlIconFill.Color = color;
    }

    /// <summary>How far it has charged, what is left of a volley, or how long it still cools.</summary>
    private static (float Share, Color Color) ProgressOf(RoomBattleEntity room)
    {
        if (room is WeaponRoomEntity { volley: >= 1 } weapon)
            return (Ratio.Of(weapon.volley, weapon.MissileDesign?.Volley ?? weapon.CraftDesign?.Volley ?? 0), ready);
        if (room.IsEmpty) return (0, resting);
        if (room.IsFullProgress && room.MaxReload > 0) return (1, ready);
        if (room.CooldownRemaining >= 1) return (Ratio.Of(room.CooldownRemaining, room.CooldownTime), resting);
        if (room.RoomDesign.ReloadTime >= 1) return (Ratio.Of(room.ReloadProgress, room.MaxReload), Color.White);
        return (room.AssignedPower > 0 ? 1 : 0,
            new(1, 1, 1, room.reloadFunction ? 1 : Ratio.Of(room.AssignedPower, Math.Floor(room.MaxHp / 100))));
    }

    /// <summary>What flies from the room, or the android that it makes.</summary>
    private SpriteDesign? PictureOfAmmunition => Room switch
    {
        WeaponRoomEntity weapon => weapon.MissileDesign?.Sprite ?? weapon.CraftDesign?.Sprite,
        _ => Room?.AmmoItem?.ItemDesign?.ImageSprite,
    };

    /// <param name="count">Null for what never runs out.</param>
    private void ShowAmmunition(SpriteDesign? picture, int? count)
    {
        ammoText.Value = count?.ToString(CultureInfo.InvariantCulture) ?? "";
        ammoText.Color = count > 0 ? Color.White : broken;
        ammoIcon.SetPicture(picture ?? SpriteManager.GetSpriteByKey("missileDisableCrossSign"));
    }

    /// <summary>What a room does for the ship, or how full it is.</summary>
    private static double ChargeOf(RoomBattleEntity? room) => room switch
    {
        null => 0,
        EngineRoomEntity engine => engine.Evasion,
        BoosterRoomEntity booster => booster.BoostValue,
        _ => Math.Ceiling(100.0 * room.Room.CapacityUsed / Math.Max(1, room.RoomDesign.Capacity)),
    };

    private void ShowCharge(RoomBattleEntity? room, double charge, bool isEmpty)
    {
        chargeText.Color = isEmpty ? broken : Color.White;
        chargeText.Value = room switch
        {
            EngineRoomEntity engine => engine.DisplayedDodge,
            BoosterRoomEntity booster => booster.BoostValue.Written("0.#"),
            { UsesCharges: true } => charge.Percent(),
            _ => "",
        };
        nameText.Object.Active = !isEmpty;
        emptyText.Active = isEmpty;
    }

    private void AimButtonClicked()
    {
        if (Stage.Clock.RealNow < nextAim) return;
        nextAim = Stage.Clock.RealNow + AimRest;
        // A press that trembled has chosen the weapon already.
        if (aimIcon.Active) Display.AimButtonClicked(Room!);
    }

    private void AmmoButtonClicked() => Display.OpenAmmoSelectionPanel(this);
    private void PowerUp() => ChangePower(1, moreButton.Object);
    private void PowerDown() => ChangePower(-1, lessButton.Object);

    /// <summary>The button leaps at the player.</summary>
    private void ChangePower(int delta, SceneObject button)
    {
        Display.OnPowerClick(Room!, delta);
        button.Grow(2, LeapSeconds).Then(() => button.Grow(1, LeapSeconds));
    }

    /// <summary>The left button gives power and the right one takes it, and both choose the room.</summary>
    private void PowerClicked(PointerEvent press)
    {
        // First, since what it says is about the power of before.
        Display.PowerPressed(Room!);
        if (press.Button == PointerButton.Left) Display.OnPowerClick(Room!, WeaponLessons.IsToGiveLess(Room!) ? -1 : 1);
        else if (press.Button == PointerButton.Right) Display.OnPowerClick(Room!, -1);
    }
}
