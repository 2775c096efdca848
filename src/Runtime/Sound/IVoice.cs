namespace Orvane.Runtime;

/// <summary>One playing of a clip; it may end by itself.</summary>
public interface IVoice
{
    float Volume { set; }

    /// <summary>From -1, on the left, to 1, on the right.</summary>
    float Pan { set { } }

    /// <summary>The loudspeaker has become another one before the end.</summary>
    bool IsLost => false;

    void Stop();
}
