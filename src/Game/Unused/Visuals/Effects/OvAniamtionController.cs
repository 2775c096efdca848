namespace Orvane.Game.Visuals.Effects;

/// <summary>Plays an animation on its object's picture whenever it appears, by id, by key, or the one it was given.</summary>
public sealed class OvAniamtionController : FramePlayer
{
    public int animationId;
    public string animationKey = "";
    public bool repeatForever;
    public bool destoryAfterPlay;

    /// <summary>The pictures stay in memory when the scene changes.</summary>
    public bool shouldPersistSprite;

    protected override void OnEnable()
    {
        if (animationId >= 1) anim = AnimationManager.Instance.GetAnimationByID(animationId);
        else if (animationKey.Length > 0) anim = AnimationManager.Instance.GetAnimationByKey(animationKey);
        if (anim == null) return;
        if (shouldPersistSprite) anim.PersistAllSprites();
        Begin(repeatForever, destoryAfterPlay, null);
    }

    protected override void Show(Sprite? frame)
    {
        Object.Get<Image>()?.Sprite = frame;
    }

    protected override void GiveBack() => Object.Destroy();
}
