namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>What shots do, and the end of rooms and ships.</summary>
public sealed partial class SceneBattleView
{
    public override void Hit(MissileEntity missile, bool shield)
    {
        MissileDesign design = missile.missileDesign!;
        Vector2 place = shield && missile is LaserMissileEntity ? missile.shootTargetLocation.ConvertToVector2() : missile.TargetLocation.ConvertToVector2();
        Explode(missile, design, missile.targetRoom!.ShipBattleEntity!, place);
        if (shield) ShowDamage(missile, place, missile.ShieldDamage);
    }

    public override void Hit(StationMissileEntity missile) =>
        Explode(missile, missile.missileDesign!, missile.targetShipEntity!, missile.TargetLocation.ConvertToVector2());

    public override void Missed(MissileEntity missile, bool tells)
    {
        if (tells) ShowMiss(missile);
    }

    public override void Missed(StationMissileEntity missile) => ShowMiss(missile);

    public override void Shaken(ShipBattleEntity ship, int percent) => frontLayer.Stage.Find<CameraFXController>()?.Shake(ship.Object, percent);

    public override void Destroyed(RoomBattleEntity room)
    {
        Sound("Grenade.ogg", room);
        Play("MissileHitExplosion", room);
    }

    public override void Defeated(ShipBattleEntity ship)
    {
        Sound("largeExplosion.ogg", ship);
        Play("ShipDestroy", ship);
    }

    private void Explode(GameEntity missile, MissileDesign design, ShipBattleEntity ship, Vector2 place)
    {
        Sound(design.HitSoundFileId, missile);
        if (!IsSeen(missile)) return;
        bool covers = design.Metadata is { EnvelopExplosionSizeToShip: true };
        OvAnimation animation = design.HitOvAnimation ?? AnimationManager.Instance.GetAnimationByKey(design.MissileType == MissileType.Laser ? "LaserHitExplosion" : "MissileHitExplosion");
        if (Burst(animation, covers ? PlaceOf(ship) : place) is not { } explosion) return;
        explosion.Object.Get<Image>()!.Color = ColorOf(design.Metadata?.HitTintColor);
        if (covers && animation.FirstFrame is { Height: > 0 } first) explosion.Box.Scale = new((float)ship.InnerHeight / first.Height);
    }
}
