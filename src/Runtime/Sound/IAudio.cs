namespace Orvane.Runtime;

/// <summary>The loudspeaker, as far as the runtime needs it.</summary>
public interface IAudio
{
    /// <summary>Makes a clip of a sound file (WAV, Ogg Vorbis or MP3). It may become ready later.</summary>
    AudioClip Read(string name, byte[] file);
}

/// <summary>A sound that can be played by any number of sources at once.</summary>
public abstract class AudioClip(string name)
{
    public string Name => name;

    /// <summary>A source waits for its clip. One that could not be read is ready too, and lasts no time.</summary>
    public abstract bool IsReady { get; }
    public abstract float Seconds { get; }
    public abstract int SampleRate { get; }

    /// <summary>Starts one more playing of this clip.</summary>
    protected internal abstract IVoice Play(float volume, bool loops);
}

/// <summary>One playing of a clip; it may end by itself.</summary>
public interface IVoice
{
    float Volume { set; }

    /// <summary>From -1, on the left, to 1, on the right.</summary>
    float Pan { set { } }

    void Stop();
}
