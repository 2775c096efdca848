using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Home.Crew.Merging;

/// <summary>Unveils a step that a crew member has reached by merging: its lock glows, shakes and opens, and the badge lights up.</summary>
public sealed class CrewMergeAnimationController : Component
{
    private const float Pause = 0.5f, Swollen = 1.2f, Light = 0.4f;

    /// <summary>The length of each movement in seconds.</summary>
    public float duration = 0.5f;

    /// <summary>How much of the panel the light covers at first and at last.</summary>
    public Vector2 unvielEffectRange = new(0, 1);

    /// <summary>The outlines that pulse.</summary>
    public Image[] outlines = [];

    /// <summary>A light that sweeps over the panel and goes.</summary>
    public Image bgUnveilEffect = null!;

    public Image lockIcon = null!, badgeIcon = null!;

    /// <summary>May be called before the panel has appeared. The animation ends with the panel.</summary>
    public void Play()
    {
        lockIcon.Object.Active = true;
        lockIcon.Object.Alpha = 1;
        Object.After(Pause, LockIconEffect);
        Object.After(Pause + duration, Reveal);
    }

    private void LockIconEffect()
    {
        Vector2 place = lockIcon.Box.Offset;
        Glow(lockIcon);
        Stage.Tweens.Change(lockIcon.Object, 2 * duration, share => lockIcon.Box.Scale = new(1 + ((Swollen - 1) * ThereAndBack(share))));
        Stage.Tweens.Change(lockIcon.Object, 1, _ => lockIcon.Box.Offset = place + new Vector2(Shaken(), Shaken()))
            .Then(() => lockIcon.Box.Offset = place);

        static float Shaken() => Random.Shared.NextSingle() * 2 - 1;
    }

    private void Reveal()
    {
        lockIcon.SetPicture(SpriteManager.GetSpriteByKey("FavouriteLock_OFF"));
        lockIcon.Object.Fade(0, duration).Then(() => lockIcon.Object.Active = false);
        OutlineEffect();
        UnveilEffect();
        Glow(badgeIcon);
    }

    private void OutlineEffect()
    {
        foreach (Image outline in outlines)
            Stage.Tweens.Change(outline.Object, 2 * duration, share => outline.Object.Alpha = ThereAndBack(share));
    }

    private void UnveilEffect()
    {
        bgUnveilEffect.Object.Active = true;
        bgUnveilEffect.Object.Alpha = Light;
        Stage.Tweens.Change(bgUnveilEffect.Object, duration,
            share => bgUnveilEffect.FillAmount = float.Lerp(unvielEffectRange.X, unvielEffectRange.Y, share))
            .Then(() => bgUnveilEffect.Object.Fade(0, Pause).Then(() => bgUnveilEffect.Object.Active = false));
    }

    private void Glow(Image picture) =>
        Stage.Tweens.Change(picture.Object, 2 * duration, share => picture.Values.Set(ShaderController.SineGlowFade, ThereAndBack(share)));

    private static float ThereAndBack(float share) => 1 - Math.Abs((2 * share) - 1);
}
