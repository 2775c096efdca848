using Orvane.Art.Output;
using Orvane.Art.Sounds;
using Orvane.Desktop.Tools;
using Orvane.Headless;

namespace Orvane.Desktop.Tests;

/// <summary>The game reads what the art program writes, and nothing is louder than its kind.</summary>
public sealed class SoundFileTests
{
    private static readonly string folder = Path.Combine(TestServer.Content, "art", "sounds");

    [Fact]
    public void Sounds_are_as_loud_as_their_kind_and_ten_at_once_do_not_distort()
    {
        Dictionary<string, (double Loudness, float Peak)> sounds = Read(static name => !name.StartsWith("music", StringComparison.Ordinal))
            .ToDictionary(static sound => sound.Name,
                static sound => (Hearing.LoudestMoment(Recording.Rate, sound.Channels), sound.Channels[0].Max(Math.Abs)));
        Assert.True(sounds.Count > 100);
        Assert.All(sounds, static sound => Assert.InRange(sound.Value.Loudness, -32, -15));
        // What is constant, usual and rare.
        string[] examples = ["ship/drill", "battle/alarm", "battle/explosion", "interface/victory"];
        Assert.Equal([-22.5, -22.5, -18.5, -15.5], examples.Select(name => sounds[name].Loudness),
            static (wanted, heard) => Math.Abs(wanted - heard) < 1);
        // Tops hardly ever meet: of ten sounds, the squares add up.
        Assert.True(Math.Sqrt(10) * sounds.Values.Average(static sound => sound.Peak) < 1);
    }

    [Fact]
    public void Music_is_in_stereo_and_goes_on_for_a_minute_and_a_half()
    {
        int tunes = 0;
        foreach ((string name, float[][] sides) in Read(static name => name.StartsWith("music", StringComparison.Ordinal)))
        {
            tunes++;
            Assert.True(sides.Length == 2 && sides[0].Length >= 90 * Recording.Rate, name);
            Assert.InRange(Hearing.Whole(Recording.Rate, sides), -22, -21);
            float[] between = [.. sides[0].Zip(sides[1], static (left, right) => left - right)];
            Assert.True(Hearing.Whole(Recording.Rate, [between]) > -40, $"{name} comes from the middle.");
        }
        Assert.Equal(17, tunes);
    }

    private static IEnumerable<(string Name, float[][] Channels)> Read(Func<string, bool> isWanted) =>
        Directory.EnumerateFiles(folder, "*.qoa", SearchOption.AllDirectories)
            .Select(static path => (Name: Path.ChangeExtension(Path.GetRelativePath(folder, path), null), Path: path))
            .Where(file => isWanted(file.Name)).Select(static file => (file.Name, Recording.Decode(File.ReadAllBytes(file.Path))));
}
