using System.Collections;

namespace Orvane.Game.Engine.Media;

/// <summary>One tune at a time, with a soft change to the next.</summary>
public sealed partial class SoundManager
{
    private const float transitionTime = 2;
    private readonly Dictionary<string, AudioClip> musicAudioClipDict = [];

    /// <summary>What plays the present tune, and those before it that still fade out.</summary>
    private readonly List<AudioSource> musicSources = [];

    private readonly Dictionary<AudioSource, Tween> musicFades = [];
    private AudioSource? musicSource;
    private float musicShare = 1;
    private Routine? starting;

    /// <summary>The volume is kept for the next start, and heard at once.</summary>
    public float MusicVolume
    {
        get => Stage.Platform.Prefs.GetFloat("MusicVolume", 1);
        set
        {
            Stage.Platform.Prefs.Set("MusicVolume", value);
            if (musicSource != null) FadeMusic(musicSource, value * musicShare, 0);
        }
    }

    /// <summary>
    /// The last request counts, and a tune that plays already goes on. The change takes two seconds unless the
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
        musicSource = null;
        foreach (AudioSource source in musicSources) FadeMusic(source, 0, transitionTime);
    }

    private IEnumerator Change(AudioClip clip, float volMod, float seconds)
    {
        while (!clip.IsReady) yield return null;
        musicShare = volMod;
        musicSource = musicSources.Find(source => source.IsPlaying && source.Clip == clip)
            ?? musicSources.Find(static source => !source.IsPlaying) ?? AddMusicSource();
        if (!musicSource.IsPlaying)
        {
            musicSource.Clip = clip;
            musicSource.Loops = true;
            musicSource.Volume = 0;
            musicSource.Play();
        }
        foreach (AudioSource source in musicSources) FadeMusic(source, source == musicSource ? MusicVolume * volMod : 0, seconds);
    }

    private AudioSource AddMusicSource()
    {
        AudioSource source = Object.Add<AudioSource>();
        musicSources.Add(source);
        return source;
    }

    /// <summary>From whatever its volume is now. Once it is there, only the present tune goes on.</summary>
    private void FadeMusic(AudioSource source, float to, float seconds)
    {
        if (musicFades.Remove(source, out Tween? fade)) fade.Stop();
        if (!source.IsPlaying) return;
        musicFades[source] = source.Fade(to, seconds).Then(() =>
        {
            if (source != musicSource) source.Stop();
        });
    }
}
