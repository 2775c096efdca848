namespace Orvane.Runtime;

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
