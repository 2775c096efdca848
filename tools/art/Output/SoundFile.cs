using System.Buffers.Binary;

namespace Orvane.Art.Output;

/// <summary>
/// Writes and reads sounds in the "quite OK audio" format: a fifth of the plain samples, and simple enough to be done here. Each sample
/// is foretold from the four before it, and of what is left three bits are kept. A file is a row of frames that are read by themselves.
/// </summary>
internal static class SoundFile
{
    /// <summary>In samples of each channel.</summary>
    public const int FrameLength = 256 * SliceLength;

    private const int SliceLength = 20, HeaderSize = 8;

    /// <summary>Rest and what is kept of it, for each of the 16 scales of a slice.</summary>
    private static readonly int[][] levels = [.. Enumerable.Range(1, 16).Select(static scale => (int)Math.Round(Math.Pow(scale, 2.75)))
        .Select(static scale => new[] { 0.75, 2.5, 4.5, 7 }.SelectMany(step =>
        {
            int level = (int)Math.Round(scale * step, MidpointRounding.AwayFromZero);
            return new[] { level, -level };
        }).ToArray())];

    /// <param name="channels">Equally long; one is heard from everywhere, two are left and right.</param>
    public static void Write(string path, int rate, float[][] channels)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = new BinaryWriter(File.Create(path));
        int length = channels[0].Length;
        file.Write("qoaf"u8);
        file.Write(BinaryPrimitives.ReverseEndianness(length));
        Forecast[] forecasts = [.. channels.Select(static _ => new Forecast())];
        for (int start = 0; start < length; start += FrameLength)
        {
            int count = Math.Min(FrameLength, length - start);
            int size = Forecast.Size + (count + SliceLength - 1) / SliceLength * sizeof(ulong);
            file.Write(BinaryPrimitives.ReverseEndianness(channels.Length << 24 | rate));
            file.Write(BinaryPrimitives.ReverseEndianness((ushort)count));
            file.Write(BinaryPrimitives.ReverseEndianness((ushort)(HeaderSize + channels.Length * size)));
            foreach (Forecast forecast in forecasts) forecast.Write(file);
            for (int at = start; at < start + count; at += SliceLength)
                for (int i = 0; i < channels.Length; i++)
                    file.Write(BinaryPrimitives.ReverseEndianness(
                        Pack(channels[i].AsSpan(at, Math.Min(SliceLength, start + count - at)), ref forecasts[i])));
        }
    }

    /// <param name="Length">In samples of each channel.</param>
    public readonly record struct Facts(int Length, int Channels, int Rate)
    {
        public int Frames => (Length + FrameLength - 1) / FrameLength;
    }

    public static bool IsOne(ReadOnlySpan<byte> file) => file.StartsWith("qoaf"u8);

    public static Facts ReadFacts(ReadOnlySpan<byte> file)
    {
        int kind = BinaryPrimitives.ReadInt32BigEndian(file[HeaderSize..]);
        return new(BinaryPrimitives.ReadInt32BigEndian(file[4..]), kind >> 24, kind & 0xffffff);
    }

    /// <summary>Decodes a frame, with the channels side by side, and tells how many samples each of them has.</summary>
    public static int ReadFrame(ReadOnlySpan<byte> file, int number, Span<short> samples)
    {
        Facts facts = ReadFacts(file);
        int frameSize = HeaderSize + facts.Channels * (Forecast.Size + FrameLength / SliceLength * sizeof(ulong));
        ReadOnlySpan<byte> frame = file[(HeaderSize + number * frameSize)..];
        int length = BinaryPrimitives.ReadUInt16BigEndian(frame[4..]);
        frame = frame[HeaderSize..];
        Span<Forecast> forecasts = stackalloc Forecast[facts.Channels];
        foreach (ref Forecast forecast in forecasts)
        {
            forecast = Forecast.Read(frame);
            frame = frame[Forecast.Size..];
        }
        for (int start = 0; start < length; start += SliceLength)
            for (int channel = 0; channel < forecasts.Length; channel++, frame = frame[sizeof(ulong)..])
            {
                ulong slice = BinaryPrimitives.ReadUInt64BigEndian(frame);
                int[] scale = levels[slice >> 60];
                for (int at = start; at < Math.Min(length, start + SliceLength); at++)
                {
                    slice <<= 3;
                    int rest = scale[slice >> 60 & 7];
                    int heard = Math.Clamp(forecasts[channel].Next() + rest, short.MinValue, short.MaxValue);
                    forecasts[channel].Learn(heard, rest);
                    samples[at * forecasts.Length + channel] = (short)heard;
                }
            }
        return length;
    }

    /// <summary>Tries every scale, first that of the slice before, and keeps the one that comes closest.</summary>
    private static ulong Pack(ReadOnlySpan<float> samples, ref Forecast forecast)
    {
        long least = long.MaxValue;
        ulong best = 0;
        Forecast after = forecast;
        for (int i = 0; i < levels.Length; i++)
        {
            int scale = (forecast.Scale + i) % levels.Length;
            Forecast trial = forecast with { Scale = scale };
            ulong slice = (ulong)scale;
            long fault = 0;
            foreach (float sample in samples)
            {
                int wanted = (int)(Math.Clamp(sample, -1, 1) * short.MaxValue);
                int expected = trial.Next();
                int kept = Closest(levels[scale], wanted - expected);
                int heard = Math.Clamp(expected + levels[scale][kept], short.MinValue, short.MaxValue);
                fault += (long)(wanted - heard) * (wanted - heard) + trial.Strain;
                if (fault >= least) break;
                trial.Learn(heard, levels[scale][kept]);
                slice = slice << 3 | (uint)kept;
            }
            if (fault >= least) continue;
            (least, best, after) = (fault, slice, trial);
        }
        forecast = after;
        return best << (SliceLength - samples.Length) * 3;
    }

    /// <summary>Even places hold the levels above zero, odd ones those below.</summary>
    private static int Closest(int[] levels, int rest)
    {
        int size = Math.Abs(rest);
        int step = size * 2 < levels[0] + levels[2] ? 0 : size * 2 < levels[2] + levels[4] ? 2 : size * 2 < levels[4] + levels[6] ? 4 : 6;
        return rest < 0 ? step + 1 : step;
    }

    /// <summary>Weighs the last four samples, and learns from each by how much it was wrong.</summary>
    private struct Forecast()
    {
        public const int Size = 8 * sizeof(short);

        public int Scale { get; init; }

        private int a, b, c, d;
        private int weightA, weightB, weightC = -(1 << 13), weightD = 1 << 14;

        /// <summary>Grows when weights become so large that the forecast could run away.</summary>
        public readonly long Strain
        {
            get
            {
                long size = (long)weightA * weightA + (long)weightB * weightB + (long)weightC * weightC + (long)weightD * weightD;
                long excess = (size >> 18) - 0x8ff;
                return excess > 0 ? excess * excess : 0;
            }
        }

        public readonly int Next() => (a * weightA + b * weightB + c * weightC + d * weightD) >> 13;

        public void Learn(int sample, int rest)
        {
            int step = rest >> 4;
            weightA += a < 0 ? -step : step;
            weightB += b < 0 ? -step : step;
            weightC += c < 0 ? -step : step;
            weightD += d < 0 ? -step : step;
            (a, b, c, d) = (b, c, d, sample);
        }

        public static Forecast Read(ReadOnlySpan<byte> file)
        {
            return new()
            {
                a = Value(file, 0), b = Value(file, 1), c = Value(file, 2), d = Value(file, 3),
                weightA = Value(file, 4), weightB = Value(file, 5), weightC = Value(file, 6), weightD = Value(file, 7),
            };

            static int Value(ReadOnlySpan<byte> file, int place) => BinaryPrimitives.ReadInt16BigEndian(file[(place * sizeof(short))..]);
        }

        public readonly void Write(BinaryWriter file)
        {
            foreach (int value in new[] { a, b, c, d, weightA, weightB, weightC, weightD })
                file.Write(BinaryPrimitives.ReverseEndianness((short)value));
        }
    }
}
