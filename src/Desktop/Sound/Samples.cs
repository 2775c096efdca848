using System.Runtime.InteropServices;
using NLayer;
using NVorbis;
using Orvane.Art.Output;
using SDL;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>What a sound file lets the two loudspeakers play.</summary>
/// <param name="Pieces">
/// Always a sample for the left and one for the right. Whoever goes through them has them decoded anew, and one piece at a time: the next
/// takes its place.
/// </param>
internal sealed record Samples(int Rate, float Seconds, IEnumerable<ReadOnlyMemory<short>> Pieces)
{
    private const float Scale = 1 << 15;

    /// <summary>Goes by the first bytes, since some files are of another kind than their names say.</summary>
    public static Samples In(byte[] file)
    {
        Func<byte[], Decoder> open = SoundFile.IsOne(file) ? OpenOwn
            : file.AsSpan().StartsWith("RIFF"u8) ? OpenWave
            : file.AsSpan().StartsWith("OggS"u8) ? OpenVorbis : OpenMpeg;
        Decoder facts = open(file);
        if (facts is not { Channels: > 0, Seconds: > 0 and < double.PositiveInfinity }) throw new InvalidDataException("It is empty.");
        return new(facts.Rate, (float)facts.Seconds, Decode(() => open(file)));
    }

    /// <summary>What those who decode throw when a file isn't what it should be.</summary>
    public static bool IsDamage(Exception fault) =>
        fault is InvalidDataException or ArgumentException or IndexOutOfRangeException or ArithmeticException;

    /// <summary>The same, decoded once for all.</summary>
    public Samples Keep() => this with { Pieces = [.. Pieces.Select(static piece => new ReadOnlyMemory<short>(piece.ToArray()))] };

    private static IEnumerable<ReadOnlyMemory<short>> Decode(Func<Decoder> open)
    {
        Decoder decoder = open();
        int channels = decoder.Channels, right = Math.Min(1, channels - 1);
        float[] piece = new float[SoundFile.FrameLength * channels];
        short[] pairs = new short[SoundFile.FrameLength * 2];
        while (Read() / channels is > 0 and var length)
        {
            for (int i = 0; i < length; i++)
                (pairs[2 * i], pairs[2 * i + 1]) = (Round(piece[i * channels]), Round(piece[i * channels + right]));
            yield return pairs.AsMemory(0, 2 * length);
        }

        static short Round(float sample) => (short)Math.Clamp(sample * Scale, short.MinValue, short.MaxValue);

        int Read()
        {
            try
            {
                return decoder.Read(piece);
            }
            catch (Exception fault) when (IsDamage(fault))
            {
                // A damaged sound ends where the damage begins.
                return 0;
            }
        }
    }

    private static Decoder OpenOwn(byte[] file)
    {
        SoundFile.Facts facts = SoundFile.ReadFacts(file);
        short[] frame = new short[SoundFile.FrameLength * facts.Channels];
        int next = 0;
        return new(facts.Channels, facts.Rate, facts.Length / (double)facts.Rate, piece =>
        {
            int length = next < facts.Frames ? SoundFile.ReadFrame(file, next++, frame) * facts.Channels : 0;
            for (int i = 0; i < length; i++) piece[i] = frame[i] / Scale;
            return length;
        });
    }

    private static Decoder OpenVorbis(byte[] file)
    {
        VorbisReader reader = new(new MemoryStream(file));
        return new(reader.Channels, reader.SampleRate, reader.TotalTime.TotalSeconds, piece => reader.ReadSamples(piece));
    }

    private static Decoder OpenMpeg(byte[] file)
    {
        MpegFile reader = new(new MemoryStream(file));
        return new(reader.Channels, reader.SampleRate, reader.Duration.TotalSeconds, piece => reader.ReadSamples(piece));
    }

    private static unsafe Decoder OpenWave(byte[] file)
    {
        SDL_AudioSpec kind;
        byte* data, exact;
        uint size;
        int length;
        fixed (byte* start = file)
            if (!SDL_LoadWAV_IO(SDL_IOFromConstMem((nint)start, (nuint)file.Length), true, &kind, &data, &size))
                throw new InvalidDataException(SDL_GetError());
        SDL_AudioSpec wanted = kind with { format = SDL_AUDIO_F32 };
        bool isDone = SDL_ConvertAudioSamples(&kind, data, (int)size, &wanted, &exact, &length);
        SDL_free(data);
        if (!isDone) throw new InvalidDataException(SDL_GetError());
        MemoryStream samples = new(new ReadOnlySpan<byte>(exact, length).ToArray());
        SDL_free(exact);
        return new(kind.channels, kind.freq, length / sizeof(float) / kind.channels / (double)kind.freq,
            piece => samples.Read(MemoryMarshal.AsBytes(piece.AsSpan())) / sizeof(float));
    }

    /// <param name="Read">Fills the array as far as it can, with the samples of all channels side by side, and tells how far.</param>
    private sealed record Decoder(int Channels, int Rate, double Seconds, Func<float[], int> Read);
}
