namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>The scene's sign that a request is under way.</summary>
public sealed class ServerLoadIcon : Component
{
    private const float FadeSeconds = 0.5f;

    /// <summary>The pictures of the animation stay in memory when the scene changes.</summary>
    public bool persistSprites;

    private AnimationObject? animationObject;

    /// <summary>Shown, or on the way to it.</summary>
    public bool isActive { get; private set; }

    public void Show()
    {
        if (isActive) return;
        isActive = true;
        Run(SharedManager.Instance.FadeImageRoutine(Object, 1, FadeSeconds, zeroAlpha: true));
    }

    public void Hide()
    {
        if (!isActive) return;
        isActive = false;
        Run(SharedManager.Instance.FadeImageRoutine(Object, 0, FadeSeconds, zeroHide: false));
    }

    public void SetActiveState(bool state) => Object.Active = state;

    protected override void OnEnable()
    {
        animationObject ??= Animate();
        Show();
    }

    protected override void OnDisable() => isActive = false;

    private AnimationObject? Animate()
    {
        if (AnimationManager.Instance.GetAnimationByKey("LoadingAnimation") is not { } animation) return null;
        if (persistSprites) animation.PersistAllSprites();
        AnimationObject player = AnimationManager.Instance.AddAnimationToObject(Object, animation);
        player.PlayAnimation(loop: true);
        return player;
    }
}
