using System.Collections;

namespace Orvane.Game.Engine.Media;

/// <summary>Volumes that change over time, as routines for the caller to run.</summary>
public static class SoundController
{
    /// <summary>Takes so many seconds, however loud the source is.</summary>
    public static IEnumerator FadeOut(AudioSource audioSource, float FadeTime, bool stopWhenFaded)
    {
        yield return audioSource.Fade(0, audioSource.Volume > 0 ? FadeTime : 0);
        if (stopWhenFaded) audioSource.Stop();
    }

    /// <summary>Would reach full volume in so many seconds, and ends at the one that is wanted.</summary>
    public static IEnumerator FadeIn(AudioSource audioSource, float FadeTime, float targetVolume)
    {
        float target = Math.Clamp(targetVolume, 0, 1);
        audioSource.Volume = 0;
        if (!audioSource.IsPlaying) audioSource.Play();
        yield return audioSource.Fade(target, FadeTime * target);
    }
}
