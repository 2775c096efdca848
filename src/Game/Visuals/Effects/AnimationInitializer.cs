namespace Orvane.Game.Visuals.Effects;

/// <summary>Plays an animation on a picture of a menu for as long as it is seen.</summary>
public sealed class AnimationInitializer : Component
{
    public string animationKey = "";

    /// <summary>The animation starts by itself. Without this, somebody else has to start it.</summary>
    public bool playOnStart = true;

    public bool nativeSize = true;
    public ImageMode imageType = ImageMode.Simple;

    /// <summary>Seconds that the first frame stays longer each time the loop begins again.</summary>
    public int repeatDelay;

    public AnimationObject? animObject { get; private set; }
    public OvAnimation? anim { get; private set; }

    protected override void Awake()
    {
        anim = AnimationManager.Instance.GetAnimationByKey(animationKey);
        animObject = AnimationManager.Instance.AddAnimationToObject(Object, anim, nativeSize, imageType, repeatDelay);
    }

    protected override void OnEnable()
    {
        if (!playOnStart || animObject is not { animating: false }) return;
        animObject.anim = anim;
        animObject.PlayAnimation(loop: true);
    }

    protected override void OnDisable() => animObject?.StopAnimation();
}
