/*
 * Shows missiles, beams and crafts from launch to end. Launch stores a Flight for an entity in
 * flights, and Gone takes it out and ends it, so whatever is launched needs its Gone. Missiles of
 * immediate flight get no Flight when fired; a laser beam is drawn only in Gone, from its start
 * and target locations.
 */
using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Missiles, beams and crafts, and what is no more.</summary>
public sealed partial class SceneBattleView
{
    public override void Fired(MissileEntity missile)
    {
        MissileDesign design = missile.missileDesign!;
        // Crafts drop their rockets without a sound.
        bool isBeam = design.FlightType == FlightType.Immediate;
        // A missile without a firing room is silent unless it is immediate.
        if (isBeam || missile.firingRoom != null) Sound(design.LaunchSoundFileId, missile);
        // A beam has hit before the next picture: it is drawn when it is gone.
        if (isBeam) return;
        Launch(missile, design.OvAnimation, missile.missileSkin?.Sprite ?? design.Sprite)
            .Face((missile.TargetLocation - missile.Position).ConvertToVector2());
        if (missile.firingRoom != null) PlayLaunch(missile, PlaceOf(missile));
    }

    public override void Fired(StationMissileEntity missile)
    {
        MissileDesign design = missile.missileDesign!;
        if (design.LaunchSoundFileId > 0) Sound(design.LaunchSoundFileId, missile);
        else Sound(design.MissileType == MissileType.Rocket ? "missileLaunch.ogg" : "laser.ogg", missile);
        // The starbase is far behind both ships.
        Launch(missile, design.OvAnimation, design.Sprite).SortingLayer = "Background";
    }

    public override void Launched(CraftEntity craft)
    {
        Sound("craftLaunch.ogg", craft);
        SpriteDesign? sprite = craft.skin?.Sprite ?? craft.OvCraft.CraftDesign!.Sprite;
        // The craft itself gets no Flight, only its parts do; that is why Gone passes a craft on
        // to each of them.
        foreach (CraftPartEntity part in craft.craftParts) Launch(part, null, sprite);
    }

    public override void Gone(GameEntity entity)
    {
        // Removing comes first and tells whether the entity still had a Flight. A part that went
        // before its craft is reported again with the craft, and hasFlown keeps it from exploding
        // twice.
        bool hasFlown = flights.Remove(entity, out Flight? flight);
        flight?.End();
        switch (entity)
        {
            case LaserMissileEntity beam when IsSeen(beam):
                Show(beam);
                break;
            case CraftEntity craft:
                foreach (CraftPartEntity part in craft.craftParts) Gone(part);
                break;
            case CraftPartEntity when hasFlown:
                Play("ShipDestroy", entity);
                break;
            case ModuleEntity module:
                Play(EndOf(module), module);
                break;
        }
    }

    /// <summary>
    /// Aims the gun, then chooses by look and volley: an ordinary single beam gets flash and beam,
    /// an ordinary one among many only the beam, one with its own look only the beam, and one with
    /// its own look among many neither.
    /// </summary>
    private void Show(LaserMissileEntity beam)
    {
        MissileDesign design = beam.missileDesign!;
        Aim(beam);
        bool hasOwnLook = design.Metadata is { DisableDefaultLaserAnimation: true };
        // Beams that leave together share a flash.
        bool isOneOfMany = beam.shotInVolley > 1 && design.VolleyDelay <= 0;
        Vector2 start = beam.shootStartLocation.ConvertToVector2();
        if (!hasOwnLook && !isOneOfMany) PlayLaunch(beam, start, Animation("ShipLaserFireLv1"));
        if (hasOwnLook && isOneOfMany) return;
        ShipBattleEntity enemy = beam.ShipBattleEntity!.enemyShipEntity!;
        // Against a cloaked ship the way is stretched by Extension: from x 10 to 30 becomes 10 to
        // 110. Otherwise EndOf decides, by design and remaining shield.
        Vector2 end = beam.shootTargetLocation.ConvertToVector2();
        // Past a ship that it can't find, it goes on into space.
        end = enemy.Cloaking ? start + (end - start) * Extension : EndOf(design, start, end, enemy);
        effects.PlayBeam(design.OvAnimation ?? Animation("RedLaserAnimation"), start, end, FlightColorOf(design, beam.missileSkin));
    }

    /// <summary>The gun on the hull turns to what it shoots at. On a mirrored ship it is drawn the other way round.</summary>
    private static void Aim(LaserMissileEntity beam)
    {
        if (beam.firingRoom?.Figure?.exterior is not { } gun) return;
        // Negating both axes turns the way by half a circle: on a flipped ship a shot towards
        // (-10, 0) gives 0 degrees, not 180.
        Vector2 way = (beam.shootTargetLocation - beam.shootStartLocation).ConvertToVector2() * (beam.shipEntity!.isFlipped ? -1 : 1);
        gun.Box.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }

    /// <summary>
    /// The design's own launch animation goes before the usual one, and the skin's tint before the
    /// design's.
    /// </summary>
    private void PlayLaunch(MissileEntity missile, Vector2 place, OvAnimation? usual = null)
    {
        if (IsSeen(missile))
            effects.Play(missile.missileDesign!.LaunchOvAnimation ?? usual, place,
                ColorOf(missile.missileSkin?.SkinDesignMetadata?.LaunchTintColor ?? missile.missileDesign.Metadata?.LaunchTintColor));
    }

    private Flight Launch(GameEntity entity, OvAnimation? animation, SpriteDesign? sprite)
    {
        Vector2 place = PlaceOf(entity);
        // One entity holds one Flight: a second launch would replace the entry without ending the
        // first, so Gone has to come between.
        return flights[entity] = new(entity, effects.Show(animation, sprite, place), place);
    }
}
