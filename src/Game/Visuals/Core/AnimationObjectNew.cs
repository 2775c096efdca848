namespace Orvane.Game.Visuals.Core;

/// <summary>Plays a designed animation on a picture in the world.</summary>
public sealed class AnimationObjectNew : Component, MemoryPoolObject
{
    public OvAnimation? anim;

    /// <summary>Shown instead of the frames.</summary>
    public Sprite? overrideSprite;

    public bool animating { get; private set; }

    /// <summary>The frame that is shown.</summary>
    public int currentSprite { get; private set; }

    public bool InUse { get; set; }
    public bool CanReuse => Pending.Noted(!InUse);

    /// <summary>Once, or until it is stopped. The end action runs once at the end; without a frame, at once.</summary>
    public void PlayAnimation(bool loop = false, bool destroy = false, Action? endAction = null)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    public void StopAnimation() => Pending.Note();

    /// <summary>A loop ends after its current run.</summary>
    public void StopAnimationLoop() => Pending.Note();

    /// <summary>Gives the object back to its pool.</summary>
    public void Recycle(bool keepActive = false) => Pending.Note();
}
