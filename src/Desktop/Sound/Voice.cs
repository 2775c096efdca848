using Orvane.Art.Output;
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

/// <summary>Decodes a long sound of the game's own as it plays: the sound library reads such files whole, but not piece by piece.</summary>
internal sealed unsafe class TuneVoice : Voice
{
    private readonly AudioStream stream;
    private readonly byte[] file;
    private readonly SoundFile.Facts facts;
    private readonly bool loops;
    private readonly short[] frame, ahead;

    /// <summary>The frame to be decoded next, and what is left of the last one, in samples of all channels.</summary>
    private int next, left, length;

    /// <summary>How often silence was handed on behind the end: the device still plays what came before.</summary>
    private int silences;

    public TuneVoice(byte[] file, float volume, bool loops)
    {
        this.file = file;
        this.loops = loops;
        facts = SoundFile.ReadFacts(file);
        frame = new short[SoundFile.FrameLength * facts.Channels];
        ahead = new short[Speaker.ReadAhead * facts.Channels];
        stream = Raylib.LoadAudioStream((uint)facts.Rate, 8 * sizeof(short), (uint)facts.Channels);
        Volume = volume;
        Raylib.PlayAudioStream(stream);
        HandOn();
    }

    public override float Volume { set => Raylib.SetAudioStreamVolume(stream, value); }
    public override float Pan { set => Raylib.SetAudioStreamPan(stream, ShareOfLeft(value)); }

    protected override bool IsHeard
    {
        get
        {
            HandOn();
            return silences < 2;
        }
    }

    public override void Dispose() => Raylib.UnloadAudioStream(stream);

    private void HandOn()
    {
        while (Raylib.IsAudioStreamProcessed(stream))
        {
            Fill();
            fixed (short* samples = ahead) Raylib.UpdateAudioStream(stream, samples, Speaker.ReadAhead);
        }
    }

    private void Fill()
    {
        Span<short> rest = ahead;
        while (!rest.IsEmpty)
        {
            if (left == 0 && next == facts.Frames && loops) next = 0;
            if (left == 0 && next == facts.Frames)
            {
                if (rest.Length == ahead.Length) silences++;
                rest.Clear();
                return;
            }
            if (left == 0) left = length = SoundFile.ReadFrame(file, next++, frame) * facts.Channels;
            int taken = Math.Min(left, rest.Length);
            frame.AsSpan(length - left, taken).CopyTo(rest);
            left -= taken;
            rest = rest[taken..];
        }
    }
}
