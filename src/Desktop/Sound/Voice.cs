using Orvane.Runtime;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>One playing of a clip on the sound device.</summary>
internal abstract class Voice : IVoice, IDisposable
{
    private bool isStopped;

    public abstract float Volume { set; }
    public abstract float Pan { set; }
    protected abstract bool IsHeard { get; }

    public bool GoesOn() => !isStopped && IsHeard;

    /// <summary>Falls silent at once; the next frame frees it.</summary>
    public void Stop()
    {
        isStopped = true;
        Volume = 0;
    }

    public abstract void Dispose();

    /// <summary>The sound library counts from 0, on the right, to 1, on the left.</summary>
    protected static float ShareOfLeft(float pan) => (1 - pan) / 2;
}

/// <summary>Plays samples that it shares with others.</summary>
internal sealed class SoundVoice : Voice
{
    private readonly Sound sound;

    public SoundVoice(Sound source, float volume)
    {
        sound = Raylib.LoadSoundAlias(source);
        Volume = volume;
        Raylib.PlaySound(sound);
    }

    public override float Volume { set => Raylib.SetSoundVolume(sound, value); }
    public override float Pan { set => Raylib.SetSoundPan(sound, ShareOfLeft(value)); }
    protected override bool IsHeard => Raylib.IsSoundPlaying(sound);
    public override void Dispose() => Raylib.UnloadSoundAlias(sound);
}

/// <summary>Decodes as it plays, from a file that stays in memory until then.</summary>
internal sealed class StreamVoice : Voice
{
    private readonly Music music;
    private readonly byte[] file;

    public StreamVoice(Music music, byte[] file, float volume, bool loops)
    {
        music.Looping = loops;
        this.music = music;
        this.file = file;
        Volume = volume;
        Raylib.PlayMusicStream(music);
        Raylib.UpdateMusicStream(music);
    }

    public override float Volume { set => Raylib.SetMusicVolume(music, value); }
    public override float Pan { set => Raylib.SetMusicPan(music, ShareOfLeft(value)); }

    protected override bool IsHeard
    {
        get
        {
            Raylib.UpdateMusicStream(music);
            return Raylib.IsMusicStreamPlaying(music);
        }
    }

    public override void Dispose()
    {
        Raylib.UnloadMusicStream(music);
        GC.KeepAlive(file);
    }
}
