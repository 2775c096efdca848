using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>A sound file. A short one is kept decoded, for all who play it; a long one is decoded while it plays.</summary>
internal sealed class SpeakerClip : AudioClip
{
    private const float LongestKept = 10;
    private readonly Speaker speaker;
    private readonly Func<byte[]> read;
    private readonly Action<string> warn;
    private readonly Task reading;
    private int sampleRate;
    private float seconds;
    private Samples? kept;

    public SpeakerClip(Speaker speaker, string name, Func<byte[]> read, Action<string> warn) : base(name)
    {
        (this.speaker, this.read, this.warn) = (speaker, read, warn);
        reading = Task.Run(() =>
        {
            if (Open() is not { } samples) return;
            if (speaker.IsOpen && samples.Seconds <= LongestKept) kept = samples.Keep();
            (sampleRate, seconds) = (samples.Rate, samples.Seconds);
        });
    }

    public override bool IsReady => reading.IsCompleted;
    public override float Seconds => seconds;
    public override int SampleRate => sampleRate;

    protected override IVoice Play(float volume, bool loops) =>
        speaker.IsOpen && seconds > 0 && (kept ?? Open()) is { } samples ? speaker.Play(samples, volume, loops) : new Silence(speaker);

    private Samples? Open()
    {
        try
        {
            return Samples.In(read());
        }
        catch (Exception fault) when (fault is IOException || Samples.IsDamage(fault))
        {
            warn($"The sound '{Name}' cannot be read. {fault.Message}");
            return null;
        }
    }

    private sealed class Silence(Speaker speaker) : IVoice
    {
        private readonly bool wasOpen = speaker.IsOpen;

        public bool IsLost => speaker.IsOpen != wasOpen;
        public float Volume { set { } }
        public void Stop() { }
    }
}
