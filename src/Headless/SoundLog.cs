using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>Keeps the names of the sounds played, for tests to look at. They last as long as they would be heard.</summary>
public sealed class SoundLog : IAudio
{
    public List<string> Played { get; } = [];

    public AudioClip Read(string name, byte[] file) => new Clip(this, name, file);

    /// <summary>A sound file without compression: its header tells the sample rate and the bytes a second.</summary>
    private sealed class Clip(SoundLog log, string name, byte[] file) : AudioClip(name)
    {
        private const int HeaderSize = 44;

        public override bool IsReady => true;
        public override int SampleRate => BitConverter.ToInt32(file, 24);
        public override float Seconds => (file.Length - HeaderSize) / (float)BitConverter.ToInt32(file, 28);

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
