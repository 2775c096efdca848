using Orvane.Art.Sounds;
using Orvane.Headless;
using Raylib_cs;

namespace Orvane.Desktop.Tools;

/// <summary>Some time of a game's sound, mixed as the sound device mixes it.</summary>
internal sealed unsafe class Recording(double from, double to)
{
    public const int Rate = 22050;

    private static readonly Dictionary<string, float[][]> files = [];

    private readonly float[][] sides = [new float[(int)((to - from) * Rate)], new float[(int)((to - from) * Rate)]];

    static Recording() => Raylib.SetTraceLogLevel(TraceLogLevel.Error);

    public double Loudness => Hearing.Whole(Rate, sides);
    public float Peak => sides.Max(static side => side.Max(Math.Abs));

    /// <summary>The share of all tenths of a second in which tops are cut off.</summary>
    public double Distorted => sides[0].Zip(sides[1], static (left, right) => Math.Max(Math.Abs(left), Math.Abs(right)))
        .Chunk(Rate / 10).Average(static moment => moment.Max() > 1 ? 1.0 : 0);

    public void Add(SoundLog.Playing playing)
    {
        if (!files.TryGetValue(playing.Name, out float[][]? samples)) files[playing.Name] = samples = Decode(playing.ReadFile());
        int length = samples[0].Length;
        int start = PlaceOf(playing.Course[0].At);
        int end = playing.Loops ? sides[0].Length : Math.Min(sides[0].Length, start + length);
        for (int part = 0; part < playing.Course.Count; part++)
        {
            (double at, float volume, float pan) = playing.Course[part];
            int until = part + 1 < playing.Course.Count ? Math.Min(end, PlaceOf(playing.Course[part + 1].At)) : end;
            for (int side = 0; side < sides.Length; side++)
            {
                float share = (1 + (side == 0 ? -pan : pan)) / 2;
                // The device's own curve, which keeps a sound as loud while it wanders.
                float gain = volume * share * (3 - share * share) / 2;
                float[] source = samples[side % samples.Length];
                for (int i = Math.Max(0, PlaceOf(at)); i < until; i++) sides[side][i] += source[(i - start) % length] * gain;
            }
        }
    }

    public Recording With(Recording other)
    {
        Recording sum = new(from, to);
        for (int side = 0; side < sides.Length; side++)
            for (int i = 0; i < sides[side].Length; i++) sum.sides[side][i] = sides[side][i] + other.sides[side][i];
        return sum;
    }

    public void Save(string file)
    {
        short[] samples = [.. sides[0].Zip(sides[1]).SelectMany(static pair => new[] { Cut(pair.First), Cut(pair.Second) })];
        fixed (short* data = samples)
        {
            Wave wave = new() { SampleCount = (uint)sides[0].Length, SampleRate = Rate, SampleSize = 16, Channels = 2, Data = data };
            if (!Raylib.ExportWave(wave, file)) throw new LaunchException($"The sound could not be written to {file}.");
        }

        static short Cut(float sample) => (short)(Math.Clamp(sample, -1, 1) * short.MaxValue);
    }

    private int PlaceOf(double time) => (int)((time - from) * Rate);

    public static float[][] Decode(byte[] file)
    {
        Wave wave = Raylib.LoadWaveFromMemory(".qoa", file);
        Raylib.WaveFormat(ref wave, Rate, 32, (int)wave.Channels);
        float[][] channels = [.. Enumerable.Range(0, (int)wave.Channels).Select(_ => new float[wave.SampleCount])];
        ReadOnlySpan<float> data = new(wave.Data, (int)(wave.SampleCount * wave.Channels));
        for (int i = 0; i < data.Length; i++) channels[i % channels.Length][i / channels.Length] = data[i];
        Raylib.UnloadWave(wave);
        return channels;
    }
}
