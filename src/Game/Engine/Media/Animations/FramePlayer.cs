using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Media.Animations;

/// <summary>
/// Shows the pictures of a designed animation one after the other on its object's image. The first one stands as soon as it
/// plays, the last one stays when it has ended.
/// </summary>
public abstract class FramePlayer : Component, MemoryPoolObject
{
    /// <summary>A loop is never faster, however short its animation.</summary>
    private const float ShortestFrame = 1 / 60f;

    public OvAnimation? anim;

    /// <summary>Shown instead of the frames.</summary>
    public Sprite? overrideSprite;

    private PoolUse use;
    private Action? animationEndAction;
    private bool destroyWhenEnd;
    private float delay, left;

    public bool animating { get; private set; }

    /// <summary>The frame that is shown.</summary>
    public int currentSprite { get; private set; }

    public bool InUse { get => use.InUse; set => use.InUse = value; }
    public bool CanReuse => use.CanReuse;

    protected bool IsLoop { get; set; }

    /// <summary>Seconds that the first frame stays longer each time a loop begins again.</summary>
    protected virtual float DelayOfRepeats => 0;

    private IReadOnlyList<SpriteDesign?> Frames => anim?.AnimationSprites ?? [];

    /// <summary>The end action runs now if the animation plays, and never after that.</summary>
    public void StopAnimation()
    {
        anim = null;
        if (animating) End();
        else animationEndAction = null;
    }

    protected void Begin(bool loop, bool destroy, Action? endAction)
    {
        int frames = Math.Max(1, Frames.Count);
        delay = Math.Max(loop ? ShortestFrame : 0, (anim?.Duration ?? 0) / (float)(BattleMath.FramesPerSecond * frames));
        animating = true;
        IsLoop = loop;
        destroyWhenEnd = destroy;
        animationEndAction = endAction;
        left = delay;
        Show(0);
    }

    /// <summary>Ends the play. The object goes only when it was asked to and nothing new plays on it.</summary>
    protected void End(bool keepsObject = false)
    {
        bool goes = destroyWhenEnd && !keepsObject;
        animating = false;
        Action? next = animationEndAction;
        animationEndAction = null;
        next?.Invoke();
        if (!goes || animating || !Object.Exists()) return;
        if (InUse) GiveBack();
        else Object.Destroy();
    }

    /// <summary>Shows the end at once.</summary>
    protected void Finish()
    {
        Show(Math.Max(0, Frames.Count - 1));
        End();
    }

    /// <summary>Puts the object back into its pool.</summary>
    protected abstract void GiveBack();

    protected void Reset(bool staysActive)
    {
        use.Release();
        anim = null;
        animationEndAction = null;
        animating = false;
        destroyWhenEnd = false;
        currentSprite = 0;
        Object.Active = staysActive;
    }

    /// <summary>Null when the picture of a frame is not known.</summary>
    protected abstract void Show(Sprite? frame);

    protected override void Update()
    {
        if (!animating) return;
        left -= Stage.Clock.Delta;
        while (animating && left <= 0) Advance();
    }

    private void Advance()
    {
        left += delay;
        if (currentSprite + 1 < Frames.Count) Show(currentSprite + 1);
        else if (IsLoop)
        {
            left += DelayOfRepeats;
            Show(0);
        }
        else End();
    }

    private void Show(int frame)
    {
        currentSprite = frame;
        Show(overrideSprite ?? Frames.ElementAtOrDefault(frame)?.EngineSprite);
    }
}
