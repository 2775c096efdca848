using System.Text;
using Orvane.Art.Output;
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
    private readonly Func<byte[]> read;
    private readonly Task reading;
    private string kind = "";
    private Sound sound;
    private float seconds;
    private int sampleRate;

    public SpeakerClip(Speaker speaker, string name, Func<byte[]> read, Action<string> warn) : base(name)
    {
        this.speaker = speaker;
        this.read = read;
        reading = Task.Run(() =>
        {
            try
            {
                if (!Decode(read())) warn($"The sound '{name}' cannot be read.");
            }
            catch (IOException fault)
            {
                warn($"The sound '{name}' cannot be read. {fault.Message}");
            }
        });
    }

    public override bool IsReady => reading.IsCompleted;
    public override float Seconds => seconds;
    public override int SampleRate => sampleRate;

    protected override IVoice Play(float volume, bool loops)
    {
        if (!speaker.IsOpen || seconds == 0) return new Silence();
        if (!loops && seconds <= LongestKept) return speaker.Add(new SoundVoice(sound, volume));
        byte[] source = read();
        return speaker.Add(SoundFile.IsOne(source) ? new TuneVoice(source, volume, loops) : OpenStream(source, volume, loops));
    }

    private bool Decode(byte[] source)
    {
        if (SoundFile.IsOne(source) && SoundFile.ReadFacts(source) is var facts && facts.Length > LongestKept * facts.Rate)
        {
            (sampleRate, seconds) = (facts.Rate, facts.Length / (float)facts.Rate);
            return true;
        }
        kind = KindOf(source);
        Wave wave = Raylib.LoadWaveFromMemory(kind, source);
        if (!Raylib.IsWaveValid(wave)) return false;
        sampleRate = (int)wave.SampleRate;
        seconds = wave.SampleCount / (float)wave.SampleRate;
        if (speaker.IsOpen && seconds <= LongestKept) sound = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
        return true;
    }

    private StreamVoice OpenStream(byte[] source, float volume, bool loops)
    {
        // The stream reads from it for as long as it plays.
        byte[] file = GC.AllocateUninitializedArray<byte>(source.Length, pinned: true);
        source.CopyTo(file, 0);
        fixed (byte* name = Encoding.ASCII.GetBytes(kind + '\0'), data = file)
            return new(Raylib.LoadMusicStreamFromMemory((sbyte*)name, data, file.Length), file, volume, loops);
    }

    /// <summary>Goes by the first bytes, since some files are of another kind than their names say.</summary>
    private static string KindOf(ReadOnlySpan<byte> file) =>
        SoundFile.IsOne(file) ? ".qoa" : file.StartsWith("RIFF"u8) ? ".wav" : file.StartsWith("OggS"u8) ? ".ogg" : ".mp3";

    private sealed class Silence : IVoice
    {
        public float Volume { set { } }
        public void Stop() { }
    }
}
