using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Effects;

/// <summary>Plays an animation on a picture of a menu that can be faded in and out.</summary>
public sealed class AnimationObjectSetter : Component
{
    private const float FadeSeconds = 0.5f;

    public string animationKey = "";

    /// <summary>The pictures stay in memory when the scene changes.</summary>
    public bool shouldPersistTextureData;

    public AnimationObject? animationObject { get; private set; }

    /// <summary>Shown, or on the way to it.</summary>
    public bool isActive { get; private set; }

    public void Show()
    {
        if (isActive) return;
        isActive = true;
        SharedManager.Instance.DoFadeImage(Object, 1, FadeSeconds, zeroAlpha: true);
    }

    /// <summary>The object stays active, only its picture goes.</summary>
    public void Hide()
    {
        if (!isActive) return;
        isActive = false;
        SpriteRendererOverride.SetColor(Object, Color.White);
        SharedManager.Instance.DoFadeImage(Object, 0, FadeSeconds, zeroHide: false);
    }

    public void SetActiveState(bool state)
    {
        if (Object.Exists()) Object.Active = state;
    }

    protected override void OnEnable() => Show();

    protected override void Start()
    {
        OvAnimation animation = AnimationManager.Instance.GetAnimationByKey(animationKey);
        if (shouldPersistTextureData) animation.PersistAllSprites();
        animationObject = AnimationManager.Instance.AddAnimationToObject(Object, animation);
        animationObject.PlayAnimation(loop: true);
    }
}
