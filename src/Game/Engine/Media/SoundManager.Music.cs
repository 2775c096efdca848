using System.Collections;

namespace Orvane.Game.Engine.Media;

/// <summary>One track at a time, with a soft change to the next.</summary>
public sealed partial class SoundManager
{
    private const float transitionTime = 2;
    private readonly Dictionary<string, AudioClip> musicAudioClipDict = [];
    private AudioSource musicSource = null!, newSource = null!;
    private Tween? fadeOut, fadeIn;
    private Routine? starting;

    /// <summary>
    /// The last request counts. The change takes two seconds unless the
    /// caller wants another time for a track that was played before.
    /// </summary>
    public void PlayMusic(string fileKey, float volMod = 1, float transitionOverride = 0)
    {
        if (IsMute || fileKey.EndsWith(Unplayable, StringComparison.Ordinal)) return;
        float seconds = transitionOverride > 0 && musicAudioClipDict.ContainsKey(fileKey) ? transitionOverride : transitionTime;
        if (GetClip(musicAudioClipDict, fileKey) is not { } clip) return;
        starting?.Stop();
        starting = Run(Change(clip, volMod, seconds));
    }

    public void PreloadMusic(string fileKey)
    {
        if (!IsMute) GetClip(musicAudioClipDict, fileKey);
    }

    public void StopMusic()
    {
        starting?.Stop();
        fadeOut?.Stop();
        fadeIn?.Stop();
        fadeOut = FadeOut(musicSource, transitionTime);
        fadeIn = FadeOut(newSource, transitionTime);
    }

    public void StopMusicSource(AudioSource source) => source.Stop();

    public void ResetMusicSources()
    {
        musicSource.Enabled = newSource.Enabled = false;
        musicSource.Enabled = newSource.Enabled = true;
    }

    /// <summary>The volume is kept for the next start, and heard at once.</summary>
    public float MusicVolume
    {
        get => Stage.Platform.Prefs.GetFloat("MusicVolume", 1);
        set
        {
            Stage.Platform.Prefs.Set("MusicVolume", value);
            SetCurrentMusicSourceVolume(value);
        }
    }

    public void SetCurrentMusicSourceVolume(float volume) => musicSource.Volume = volume;

    public void SetNewMusicSourceVolume(float volume) => newSource.Volume = volume;

    /// <summary>The track that came in last is the current one.</summary>
    public void SetCurrentMusicSource()
    {
        musicSource.Stop();
        (musicSource, newSource) = (newSource, musicSource);
    }

    private IEnumerator Change(AudioClip clip, float volMod, float seconds)
    {
        fadeIn?.Stop();
        newSource.Stop();
        while (!clip.IsReady) yield return null;
        fadeOut?.Stop();
        newSource.Clip = clip;
        newSource.Loops = true;
        newSource.Volume = 0;
        newSource.Play();
        fadeOut = FadeOut(musicSource, seconds);
        fadeIn = newSource.Fade(MusicVolume * volMod, seconds).Then(() =>
        {
            SetCurrentMusicSource();
            // The player may have chosen another volume meanwhile.
            SetCurrentMusicSourceVolume(MusicVolume * volMod);
        });
    }

    /// <summary>A fade belongs to the source it began on, whatever that is called by then.</summary>
    private static Tween? FadeOut(AudioSource source, float seconds) => source.IsPlaying ? source.Fade(0, seconds).Then(source.Stop) : null;
}
