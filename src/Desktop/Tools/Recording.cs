using Orvane.Art.Output;
using Orvane.Art.Sounds;
using Orvane.Headless;

namespace Orvane.Desktop.Tools;

/// <summary>Some time of a game's sound, mixed as the sound device mixes it.</summary>
internal sealed class Recording(double from, double to)
{
    public const int Rate = 22050;

    private static readonly Dictionary<string, float[][]> files = [];

    private readonly float[][] sides = [new float[(int)((to - from) * Rate)], new float[(int)((to - from) * Rate)]];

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
                float gain = volume * Voice.ShareOf(side, pan);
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

    public void Save(string path)
    {
        try
        {
            using BinaryWriter file = new(File.Create(path));
            Write(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new LaunchException($"The sound could not be written to {path}.");
        }
    }

    private void Write(BinaryWriter file)
    {
        const int SampleSize = sizeof(short), FrameSize = 2 * SampleSize, HeaderSize = 36;
        int size = sides[0].Length * FrameSize;
        file.Write("RIFF"u8);
        file.Write(HeaderSize + size);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        // Plain samples on two channels.
        file.Write((short)1);
        file.Write((short)2);
        file.Write(Rate);
        file.Write(Rate * FrameSize);
        file.Write((short)FrameSize);
        file.Write((short)(SampleSize * 8));
        file.Write("data"u8);
        file.Write(size);
        for (int i = 0; i < sides[0].Length; i++)
            foreach (float[] side in sides) file.Write((short)(Math.Clamp(side[i], -1, 1) * short.MaxValue));
    }

    private int PlaceOf(double time) => (int)((time - from) * Rate);

    public static float[][] Decode(byte[] file)
    {
        SoundFile.Facts facts = SoundFile.ReadFacts(file);
        float[][] channels = [.. Enumerable.Range(0, facts.Channels).Select(_ => new float[facts.Length])];
        short[] frame = new short[SoundFile.FrameLength * facts.Channels];
        for (int start = 0, number = 0; start < facts.Length; start += SoundFile.FrameLength)
        {
            int count = SoundFile.ReadFrame(file, number++, frame) * facts.Channels;
            for (int i = 0; i < count; i++) channels[i % facts.Channels][start + i / facts.Channels] = frame[i] / 32768f;
        }
        return channels;
    }
}
