using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>Keeps the names of the sounds played, for tests to look at. They last as long as they would be heard.</summary>
public sealed class SoundLog : IAudio
{
    public List<string> Played { get; } = [];

    public AudioClip Read(string name, Func<byte[]> file) => new Clip(this, name, file);

    /// <summary>A sound file without compression: its header tells the sample rate and the bytes a second.</summary>
    private sealed class Clip(SoundLog log, string name, Func<byte[]> read) : AudioClip(name)
    {
        private const int HeaderSize = 44;

        private readonly Lazy<(int SampleRate, float Seconds)> facts = new(() =>
        {
            byte[] file = read();
            return (BitConverter.ToInt32(file, 24), (file.Length - HeaderSize) / (float)BitConverter.ToInt32(file, 28));
        });

        public override bool IsReady => true;
        public override int SampleRate => facts.Value.SampleRate;
        public override float Seconds => facts.Value.Seconds;

        protected override IVoice Play(float volume, bool loops)
        {
            log.Played.Add(Name);
            return new Silence();
        }
    }

    private sealed class Silence : IVoice
    {
        public float Volume { set { } }
        public void Stop() { }
    }
}
