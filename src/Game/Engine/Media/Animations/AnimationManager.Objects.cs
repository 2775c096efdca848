namespace Orvane.Game.Engine.Media.Animations;

/// <summary>The objects that show an animation: pictures of menus, and with "New" those of the world.</summary>
public sealed partial class AnimationManager
{
    /// <summary>
    /// Makes an object that plays the animation. The end action runs when it has ended or was stopped. Without an animation or a
    /// template the object is empty and nothing plays.
    /// </summary>
    public SceneObject CreateAnimationObject(OvAnimation? animation, string templatePath, Vector2 position, SceneObject layer,
        bool loop = false, bool destroy = false, Action? endAction = null, float scale = 1, bool nativeSize = true)
    {
        SceneObject item = CreateAnimationObjectNew(animation == null ? "" : templatePath, position, layer, scale);
        if (animation == null || item.Get<Image>() == null) return item;
        AnimationObject player = animation.InitForCanvasTarget(item);
        player.nativeSize = nativeSize;
        player.PlayAnimation(loop, destroy, endAction);
        return item;
    }

    /// <summary>Shows the first frame on an object of a menu; the answer plays the rest.</summary>
    public AnimationObject AddAnimationToObject(SceneObject obj, OvAnimation? anim, bool nativeSize = true,
        ImageMode imageType = ImageMode.Simple, int repeatDelay = 0)
    {
        AnimationObject player = obj.GetOrAdd<AnimationObject>();
        obj.SetImageSprite(anim?.FirstFrame, nativeSize, imageType);
        player.anim = anim;
        player.nativeSize = nativeSize;
        player.imageType = imageType;
        player.repeatDelay = repeatDelay;
        return player;
    }

    public SceneObject CreateAnimationObjectNew(OvAnimation? animation, string templatePath, Vector2 position, SceneObject layer,
        bool loop = false, bool destroy = false, Action? endAction = null, float scale = 1, bool shouldPlay = true)
    {
        SceneObject item = CreateAnimationObjectNew(animation == null ? "" : templatePath, position, layer, scale);
        if (animation == null || item.Get<Image>() == null) return item;
        AnimationObjectNew player = animation.InitForWorldSpaceTarget(item);
        if (shouldPlay) player.PlayAnimation(loop, destroy, endAction);
        return item;
    }

    /// <summary>Only the object, for who brings the animation later.</summary>
    public SceneObject CreateAnimationObjectNew(string templatePath, Vector2 position, SceneObject layer, float scale)
    {
        SceneObject item = Stage.Templates.Has(templatePath)
            ? Stage.Templates.Create(templatePath, layer) : Stage.Create("animation", layer);
        Place(item, position, scale);
        return item;
    }

    /// <summary>With its native size the object becomes as large as the first frame; otherwise the frames fill it.</summary>
    public AnimationObjectNew AddAnimationToObjectNew(SceneObject obj, OvAnimation? anim, bool nativeSize = true)
    {
        AnimationObjectNew player = obj.GetOrAdd<AnimationObjectNew>();
        SpriteDesign? first = anim?.FirstFrame;
        if (obj.Get<Image>() is { } picture)
        {
            picture.Sprite = first?.EngineSprite;
            picture.KeepsSize = nativeSize;
        }
        if (nativeSize && first != null) obj.Box.Size = new(first.Width, first.Height);
        player.anim = anim;
        return player;
    }

    private static void Place(SceneObject item, Vector2 position, float scale)
    {
        item.Box.Scale = new(scale);
        item.Box.WorldPosition = position;
    }
}
