using Orvane.Game.Battle.Crew.Crafts;
using Orvane.Game.Battle.Crew.Missiles;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Missiles, beams and crafts.</summary>
public sealed partial class SceneBattleView
{
    /// <summary>A beam that nothing holds goes so many times as far.</summary>
    private const float Extension = 5;

    public override void VolleyShot(WeaponRoomEntity room, GameEntity target, MissileDesign design, int shot, int volley, Skin? skin)
    {
        OvAnimation? launch = skin?.SkinDesignMetadata?.VolleyLaunchAnimation ?? design.Metadata?.VolleyLaunchAnimation;
        OvAnimation? beam = skin?.SkinDesignMetadata?.VolleyAnimation ?? design.Metadata?.VolleyAnimation;
        if ((launch ?? beam) == null || !IsSeen(room) || target.ShipBattleEntity is not { } ship) return;
        Vector2Double start = room.PositionInWorld, end = target.PositionInWorld;
        if (design.MissileType == MissileType.Laser) end = ship.GetShieldHitPosition(end, start);
        if (shot == 1) effects.Play(launch, start.ConvertToVector2(), Color.White);
        PlayBeam(beam, start, end, ship, design, skin);
    }

    public override void Fired(MissileEntity missile)
    {
        MissileDesign design = missile.missileDesign!;
        SoundLaunch(design, missile);
        // A beam has hit before the next picture: it is drawn when it is gone.
        if (design.FlightType == FlightType.Immediate) return;
        Launch(missile, design.OvAnimation, missile.missileSkin?.Sprite ?? design.Sprite).Face((missile.TargetLocation - missile.Position).ConvertToVector2());
        PlayLaunch(missile, PlaceOf(missile));
    }

    public override void Fired(StationMissileEntity missile)
    {
        SoundLaunch(missile.missileDesign!, missile);
        Launch(missile, missile.missileDesign!.OvAnimation, missile.missileDesign.Sprite);
    }

    public override void Launched(CraftEntity craft)
    {
        Sound("craftLaunch.ogg", craft);
        SpriteDesign? sprite = craft.item?.Skin?.Sprite ?? craft.OvCraft.CraftDesign!.Sprite;
        foreach (CraftPartEntity part in craft.craftParts) Launch(part, null, sprite);
    }

    public override void Gone(GameEntity entity)
    {
        bool hasFlown = flights.Remove(entity, out Flight? flight);
        flight?.Picture.Recycle();
        switch (entity)
        {
            case LaserMissileEntity beam when IsSeen(beam):
                Show(beam);
                break;
            case CraftEntity craft:
                foreach (CraftPartEntity part in craft.craftParts) Gone(part);
                break;
            case CraftPartEntity when hasFlown:
                Play("MissileHitExplosion", entity);
                break;
        }
    }

    private void Show(LaserMissileEntity beam)
    {
        MissileDesign design = beam.missileDesign!;
        PlayLaunch(beam, beam.shootStartLocation.ConvertToVector2());
        if (design.Metadata is { DisableDefaultLaserAnimation: true }) return;
        PlayBeam(design.OvAnimation ?? Animation("RedLaserAnimation"), beam.shootStartLocation, beam.shootTargetLocation, beam.ShipBattleEntity!.enemyShipEntity!, design, beam.missileSkin);
    }

    private void PlayBeam(OvAnimation? animation, Vector2Double from, Vector2Double to, ShipBattleEntity target, MissileDesign design, Skin? skin)
    {
        Vector2 start = from.ConvertToVector2(), end = to.ConvertToVector2();
        if (design.Metadata is { ExtendLaserBeamDistance: true } && target.AvailableShield <= 0) end = start + (end - start) * Extension;
        effects.PlayBeam(animation, start, end, ColorOf(skin?.SkinDesignMetadata?.FlightTintColor ?? design.Metadata?.FlightTintColor));
    }

    private void PlayLaunch(MissileEntity missile, Vector2 place)
    {
        if (IsSeen(missile)) effects.Play(missile.missileDesign!.LaunchOvAnimation, place, ColorOf(missile.missileSkin?.SkinDesignMetadata?.LaunchTintColor ?? missile.missileDesign.Metadata?.LaunchTintColor));
    }

    private void SoundLaunch(MissileDesign design, GameEntity missile)
    {
        if (design.LaunchSoundFileId > 0) Sound(design.LaunchSoundFileId, missile);
        else Sound(design.MissileType == MissileType.Rocket ? "missileLaunch.ogg" : "laser.ogg", missile);
    }

    private Flight Launch(GameEntity entity, OvAnimation? animation, SpriteDesign? sprite)
    {
        Vector2 place = PlaceOf(entity);
        return flights[entity] = new(entity, effects.Show(animation, sprite, place), place);
    }
}
