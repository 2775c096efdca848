namespace Orvane.Game.Visuals.Core;

/// <summary>The table of designed animations, and what shows them.</summary>
public sealed partial class AnimationManager : DesignManager<AnimationManager>
{
    /// <summary>Called between two scenes: what was made for the last one goes.</summary>
    public void ResetAnimationData() => Pending.Note();

    public OvAnimation? GetAnimationByKey(string key) => Pending.Noted<OvAnimation?>(null);

    /// <summary>Lets a picture of a menu show an animation; the delay is between two passes, in seconds.</summary>
    public AnimationObject AddAnimationToObject(SceneObject obj, OvAnimation? anim, bool nativeSize = true,
        ImageMode imageType = ImageMode.Simple, int repeatDelay = 0) => Pending.Noted(obj.GetOrAdd<AnimationObject>());
}
