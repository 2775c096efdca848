using System.Buffers.Binary;
using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>Keeps what sounds, for tests to look at. It lasts as long as it would be heard.</summary>
/// <param name="now">The time that is written down, in seconds.</param>
public sealed class SoundLog(Func<double>? now = null) : IAudio
{
    /// <summary>In the order in which they began.</summary>
    public List<Playing> Playings { get; } = [];

    public IEnumerable<string> Played => Playings.Select(static playing => playing.Name);

    public float Volume { get; set; } = 1;
    private double Now => now?.Invoke() ?? 0;

    public AudioClip Read(string name, Func<byte[]> file) => new Clip(this, name, file);

    /// <summary>One playing of a sound: from when on it was how loud, and on which side. At the end, it is silent.</summary>
    public sealed class Playing(SoundLog log, string name, Func<byte[]> read, bool loops) : IVoice
    {
        private readonly List<(double At, float Volume, float Pan)> course = [];
        private float volume, pan;

        public string Name => name;
        public bool Loops => loops;
        public IReadOnlyList<(double At, float Volume, float Pan)> Course => course;
        public float Volume { set => Note(value, pan); }
        public float Pan { set => Note(volume, value); }
        public byte[] ReadFile() => read();
        public void Stop() => Note(0, pan);

        private void Note(float newVolume, float newPan)
        {
            if (course.Count > 0 && newVolume == volume && newPan == pan) return;
            (volume, pan) = (newVolume, newPan);
            course.Add((log.Now, volume, pan));
        }
    }

    /// <summary>A sound file's header tells how many samples it has, and how many make a second.</summary>
    private sealed class Clip(SoundLog log, string name, Func<byte[]> read) : AudioClip(name)
    {
        private readonly Lazy<(int Samples, int SampleRate)> facts = new(() =>
        {
            byte[] file = read();
            return (BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(4)), BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(8)) & 0xffffff);
        });

        public override bool IsReady => true;
        public override int SampleRate => facts.Value.SampleRate;
        public override float Seconds => facts.Value.Samples / (float)SampleRate;

        protected override IVoice Play(float volume, bool loops)
        {
            Playing playing = new(log, Name, read, loops) { Volume = volume };
            log.Playings.Add(playing);
            return playing;
        }
    }
}
