namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>
/// Shows and sounds what happens at one moment of a battle, in a layer before both ships whose units are the battle's. It reads the
/// battle and changes nothing in it.
/// </summary>
public sealed partial class SceneBattleView(SceneObject frontLayer) : BattleView
{
    private static readonly Vector2 middle = new(0.5f);

    private readonly EffectPool<AnimationObjectNew> pictures = new(frontLayer, "AnimationObjectNew");
    private readonly EffectPool<DamageTextController> texts = new(frontLayer, "DamageText");
    private readonly Dictionary<GameEntity, Flight> flights = [];

    /// <summary>The middle of an entity, in the layer's units.</summary>
    public static Vector2 PlaceOf(GameEntity entity) => entity switch
    {
        ModuleEntity { roomEntity: { } room } => PlaceOf(room),
        StationMissileEntity { stationEntity: { } station } missile => Vector2.Lerp(PlaceOf(station), missile.TargetLocation.ConvertToVector2(), missile.Progress),
        CharacterEntity { shipEntity: { } ship } member => (ship.Position + member.LocalPosition).ConvertToVector2(),
        _ => entity.PositionInWorld.ConvertToVector2(),
    };

    /// <summary>Moves what flies: call it once a picture. The part of the battle frame that has passed is from 0 to 1.</summary>
    public void Refresh(double partOfFrame)
    {
        foreach (Flight flight in flights.Values) flight.Refresh((float)partOfFrame);
        pictures.Trim();
        texts.Trim();
    }

    /// <summary>Takes all away, as before the battle is shown again.</summary>
    public void Clear()
    {
        flights.Clear();
        pictures.Clear();
        texts.Clear();
    }

    public override void Sound(string name, GameEntity at)
    {
        if (IsSeen(at)) SoundManager.Instance.PlaySound(name, frontLayer.Box.WorldPosition + PlaceOf(at));
    }

    public override void Sound(int fileId, GameEntity at)
    {
        if (fileId > 0 && IsSeen(at)) SoundManager.Instance.PlaySound(fileId, frontLayer.Box.WorldPosition + PlaceOf(at));
    }

    public override void Play(string animationKey, GameEntity at) => Play(AnimationManager.Instance.GetAnimationByKey(animationKey), at);

    public override void Play(OvAnimation? animation, GameEntity at)
    {
        if (IsSeen(at)) Burst(animation, PlaceOf(at));
    }

    /// <summary>While the battle catches up, nobody looks.</summary>
    private static bool IsSeen(GameEntity entity) => !entity.Battle.frameSkipping;

    /// <summary>Once, and then it is gone. None without a picture.</summary>
    private AnimationObjectNew? Burst(OvAnimation? animation, Vector2 place)
    {
        if (animation is not { AnimationSprites.Count: > 0 }) return null;
        AnimationObjectNew picture = Take(place);
        picture.anim = animation;
        picture.PlayAnimation(destroy: true);
        return picture;
    }

    /// <summary>Stretches an animation from one place to another.</summary>
    private void Beam(OvAnimation? animation, Vector2 from, Vector2 to, Color tint)
    {
        if (Burst(animation, from) is not { } beam || animation!.FirstFrame is not { } first) return;
        Vector2 way = to - from;
        beam.Box.Pivot = new(0, 0.5f);
        beam.Box.Position = from;
        beam.Box.Size = new(way.Length(), first.Height);
        beam.Box.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        Image picture = beam.Object.Get<Image>()!;
        picture.KeepsSize = false;
        picture.Color = tint;
    }

    private AnimationObjectNew Take(Vector2 place)
    {
        AnimationObjectNew taken = pictures.Take();
        taken.Box.Pivot = middle;
        taken.Box.Position = place;
        taken.Box.Rotation = 0;
        taken.Box.Scale = Vector2.One;
        Image picture = taken.Object.Get<Image>()!;
        picture.Sprite = null;
        picture.KeepsSize = true;
        picture.Plays = false;
        picture.Color = Color.White;
        return taken;
    }

    private static Color ColorOf(Orvane.Model.Shared.RgbaColor? color) => color is { } tint ? new(tint.R, tint.G, tint.B, tint.A) : Color.White;
}
