namespace Orvane.Game.Engine.Media.Animations;

/// <summary>Plays a designed animation on a picture of a menu.</summary>
public sealed class AnimationObject : FramePlayer
{
    /// <summary>Seconds that the first frame stays longer each time a loop begins again.</summary>
    public float repeatDelay;

    public ImageMode imageType = ImageMode.Simple;

    /// <summary>The picture takes the size of each frame.</summary>
    public bool nativeSize = true;

    protected override float DelayOfRepeats => repeatDelay;

    /// <summary>
    /// Once, or until it is stopped; a new play ends the old one first. The end action runs once at the end. A hidden object
    /// waits with a loop until it is shown and skips all else.
    /// </summary>
    public void PlayAnimation(bool loop = false, bool destroy = false, Action? endAction = null)
    {
        if (anim == null) return;
        if (animating) End(keepsObject: true);
        if (loop || Object.IsShown) Begin(loop, destroy, endAction);
    }

    /// <summary>Gives the object back to its pool.</summary>
    public void Recycle() => Reset(staysActive: false);

    protected override void GiveBack() => Recycle();

    protected override void Show(Sprite? frame) => Object.SetImageSprite(frame, nativeSize, imageType);
}
