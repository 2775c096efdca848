namespace Orvane.Game.Visuals.Core;

/// <summary>Plays a designed animation on a picture of a menu.</summary>
public sealed class AnimationObject : Component, MemoryPoolObject
{
    public OvAnimation? anim;

    /// <summary>Shown instead of the frames.</summary>
    public Sprite? overrideSprite;

    /// <summary>Seconds that the first frame stays longer each time a loop begins again.</summary>
    public float repeatDelay;

    public bool animating { get; private set; }
    public bool InUse { get; set; }
    public bool CanReuse => Pending.Noted(!InUse);

    /// <summary>Once, or until it is stopped. The end action runs once at the end; without a frame, at once.</summary>
    public void PlayAnimation(bool loop = false, bool destroy = false, Action? endAction = null)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    public void StopAnimation() => Pending.Note();

    /// <summary>Gives the object back to its pool.</summary>
    public void Recycle() => Pending.Note();
}
