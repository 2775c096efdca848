using System.Text;
using Orvane.Runtime;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>
/// A sound file. Short ones are kept decoded, and every playing shares the samples; what is long, or repeats without a
/// seam, is decoded while it plays.
/// </summary>
internal sealed unsafe class SpeakerClip : AudioClip
{
    private const float LongestKept = 10;
    private readonly Speaker speaker;
    private readonly string kind;
    private readonly byte[] file;
    private readonly Task reading;
    private Sound sound;
    private float seconds;
    private int sampleRate;

    public SpeakerClip(Speaker speaker, string name, byte[] file, Action<string> warn) : base(name)
    {
        this.speaker = speaker;
        // Streams read from it for as long as they play.
        this.file = GC.AllocateUninitializedArray<byte>(file.Length, pinned: true);
        file.CopyTo(this.file, 0);
        kind = KindOf(file);
        reading = Task.Run(() =>
        {
            if (!Decode()) warn($"The sound '{name}' cannot be read.");
        });
    }

    public override bool IsReady => reading.IsCompleted;
    public override float Seconds => seconds;
    public override int SampleRate => sampleRate;

    protected override IVoice Play(float volume, bool loops)
    {
        if (!speaker.IsOpen || seconds == 0) return new Silence();
        return speaker.Add(loops || seconds > LongestKept ? new StreamVoice(OpenStream(), volume, loops) : new SoundVoice(sound, volume));
    }

    private bool Decode()
    {
        Wave wave = Raylib.LoadWaveFromMemory(kind, file);
        if (!Raylib.IsWaveValid(wave)) return false;
        sampleRate = (int)wave.SampleRate;
        seconds = wave.SampleCount / (float)wave.SampleRate;
        if (speaker.IsOpen && seconds <= LongestKept) sound = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
        return true;
    }

    private Music OpenStream()
    {
        fixed (byte* name = Encoding.ASCII.GetBytes(kind + '\0'), data = file)
            return Raylib.LoadMusicStreamFromMemory((sbyte*)name, data, file.Length);
    }

    /// <summary>By its first bytes: names promise other kinds than the files are.</summary>
    private static string KindOf(ReadOnlySpan<byte> file) =>
        file.StartsWith("RIFF"u8) ? ".wav" : file.StartsWith("OggS"u8) ? ".ogg" : ".mp3";

    private sealed class Silence : IVoice
    {
        public float Volume { set { } }
        public void Stop() { }
    }
}
