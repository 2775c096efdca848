namespace Orvane.Game.Engine.Media.Animations;

/// <summary>Plays a designed animation on a picture in the world.</summary>
public sealed partial class AnimationObjectNew : FramePlayer
{
    /// <summary>What plays only once is stopped when the object is hidden.</summary>
    public bool destroyOnDisable;

    /// <summary>Once, or until it is stopped. The end action runs once at the end; without a frame, at once.</summary>
    public void PlayAnimation(bool loop = false, bool destroy = false, Action? endAction = null)
    {
        if (anim is { AnimationSprites.Count: > 0 }) Begin(loop, destroy, endAction);
        else endAction?.Invoke();
    }

    /// <summary>A loop ends after its current run.</summary>
    public void StopAnimationLoop() => IsLoop = false;

    /// <summary>Gives the object back to its pool.</summary>
    public void Recycle(bool keepActive = false)
    {
        Reset(keepActive);
        destroyOnDisable = false;
    }

    protected override void GiveBack() => Recycle();

    protected override void Show(Sprite? frame)
    {
        Object.Get<Image>()?.Sprite = frame;
    }

    /// <summary>A loop goes on where it was interrupted. Any other play has ended meanwhile, and says so.</summary>
    protected override void OnEnable()
    {
        if (animating && !IsLoop) Finish();
    }

    protected override void OnDisable()
    {
        if (destroyOnDisable && animating && !IsLoop) StopAnimation();
    }
}
