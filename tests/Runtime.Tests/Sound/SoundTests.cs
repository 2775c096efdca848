using System.Buffers.Binary;
using System.Text;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class SoundTests
{
    private const int SampleRate = 22050;
    private readonly Bench bench = Benches.WithFiles(
        ("designs/Files.xml", Encoding.UTF8.GetBytes("""
            <Files><File Filename="Click.ogg" Sound="interface/click"/><File Filename="lost.ogg" Sound="interface/lost"/></Files>
            """)),
        ("art/sounds/interface/click.qoa", Silence(0.5f)));

    [Fact]
    public void A_sound_is_found_by_its_own_name_and_by_the_games()
    {
        Assert.Equal(0.5f, bench.Stage.Sounds.Find("interface/click")!.Seconds, 0.01f);
        Assert.Equal("Click.ogg", bench.Stage.Sounds.Find("Click.ogg")!.Name);
        Assert.Null(bench.Stage.Sounds.Find("5021.ogg"));
        Assert.Empty(bench.Log);
        Assert.Null(bench.Stage.Sounds.Find("lost.ogg"));
        Assert.Contains("interface/lost", Assert.Single(bench.Log).Text);
    }

    [Fact]
    public void A_source_plays_until_its_clip_ends_and_for_ever_when_it_loops()
    {
        AudioSource once = Source();
        AudioSource ever = Source();
        ever.Loops = true;
        once.Play();
        ever.Play();
        bench.Run(0.4f);
        Assert.True(once.IsPlaying);
        bench.Run(0.2f);
        Assert.Equal((false, true), (once.IsPlaying, ever.IsPlaying));
        ever.Object.Active = false;
        Assert.False(ever.IsPlaying);
    }

    [Fact]
    public void A_source_starts_and_stops_when_it_was_told()
    {
        AudioSource source = Source();
        source.Loops = true;
        source.Play(after: 1, lasting: 2);
        Assert.True(source.IsPlaying);
        bench.Run(0.9f);
        Assert.Empty(bench.Sounds.Played);
        bench.Run(0.2f);
        Assert.Single(bench.Sounds.Played);
        bench.Run(1.8f);
        Assert.True(source.IsPlaying);
        bench.Run(0.2f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_fade_ends_at_its_volume()
    {
        AudioSource source = Source();
        source.Fade(0.2f, 1);
        bench.Run(0.5f);
        Assert.Equal(0.6f, source.Volume, 0.02f);
        bench.Run(0.6f);
        Assert.Equal(0.2f, source.Volume, 0.001f);
    }

    [Fact]
    public void A_sound_with_a_place_comes_from_where_the_player_sees_it()
    {
        bench.Stage.Create("camera").Add<Camera>();
        AudioSource source = Source();
        source.Box.WorldPosition = new(-10_000, 0);
        Assert.Equal(0, source.Pan);
        source.HasPlace = true;
        Assert.InRange(source.Pan, -1, -0.5f);
        source.Box.WorldPosition = default;
        Assert.Equal(0, source.Pan, 0.01f);
    }

    [Fact]
    public void What_has_no_end_of_its_own_is_led_out()
    {
        Source().Play();
        bench.Run(0.6f);
        float[] course = [.. bench.Sounds.Playings.Single().Course.Select(static moment => moment.Volume)];
        Assert.Equal(1, course[0]);
        Assert.InRange(course[^1], 0, 0.3f);
        Assert.Equal(course.OrderDescending(), course);
    }

    private AudioSource Source()
    {
        AudioSource source = bench.Stage.Create("source").Add<AudioSource>();
        source.Clip = bench.Stage.Sounds.Find("Click.ogg");
        return source;
    }

    /// <summary>The header of a sound file, which is all that a bench reads of it.</summary>
    private static byte[] Silence(float seconds)
    {
        byte[] file = new byte[12];
        "qoaf"u8.CopyTo(file);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(4), (int)(seconds * SampleRate));
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(8), 1 << 24 | SampleRate);
        return file;
    }
}
