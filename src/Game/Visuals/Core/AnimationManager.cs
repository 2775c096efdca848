using System.Runtime.CompilerServices;

namespace Orvane.Game.Visuals.Core;

/// <summary>The table of designed animations, and what shows them.</summary>
public sealed class AnimationManager : DesignManager<AnimationManager>
{
    public void LoadAnimations(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadAnimations(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);

    public AnimationManager() => Table("Animations", AnimationContainer.LoadFromText, all => all.AnimationContainer, animation => animation.AnimationId);

    /// <summary>None when there is no such animation.</summary>
    public OvAnimation? GetAnimationByID(int id) => Pending.Noted<OvAnimation?>(null);

    /// <summary>For an unknown key a visible sign that the animation is missing.</summary>
    public OvAnimation GetAnimationByKey(string key) => Pending.Noted(new OvAnimation());

    /// <summary>Called between two scenes: what was made for the last one goes.</summary>
    public void ResetAnimationData() => Pending.Note();

    /// <summary>Makes an object of a menu that plays the animation. The end action runs when it has ended or was stopped.</summary>
    public SceneObject CreateAnimationObject(OvAnimation? animation, string templatePath, Vector2 position, SceneObject layer,
        bool loop = false, bool destroy = false, Action? endAction = null, float scale = 1, bool nativeSize = true) =>
        Skip(layer, destroy, endAction);

    /// <summary>Shows the first frame on an object of a menu; the answer plays the rest.</summary>
    public AnimationObject AddAnimationToObject(SceneObject obj, OvAnimation? anim, bool nativeSize = true,
        ImageMode imageType = ImageMode.Simple, int repeatDelay = 0) => Pending.Noted(obj.GetOrAdd<AnimationObject>());

    /// <summary>The same as <see cref="CreateAnimationObject"/> for the world.</summary>
    public SceneObject CreateAnimationObjectNew(OvAnimation? animation, string templatePath, Vector2 position, SceneObject layer,
        bool loop = false, bool destroy = false, Action? endAction = null, float scale = 1, bool shouldPlay = true) =>
        Skip(layer, destroy, endAction);

    /// <summary>Only the object, for who brings the animation later.</summary>
    public SceneObject CreateAnimationObjectNew(string templatePath, Vector2 position, SceneObject layer, float scale) =>
        Skip(layer, false, null);

    public AnimationObjectNew AddAnimationToObjectNew(SceneObject obj, OvAnimation? anim, bool nativeSize = true) =>
        Pending.Noted(obj.GetOrAdd<AnimationObjectNew>());

    private SceneObject Skip(SceneObject layer, bool destroy, Action? endAction, [CallerMemberName] string member = "")
    {
        Pending.Note(member);
        SceneObject nothing = Stage.Create("animation", layer);
        if (destroy) nothing.Destroy();
        endAction?.Invoke();
        return nothing;
    }
}
