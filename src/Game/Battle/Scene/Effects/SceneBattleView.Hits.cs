using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Entities;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>What shots do, and the end of rooms and ships.</summary>
public sealed partial class SceneBattleView
{
    private const float WarningSeconds = 0.5f;

    /// <summary>Until somebody has come to explain what has broken, and has begun to speak.</summary>
    private const float UnheardSeconds = 2;

    /// <summary>
    /// From this damage on, in hundredths of a hit point, an explosion is heard. Cannons and large rockets do as much; a laser's hits
    /// would drown all else.
    /// </summary>
    private const int HeavyHit = 300;

    public override void Hit(MissileEntity missile, bool shield)
    {
        MissileDesign design = missile.missileDesign!;
        Vector2 place = (missile is LaserMissileEntity ? missile.shootTargetLocation : missile.Position).ConvertToVector2();
        Vector2 aim = missile.TargetLocation.ConvertToVector2();
        Explode(missile, design, missile.missileSkin, TargetOf(missile), place);
        if (!IsSeen(missile)) return;
        effects.CreateLightFlashOnce(place);
        if (shield) effects.ShowDamageText(aim, missile.ShieldDamage);
        else Blast(missile.targetRoom, design, aim);
    }

    public override void Hit(StationMissileEntity missile)
    {
        Vector2 place = missile.TargetLocation.ConvertToVector2();
        RoomBattleEntity room = missile.targetRoom!;
        Explode(missile, missile.missileDesign!, null, room.ShipBattleEntity!, place);
        if (IsSeen(missile)) Blast(room, missile.missileDesign!, place);
        Shaken(room.ShipBattleEntity!, 100);
    }

    public override void Burst(MissileEntity missile) =>
        Explode(missile, missile.missileDesign!, missile.missileSkin, TargetOf(missile), PlaceOf(missile));

    public override void Missed(MissileEntity missile)
    {
        if (IsSeen(missile)) effects.MissEffect(PlaceOf(missile));
    }

    public override void Missed(StationMissileEntity missile)
    {
        if (IsSeen(missile)) effects.MissEffect(PlaceOf(missile));
    }

    public override void Shaken(ShipBattleEntity ship, int percent)
    {
        if (percent >= HeavyHit) Sound("largeExplosion.ogg", ship);
        if (IsSeen(ship) && Configuration.Instance.BattleShakeEnabled)
            frontLayer.Stage.Find<CameraFXController>()?.Shake(ship.Object, percent);
    }

    public override void Destroyed(RoomBattleEntity room)
    {
        Sound("Grenade.ogg", room);
        Play("MissileHitExplosion", room);
        broken = room;
        // Nobody needs to power down what is broken.
        if (room is EngineRoomEntity && IsOwn(room)) TutorialManager.Instance.StepComplete(TutorialStep.AdvanceBattleReduceEngine);
    }

    /// <summary>The first room that breaks is a lesson, but not the last thing that happens to a ship: its end needs no words.</summary>
    private void ExplainDamage()
    {
        if (broken is not { } room) return;
        broken = null;
        // Nobody learns from a battle that they don't fight.
        if (!room.Battle.battleRunning || BattleSceneUIManager.Instance is not { MayCommand: true } display) return;
        TutorialTip tip = IsOwn(room) ? TutorialTip.RepairReactor : TutorialTip.HullDamage;
        if (!TutorialManager.Instance.CanRunTutorialTip(tip)) return;
        // What the tip is about is seen.
        display.LookAt(room.ShipBattleEntity!);
        TutorialManager.Instance.RunTutorialTip(tip, new(room.Object, TutorialType.Wait) { IsFocus = true });
        // Whoever was just aiming means neither what now glides below the pointer nor the tip, which comes only once.
        display.Stage.IgnoreInput(UnheardSeconds);
    }

    private static bool IsOwn(RoomBattleEntity room) => room.ShipBattleEntity?.OvShip?.UserId == My.User.Id;

    public override void HazardNear() => BattleSceneUIManager.Instance?.ShowHazardEffect(WarningSeconds);

    /// <summary>What strikes the whole ship bursts in no room.</summary>
    private void Blast(RoomBattleEntity? room, MissileDesign design, Vector2 place)
    {
        if (room != null && design.ExplosionType != ExplosionType.All) effects.RoomBlast(room, place, room.Battle.currentFrame);
    }

    private static ShipBattleEntity TargetOf(MissileEntity missile) => missile.ShipBattleEntity!.enemyShipEntity!;

    private void Explode(GameEntity missile, MissileDesign design, Skin? skin, ShipBattleEntity ship, Vector2 place)
    {
        Sound(design.HitSoundFileId, missile);
        if (!IsSeen(missile)) return;
        bool covers = design.Metadata is { EnvelopExplosionSizeToShip: true };
        OvAnimation animation = design.HitOvAnimation
            ?? Animation(design.MissileType == MissileType.Laser ? "LaserHitExplosion"
                : PausesMoreThanItHurts(design) ? "EMP_efx" : "MissileHitExplosion");
        effects.Play(animation, covers ? PlaceOf(ship) : place,
            ColorOf(skin?.SkinDesignMetadata?.HitTintColor ?? design.Metadata?.HitTintColor), covers ? ship.InnerHeight : 0);
    }

    private static bool PausesMoreThanItHurts(MissileDesign design) =>
        (int)(design.HullDamage + design.SystemDamage + design.CharacterDamage) < design.EMPLength;
}
