using Orvane.Game.Battle.Service;
using Orvane.Game.Visuals.Core;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>
/// Draws what bursts, beams and flies in a battle, in a layer before both ships. Places are the battle's, which are the layer's too.
/// Its pictures are used again.
/// </summary>
public sealed partial class BattleEffectsController(SceneObject frontLayer)
{
    /// <summary>How many unused effects of a kind are kept.</summary>
    public const int MEMORY_POOL_SURPLUS_THRESHOLD = 5;

    private static readonly Vector2 middle = new(0.5f);

    private readonly EffectPool<AnimationObjectNew> effectPool = new(frontLayer, "AnimationObjectNew");
    private readonly EffectPool<DamageTextController> damageTextPool = new(frontLayer, "DamageText");
    private readonly EffectPool<LightFlashOnce> flashLightObjectsPool = new(frontLayer, "LightFlashOnce");
    private readonly EffectPool<RoomDamageEffectController> roomDamageEffectPool = new(frontLayer, "RoomDamageEffect");

    /// <summary>The one of the running battle, or null where nobody looks.</summary>
    public static BattleEffectsController? Instance => BattleController.Instance?.CurrentBattleEffectsController;

    /// <summary>Makes the first ones of each kind before anything bursts.</summary>
    public void InitMemoryPoolingNew()
    {
        effectPool.Fill();
        roomDamageEffectPool.Fill();
        if (ShowsDamage) damageTextPool.Fill();
        if (Configuration.Instance.LightingFeatureEnabled) flashLightObjectsPool.Fill();
    }

    /// <summary>Takes away what has waited too long for its next use.</summary>
    public void Trim()
    {
        effectPool.Trim();
        damageTextPool.Trim();
        flashLightObjectsPool.Trim();
        roomDamageEffectPool.Trim();
    }

    /// <summary>Plays an animation once. There is nothing without pictures.</summary>
    /// <param name="height">Of what it covers; 0 leaves its own size.</param>
    public AnimationObjectNew? Play(OvAnimation? animation, Vector2 place, Color tint, double height = 0, bool loop = false)
    {
        if (animation is not { AnimationSprites.Count: > 0 }) return null;
        AnimationObjectNew picture = GetAvailableEffect(animation, place);
        if (height > 0 && animation.FirstFrame is { Height: > 0 } first) picture.Box.Scale = new((float)height / first.Height);
        SpriteRendererOverride.SetColor(picture.Object, tint);
        picture.PlayAnimation(loop, destroy: true);
        return picture;
    }

    /// <summary>Repeats an animation from one place to another, once or until its loop is stopped.</summary>
    public AnimationObjectNew? PlayBeam(OvAnimation? animation, Vector2 from, Vector2 to, Color tint, bool loop = false)
    {
        AnimationObjectNew? beam = Play(animation, from, tint, loop: loop);
        if (beam != null) Stretch(beam, from, to);
        return beam;
    }

    public static void Stretch(AnimationObjectNew beam, Vector2 from, Vector2 to)
    {
        Vector2 way = to - from;
        beam.Box.Pivot = new(0, 0.5f);
        beam.Box.Position = from;
        Tile(beam, new(way.Length(), beam.anim?.FirstFrame?.Height ?? 0));
        beam.Box.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }

    private static void Tile(AnimationObjectNew picture, Vector2 area)
    {
        Image image = picture.Object.Get<Image>()!;
        image.KeepsSize = false;
        image.Mode = ImageMode.Tiled;
        picture.Box.Size = area;
    }

    /// <summary>The animation, or a picture where there is none, until somebody recycles it.</summary>
    internal AnimationObjectNew Show(OvAnimation? animation, SpriteDesign? sprite, Vector2 place)
    {
        AnimationObjectNew picture = GetAvailableEffect(animation, place);
        Image image = picture.Object.Get<Image>()!;
        image.Sprite = sprite?.EngineSprite;
        image.Plays = true;
        picture.PlayAnimation(loop: true);
        return picture;
    }

    private AnimationObjectNew GetAvailableEffect(OvAnimation? animation, Vector2 place)
    {
        AnimationObjectNew picture = effectPool.Take();
        picture.anim = animation;
        picture.Box.Pivot = middle;
        picture.Box.Position = place;
        picture.Box.Rotation = 0;
        picture.Box.Scale = Vector2.One;
        Image image = picture.Object.Get<Image>()!;
        image.SortingLayer = "Outside";
        image.KeepsSize = true;
        image.Mode = ImageMode.Sliced;
        image.Plays = false;
        image.Color = Color.White;
        return picture;
    }
}
