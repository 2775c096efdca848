namespace Orvane.Runtime;

/// <summary>The loudspeaker, as far as the runtime needs it.</summary>
public interface IAudio
{
    /// <summary>Of everything that sounds, from 0 to 1.</summary>
    float Volume { set; }

    /// <summary>
    /// Makes a clip of a sound file (QOA, WAV, Ogg Vorbis or MP3). It may become ready later, and the file may be read on a worker.
    /// </summary>
    AudioClip Read(string name, Func<byte[]> file);
}
