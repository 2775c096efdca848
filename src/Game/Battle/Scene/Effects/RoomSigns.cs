using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms.Figures;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>
/// What lasts in a room, so that its captain sees it at a glance: damage, fire, gas, current, a torn wall, glass around it.
/// </summary>
internal sealed class RoomSigns(RoomBattleEntity room)
{
    private const string Layer = "RoomOuter";
    private const float Rim = 10, SparkSeconds = 0.5f, FlameStep = 14, FlameSeconds = 0.5f;

    private static readonly string[] flames = ["Fire1", "Fire2"], sparks = ["FireSpot01", "FireSpot02"];

    /// <summary>What covers the whole room, in the order in which it lies over the others.</summary>
    private static readonly (Func<RoomBattleEntity, bool> Lasts, string Animation, float Rim, ImageMode Mode)[] covers =
    [
        (static room => room.PoisonCount > 0, "PoisonGas", Rim, ImageMode.Tiled),
        (static room => room.IsPaused, "EmpWaveAnimation", Rim, ImageMode.Tiled),
        (static room => room is { IsDisabled: true, RoomDesign.Columns: > 1 }, "Nuke_destroy_animation_type2_hole_animation", Rim, ImageMode.Sliced),
        (static room => room.IsDisabled, "Nuke_destroy_animation_type2", 0, ImageMode.Sliced),
    ];

    private readonly SceneObject?[] covering = new SceneObject?[covers.Length];
    private readonly bool isEnemy = room.ShipBattleEntity is { IsOwn: false };
    private readonly ModuleSigns modules = new(room);
    private SceneObject? fire, glass, defence, glow;
    private (double Points, bool IsPaused, bool IsBroken) shown = (-1, false, false);
    private int shownProgress = -1;
    // A storm breaks many at once, which would all flash together.
    private float untilSpark = Random.Shared.NextSingle() * SparkSeconds;

    /// <summary>Some guns glow while they load.</summary>
    private bool Glows =>
        room is WeaponRoomEntity { IsLoading: true, AssignedPower: >= 1,
            RoomDesign.Metadata.AnimateCharging: true, Room.constructing: false };

    public void Refresh(float seconds)
    {
        if (room.Figure is not { } figure) return;
        // Rooms of one cell have no frame.
        SceneObject frame = figure.frame ?? figure.Object;
        // What makes and uses no power has no hit points to lose, and yet it breaks.
        (double, bool, bool IsBroken) state = (room.Hp, room.IsPaused, room.Room.destroyed || room is { MaxHp: > 0, Hp: <= 0 });
        if (shown != state) ShowDamage(figure, state);
        for (int i = 0; i < covers.Length; i++)
            if (Begins(covers[i].Lasts(room), ref covering[i]))
                covering[i] = AddCover(frame, covers[i].Animation, covers[i].Rim, covers[i].Mode);
        if (Begins(room.BurningCount > 0, ref fire, FlameSeconds)) fire = Burn(frame);
        if (Begins(room.IsInvulnerable, ref glass)) glass = Protect(frame);
        if (Begins(room.TempDefense > 0, ref defence))
            defence = figure.statusIconContainer?.AddPicture("Defence", SpriteManager.GetSpriteByKey("Skill_Reinforced"), Layer, 4).Object;
        if (Begins(Glows, ref glow)) glow = Glow(room.RoomDesign.Metadata!);
        if (isEnemy && FeatureManager.showRoomTargetingFrame && figure.roomTargetingOverlay is { } aim)
            aim.Active = room.NumberOfTargetingRooms > 0 || room == BattleSceneUIManager.Instance?.currentSelectedRoomEntity;
        modules.Refresh(seconds);
        if (figure.timerText is { } progress) ShowProgress(progress);
        if (shown.IsBroken && !room.Room.constructing) Spark(seconds);
    }

    /// <summary>The sign is missing. One that has ended fades out.</summary>
    private static bool Begins(bool lasts, ref SceneObject? sign, float seconds = 0)
    {
        if (lasts == (sign != null)) return false;
        if (seconds == 0) sign?.Destroy();
        else sign?.Fade(0, seconds).Then(sign.Destroy);
        sign = null;
        return lasts;
    }

    /// <summary>A room that is destroyed looks so, inside and outside, until somebody has mended it.</summary>
    private void ShowDamage(RoomFigure figure, (double Points, bool IsPaused, bool IsBroken) state)
    {
        bool wasBroken = shown.IsBroken;
        shown = state;
        figure.UpdateHPBars();
        figure.UpdateRoomStatusOverlay();
        if (state.IsBroken != wasBroken) figure.ShowDestroyed(state.IsBroken);
    }

    /// <summary>Shows how far the room has reloaded, to those who may see it, and to those who test.</summary>
    private void ShowProgress(SceneObject text)
    {
        text.Active = room.MaxReload > 0 && (room.showProgress || BattleFrameController.debugMode || Configuration.Instance.TestMode);
        if (!text.Active) return;
        int hundredths = (int)Math.Min(10000, room.ReloadProgress * 10000 / room.MaxReload);
        if (hundredths == shownProgress) return;
        shownProgress = hundredths;
        text.Get<Text>()!.Value = (hundredths / 100.0).Percent("0.00");
    }

    private static SceneObject AddCover(SceneObject frame, string animation, float rim, ImageMode mode)
    {
        Image picture = frame.AddFrame(animation, null, frame.Box.Size - new Vector2(0, rim), Layer, 1);
        picture.Box.Position = new(0, -rim / 2);
        picture.Mode = mode;
        Play(picture, animation);
        return picture.Object;
    }

    /// <summary>Nothing reaches the room: glass around it, and a sign that breathes.</summary>
    private static SceneObject Protect(SceneObject frame)
    {
        SceneObject glass = AddCover(frame, "room_invulnerability_frame_Animation", 0, ImageMode.Sliced);
        Image sign = glass.AddPicture("Sign", SpriteManager.GetSpriteByKey("room_invulnerability_Animation_asset"), Layer, 2);
        sign.Box.Position = new(0, -5);
        FadeSpriteAnimator pulse = sign.Object.Add<FadeSpriteAnimator>();
        pulse.minFade = 0.2f;
        pulse.animTime = 0.5f;
        pulse.Initialize();
        return glass;
    }

    /// <summary>Lets flames burn along the floor, no two beside each other the same.</summary>
    private static SceneObject Burn(SceneObject frame)
    {
        SceneObject row = frame.AddPart("Fire", frame.Box.Size);
        int count = Math.Max(1, (int)(frame.Box.Size.X / FlameStep));
        for (int i = 0; i < count; i++)
        {
            Image flame = row.AddPicture("Flame", null, Layer, 1);
            flame.KeepsSize = true;
            flame.Box.Pivot = new(0.5f, 0);
            flame.Box.Position = new((i + 0.5f) * frame.Box.Size.X / count - frame.Box.Size.X / 2, 2 - frame.Box.Size.Y / 2);
            Play(flame, flames[i % flames.Length]);
        }
        return row;
    }

    /// <summary>On the side where the foe is, before the hull and in the room alike.</summary>
    private SceneObject Glow(RoomDesignMetadata looks)
    {
        Particles sparks = room.shipEntity!.Object!.AddPart("Charge").Add<Particles>();
        Color light = new(looks.ChargingColor.R, looks.ChargingColor.G, looks.ChargingColor.B);
        sparks.Sprite = room.Object!.Stage.Sprites.Find("effect/twinkle");
        sparks.Rate = 25;
        sparks.Life = new(0.3f, 0.8f);
        sparks.Area = new(14);
        sparks.Speed = new(2, 12);
        sparks.Sizes = [0.3f, 1, 0.3f];
        sparks.Colors = [light, Color.White, light.Faded(0)];
        sparks.SortingLayer = "Exterior";
        sparks.Order = 3;
        sparks.Box.Position = room.LocalPosition.ConvertToVector2()
            + new Vector2(isEnemy ? -looks.ChargingRadius : looks.ChargingRadius, 0);
        return sparks.Object;
    }

    private static void Play(Image picture, string animation)
    {
        AnimationObjectNew player = picture.Object.Add<AnimationObjectNew>();
        player.anim = AnimationManager.Instance.GetAnimationByKey(animation);
        player.PlayAnimation(loop: true);
    }

    private void Spark(float seconds)
    {
        untilSpark -= seconds;
        if (untilSpark > 0) return;
        untilSpark = SparkSeconds;
        Spark(SceneBattleView.PlaceOf(room), new((float)room.Width, (float)room.Height));
    }

    /// <summary>One spark somewhere in an area.</summary>
    internal static void Spark(Vector2 middle, Vector2 area)
    {
        Vector2 place = new(Random.Shared.NextSingle() - 0.5f, Random.Shared.NextSingle() - 0.5f);
        BattleEffectsController.Instance?.Play(AnimationManager.Instance.GetAnimationByKey(sparks[Random.Shared.Next(sparks.Length)]),
            middle + place * area, Color.White);
    }
}
