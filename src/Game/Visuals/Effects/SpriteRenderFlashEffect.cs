/*
 * Runs one flashing routine at a time, since Flash stops the last one before it starts the next.
 * The slow kind fades to and fro until it is stopped, and the fast kind switches the opacity and
 * then destroys the object.
 */
using System.Collections;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Effects;

/// <summary>Lets a picture flash.</summary>
public sealed class SpriteRenderFlashEffect : Component
{
    private const float Faint = 0.5f, FadeSeconds = 0.4f, SlowSeconds = 0.5f, FastSeconds = 0.025f;

    private Routine? flashing;

    public void StartSlowFlashAnimation() => Flash(FlashSlowly());

    /// <summary>The object is gone after the flashes.</summary>
    public void FlashAndFade(int flashes) => Flash(FlashAway(flashes));

    /// <summary>A fade that has begun goes on to its end.</summary>
    public void StopFlashAnimations() => flashing?.Stop();

    private void Flash(IEnumerator steps)
    {
        StopFlashAnimations();
        flashing = Run(steps);
    }

    private IEnumerator FlashSlowly()
    {
        for (float alpha = Faint; ; alpha = alpha == 1 ? Faint : 1)
        {
            SharedManager.Instance.DoFadeImage(Object, alpha, FadeSeconds);
            // The wait of 0.5 seconds outlasts the fade of 0.4, so a fade is over before the next
            // begins.
            yield return Yielders.Get(SlowSeconds);
        }
    }

    private IEnumerator FlashAway(int flashes)
    {
        for (int i = 0; i < flashes; i++)
        {
            // Counts changes, not pairs: 4 gives 0.5, 1, 0.5, 1. The picture's own tint gives way
            // to white.
            SpriteRendererOverride.SetColor(Object, 1, 1, 1, i % 2 == 0 ? Faint : 1);
            yield return Yielders.Get(FastSeconds);
        }
        Object.Destroy();
    }
}
