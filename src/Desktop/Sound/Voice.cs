using Orvane.Runtime;
using SDL;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>
/// One playing of a clip on the sound device. Each side is a stream of its own, so that it can have its own volume. The device reads
/// them by itself: as long as enough waits there, no long frame is heard.
/// </summary>
internal sealed unsafe class Voice : IVoice, IDisposable
{
    /// <summary>In seconds: what waits for the device after each frame, and what it could use up while more is handed on.</summary>
    private const float Ahead = 1, Little = 0.2f;

    private readonly SDL_AudioDeviceID device;
    private readonly Samples samples;
    private readonly bool loops;
    private readonly SDL_AudioStream*[] sides = new SDL_AudioStream*[2];
    private IEnumerator<ReadOnlyMemory<short>> pieces;
    private float volume, pan;
    private bool isAtEnd, isStopped;
    private long given, taken = -1;

    public Voice(SDL_AudioDeviceID device, Samples samples, float volume, bool loops)
    {
        (this.device, this.samples, this.loops) = (device, samples, loops);
        SDL_AudioSpec kind = new() { format = SDL_AUDIO_S16, channels = sides.Length, freq = samples.Rate };
        for (int i = 0; i < sides.Length; i++) sides[i] = SDL_CreateAudioStream(&kind, &kind);
        pieces = samples.Pieces.GetEnumerator();
        Volume = volume;
        HandOn();
    }

    public float Volume { set => Mix(volume = value, pan); }
    public float Pan { set => Mix(volume, pan = value); }
    public bool IsLost => sides[0] == null && !isAtEnd && !isStopped;

    private float Waiting => SDL_GetAudioStreamQueued(sides[0]) / (float)(sides.Length * sizeof(short) * samples.Rate);

    /// <summary>How loud a sound is on the left (0) or on the right (1). In the sum it stays as loud while it wanders.</summary>
    public static float ShareOf(int side, float pan)
    {
        float share = (1 + (side == 0 ? -pan : pan)) / 2;
        return share * (3 - share * share) / 2;
    }

    /// <summary>Hands on what comes next, and tells whether there is anything to be heard.</summary>
    public bool GoesOn()
    {
        if (!isStopped && !isAtEnd) HandOn();
        return !isStopped && Waiting > 0;
    }

    /// <summary>The device has taken nothing since this was last asked.</summary>
    public bool IsStuck()
    {
        long before = taken;
        taken = given - SDL_GetAudioStreamQueued(sides[0]);
        return taken == before;
    }

    /// <summary>Falls silent at once; the next frame frees it.</summary>
    public void Stop()
    {
        isStopped = true;
        LeaveDevice();
    }

    public void Dispose()
    {
        pieces.Dispose();
        LeaveDevice();
        for (int i = 0; i < sides.Length; i++)
        {
            SDL_DestroyAudioStream(sides[i]);
            // Who plays it counts its length by another clock, and may still change it. SDL ignores what isn't there.
            sides[i] = null;
        }
    }

    private void Mix(float newVolume, float newPan)
    {
        for (int i = 0; i < sides.Length; i++) SDL_SetAudioStreamGain(sides[i], newVolume * ShareOf(i, newPan));
    }

    /// <summary>
    /// When the player changes the output, SDL moves all that sounds there, on another thread. Whoever leaves in the middle of that keeps a
    /// lock for ever, and the game stands still. The question, whose answer doesn't matter, waits until it is done.
    /// </summary>
    private void LeaveDevice()
    {
        SDL_AudioDevicePaused(device);
        fixed (SDL_AudioStream** both = sides) SDL_UnbindAudioStreams(both, sides.Length);
    }

    private void HandOn()
    {
        // The device could run dry between the sides, and would from then on play one of them later.
        bool isLate = Waiting < Little;
        fixed (SDL_AudioStream** both = sides)
        {
            if (isLate) LeaveDevice();
            while (!isAtEnd && Waiting < Ahead) isAtEnd = !(Next() && Put(pieces.Current.Span));
            if (isAtEnd)
                foreach (SDL_AudioStream* stream in sides) SDL_FlushAudioStream(stream);
            if (isLate) SDL_BindAudioStreams(device, both, sides.Length);
        }
    }

    private bool Next()
    {
        if (pieces.MoveNext()) return true;
        if (!loops) return false;
        pieces.Dispose();
        pieces = samples.Pieces.GetEnumerator();
        return pieces.MoveNext();
    }

    /// <summary>Each stream gets its side and silence. SDL could part them, but reads its map of the sides after it was freed.</summary>
    private bool Put(ReadOnlySpan<short> piece)
    {
        bool isTaken = true;
        given += piece.Length * sizeof(short);
        Span<short> alone = stackalloc short[piece.Length];
        for (int side = 0; side < sides.Length; side++)
        {
            alone.Clear();
            for (int i = side; i < piece.Length; i += sides.Length) alone[i] = piece[i];
            fixed (short* data = alone) isTaken &= SDL_PutAudioStreamData(sides[side], (nint)data, piece.Length * sizeof(short));
        }
        return isTaken;
    }
}
