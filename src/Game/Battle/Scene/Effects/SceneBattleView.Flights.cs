namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Missiles, beams and crafts.</summary>
public sealed partial class SceneBattleView
{
    public override void Fired(MissileEntity missile)
    {
        MissileDesign design = missile.missileDesign!;
        SoundLaunch(design, missile);
        // A beam has hit before the next picture: it is drawn when it is gone.
        if (design.FlightType == FlightType.Immediate) return;
        Flight flight = Launch(missile, design.OvAnimation, missile.missileSkin?.Sprite ?? design.Sprite);
        flight.Face((missile.TargetLocation - missile.Position).ConvertToVector2());
        if (IsSeen(missile)) Burst(design.LaunchOvAnimation, PlaceOf(missile));
    }

    public override void Fired(StationMissileEntity missile)
    {
        SoundLaunch(missile.missileDesign!, missile);
        Launch(missile, missile.missileDesign!.OvAnimation, missile.missileDesign.Sprite);
    }

    public override void Launched(CraftEntity craft)
    {
        Sound("craftLaunch.ogg", craft);
        SpriteDesign? sprite = craft.item?.Skin?.Sprite ?? craft.OvCraft!.CraftDesign!.Sprite;
        foreach (CraftPartEntity part in craft.craftParts) Launch(part, null, sprite);
    }

    public override void Gone(GameEntity entity)
    {
        if (flights.Remove(entity, out Flight? flight)) flight.Picture.Recycle();
        switch (entity)
        {
            case LaserMissileEntity beam:
                Show(beam);
                break;
            case CraftEntity craft:
                foreach (CraftPartEntity part in craft.craftParts) Gone(part);
                break;
            case CraftPartEntity:
                Play("MissileHitExplosion", entity);
                break;
        }
    }

    private void Show(LaserMissileEntity beam)
    {
        if (!IsSeen(beam)) return;
        MissileDesign design = beam.missileDesign!;
        Vector2 start = beam.shootStartLocation.ConvertToVector2(), end = beam.shootTargetLocation.ConvertToVector2();
        Beam(design.OvAnimation ?? AnimationManager.Instance.GetAnimationByKey("RedLaserAnimation"), start, end, ColorOf(design.Metadata?.FlightTintColor));
        Burst(design.LaunchOvAnimation, start);
    }

    private void SoundLaunch(MissileDesign design, GameEntity missile)
    {
        if (design.LaunchSoundFileId > 0) Sound(design.LaunchSoundFileId, missile);
        else Sound(design.MissileType == MissileType.Rocket ? "missileLaunch.ogg" : "laser.ogg", missile);
    }

    private Flight Launch(GameEntity entity, OvAnimation? animation, SpriteDesign? sprite)
    {
        Vector2 place = PlaceOf(entity);
        AnimationObjectNew picture = Take(place);
        picture.anim = animation;
        if (animation is { AnimationSprites.Count: > 0 }) picture.PlayAnimation(loop: true);
        else if (picture.Object.Get<Image>() is { } image)
        {
            image.Sprite = sprite?.EngineSprite;
            image.Plays = true;
        }
        return flights[entity] = new(entity, picture, place);
    }
}
