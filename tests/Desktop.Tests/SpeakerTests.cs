using System.Runtime.InteropServices;
using Orvane.Art.Output;
using Orvane.Headless;
using Orvane.Runtime;
using static SDL.SDL3;

namespace Orvane.Desktop.Tests;

/// <summary>What the game plays as a sound device would get it. This one is a file.</summary>
public sealed class SpeakerTests : IDisposable
{
    /// <summary>The device's own, so that none of its samples lies between two of a sound.</summary>
    private const int Rate = 44100;

    /// <summary>In samples.</summary>
    private const int Wave = 100;

    private readonly string folder = Directory.CreateTempSubdirectory("orvane-").FullName;

    private string Device => Path.Combine(folder, "device");

    public SpeakerTests()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk");
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, Device);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_TIMESCALE, "1");
    }

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void What_repeats_has_no_seam_and_goes_on_while_the_game_is_busy()
    {
        // On a busy computer the test itself comes late. A slow device waits for it.
        SDL_SetHint(SDL_HINT_AUDIO_DISK_TIMESCALE, "4");
        float[][] heard = Listen(speaker =>
        {
            speaker.Play(MakeTone(30 * Wave), 1, true);
            Wait(0.4f);
            speaker.Update();
            Wait(0.1f);
        });
        Assert.All(heard, static side =>
        {
            Assert.True(side.Length > Rate / 3);
            Assert.All(side.Skip(Wave).Zip(side), static pair => Assert.Equal(pair.First, pair.Second, 0.02f));
        });
    }

    [Theory]
    [InlineData(-1, 1, 0)]
    [InlineData(0, 0.6875f, 0.6875f)]
    [InlineData(0.5f, 0.3672f, 0.9141f)]
    public void A_sound_is_heard_to_its_end_and_on_its_side(float pan, float left, float right)
    {
        const int Length = 200 * Wave, End = Length - 20 * Wave;
        float[][] heard = Listen(speaker =>
        {
            speaker.Play(MakeTone(Length).Keep(), 0.5f, false).Pan = pan;
            Wait(0.55f);
        });
        // On a busy computer the device has begun long before it is told the side.
        Assert.Equal(left / 4, heard[0][End..].Max(), 0.01f);
        Assert.Equal(right / 4, heard[1][End..].Max(), 0.01f);
        Assert.InRange(heard[0].Length, Length - Wave, Length);
    }

    [Fact]
    public void A_sound_that_has_ended_takes_no_other_along_when_it_is_stopped()
    {
        const int Length = 40 * Wave;
        float[][] heard = Listen(speaker =>
        {
            IVoice ended = speaker.Play(MakeTone(Wave), 1, false);
            Wait(0.1f);
            speaker.Update();
            speaker.Play(MakeTone(Length), 1, false);
            ended.Volume = 0;
            ended.Stop();
            Wait(0.15f);
        });
        Assert.True(heard[0].Length > Length);
    }

    [Fact]
    public void Music_that_nobody_could_hear_is_heard_as_soon_as_there_is_a_device()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "none");
        float[][] heard = Listen(speaker =>
        {
            Assert.False(speaker.IsOpen);
            MakeTone(30 * Wave);
            AudioSource band = new Bench(MemoryFiles.Blank()).Stage.Create("band").Add<AudioSource>();
            band.Clip = speaker.Read("tune", () => File.ReadAllBytes(Path.Combine(folder, "tone.qoa")));
            band.Loops = true;
            Assert.True(SpinWait.SpinUntil(() => band.Clip.IsReady, TimeSpan.FromSeconds(10)));
            band.Play();
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk");
            speaker.LookAgain();
            band.Stage.Run.Tick(0.1f);
            Wait(0.2f);
        });
        Assert.True(heard[0].Length > Rate / 10);
    }

    [Theory]
    [InlineData("tone.wav", 0.1f)]
    [InlineData("tone.ogg", 0.1f)]
    [InlineData("tone.mp3", 0.288f)]
    public void Sounds_of_other_kinds_are_read(string name, float seconds)
    {
        using Stream file = typeof(SpeakerTests).Assembly.GetManifestResourceStream(name)!;
        byte[] bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        Samples samples = Samples.In(bytes).Keep();
        Assert.Equal(8000, samples.Rate);
        Assert.Equal(seconds, samples.Seconds, 0.001f);
        Assert.InRange(samples.Pieces.Single().ToArray().Max() / 32768f, 0.35f, 0.55f);
    }

    [Theory]
    [InlineData("")]
    [InlineData("qoaf")]
    [InlineData("qoaf\0\0\0\0\0\0\0\0")]
    [InlineData("RIFF of no kind")]
    [InlineData("OggS")]
    [InlineData("<html>Not found</html>")]
    public void What_is_no_sound_is_told_once_and_lasts_no_time(string text)
    {
        List<string> warnings = [];
        using Speaker speaker = new(warnings.Add);
        AudioClip clip = speaker.Read("broken", () => System.Text.Encoding.ASCII.GetBytes(text));
        Assert.True(SpinWait.SpinUntil(() => clip.IsReady, TimeSpan.FromSeconds(10)));
        Assert.Equal(0, clip.Seconds);
        Assert.StartsWith("The sound 'broken' cannot be read.", Assert.Single(warnings));
    }

    private Samples MakeTone(int length)
    {
        string path = Path.Combine(folder, "tone.qoa");
        SoundFile.Write(path, Rate, [[.. Enumerable.Range(0, length).Select(static i => MathF.Sin(i * MathF.Tau / Wave) / 2)]]);
        return Samples.In(File.ReadAllBytes(path));
    }

    /// <summary>Both sides, without the silence before and after.</summary>
    private float[][] Listen(Action<Speaker> play)
    {
        using (Speaker speaker = new(Assert.Fail)) play(speaker);
        short[] samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(Device)).ToArray();
        (short Left, short Right)[] pairs = [.. samples.Chunk(2).Select(static pair => (pair[0], pair[1]))];
        pairs = pairs[Array.FindIndex(pairs, IsHeard)..(Array.FindLastIndex(pairs, IsHeard) + 1)];
        return [[.. pairs.Select(static pair => pair.Left / 32768f)], [.. pairs.Select(static pair => pair.Right / 32768f)]];

        static bool IsHeard((short, short) pair) => pair != default;
    }

    /// <summary>Until the device has played for so long.</summary>
    private void Wait(float seconds)
    {
        long end = new FileInfo(Device).Length + (long)(seconds * Rate) * 2 * sizeof(short);
        Assert.True(SpinWait.SpinUntil(() => new FileInfo(Device).Length >= end, TimeSpan.FromSeconds(10)));
    }
}
