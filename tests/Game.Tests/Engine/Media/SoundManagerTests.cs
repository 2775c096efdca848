using Orvane.Game.Tests.Engine.Files;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Tests.Engine.Media;

public sealed class SoundManagerTests
{
    private readonly Bench bench = Benches.Shipped();
    private static SoundManager Sounds => SoundManager.Instance;

    /// <summary>The two music sources, and what they play at which volume.</summary>
    private static IEnumerable<(string Track, float Volume)> Music =>
        Sounds.Object.Components.OfType<AudioSource>().Where(source => source.IsPlaying)
        .Select(source => (source.Clip!.Name, MathF.Round(source.Volume, 1)));

    [Fact]
    public void Each_sound_has_a_source_of_its_own_and_the_next_scene_begins_with_few()
    {
        List<AudioSource> playing = [];
        for (int i = 0; i < 8; i++, bench.Run(0.04f))
        {
            playing.Add(Sounds.PlaySound("Victory.ogg")!);
            // One that has just begun isn't begun again, not even by the next picture.
            bench.Run(0.01f);
            Sounds.PlaySound("Victory.ogg");
        }
        Assert.Equal(8, playing.Distinct().Count());
        Assert.Equal(8, bench.Sounds.Playings.Count);
        Sounds.ResetSoundMemoryPool();
        bench.Run(5);
        Assert.Equal(8, playing.Count(source => source.Exists()));
        Sounds.ResetSoundMemoryPool();
        bench.Run(0.02f);
        Assert.Equal(5, playing.Count(source => source.Exists()));
        Assert.Same(playing.First(source => source.Exists()), Sounds.PlaySound("Click.ogg"));
    }

    [Fact]
    public void The_players_volume_counts_and_silence_starts_nothing()
    {
        bench.Stage.Platform.Prefs.Set("SoundVolume", 0.5f);
        Assert.Equal(0.25f, Sounds.PlaySound("Click.ogg", volMod: 0.5f)!.Volume);
        bench.Stage.Platform.Prefs.Set("SoundVolume", 0f);
        Assert.Null(Sounds.PlaySound("Click.ogg"));
        Sounds.PlayMusic("MainScene");
        Assert.Single(Music);
    }

    [Theory]
    [InlineData("Beep.ogg", 1)]
    [InlineData("old.caf", 0)]
    [InlineData("../../secret", 0)]
    public void The_designs_name_their_sounds_by_the_number_of_a_file(string name, int played)
    {
        FileManager.Instance.Read($"<Files><File Id='7' Filename='{name}' AwsFilename='{name}'/></Files>");
        Sounds.PlaySound(7);
        Sounds.PlaySound(8);
        bench.Run(0.02f);
        Assert.Equal(played, bench.Sounds.Playings.Count);
    }

    [Fact]
    public void Battles_are_verified_in_silence()
    {
        My.User.UserType = UserType.SyncUser;
        Assert.Null(Sounds.PlaySound("Click.ogg"));
        Sounds.PlayMusic("Battle");
        Sounds.PlaySoundForText("Welcome aboard.");
        bench.Run(0.1f);
        Assert.Empty(bench.Sounds.Played);
    }

    [Fact]
    public void A_track_gives_way_to_the_last_one_that_was_asked_for()
    {
        Sounds.PlayMusic("MainScene");
        bench.Run(2.1f);
        Assert.Equal([("MainScene", 1)], Music);
        Sounds.PlayMusic("Searching");
        bench.Run(1);
        Assert.Equal([("MainScene", 0.5f), ("Searching", 0.5f)], Music.Order());
        Sounds.PlayMusic("Battle", 0.8f);
        // Nothing breaks off, however soon the next one is wanted.
        Assert.Equal([("Battle", 0), ("MainScene", 0.5f), ("Searching", 0.5f)], Music.Order());
        bench.Run(2.1f);
        Assert.Equal([("Battle", 0.8f)], Music);
        Sounds.PlayMusic("MainScene", 1, 0.1f);
        bench.Run(0.2f);
        Assert.Equal([("MainScene", 1)], Music);
        int begun = bench.Sounds.Playings.Count;
        Sounds.PlayMusic("MainScene");
        bench.Run(1);
        Assert.Equal([("MainScene", 1)], Music);
        Assert.Equal(begun, bench.Sounds.Playings.Count);
    }

    [Fact]
    public void A_press_is_heard_also_when_nobody_has_thought_of_its_sound()
    {
        Sounds.PlayMusic("MainScene");
        Canvas canvas = bench.Stage.Create("canvas").Add<Canvas>();
        foreach ((string name, Action press) in new (string, Action)[]
            { ("forgotten", static () => { }), ("sounding", static () => Sounds.PlaySound("Victory.ogg")) })
        {
            Button button = bench.Stage.Create(name, canvas.Object).Add<Button>();
            button.Box.Size = new(50);
            button.Click = press;
            bench.Run(0.5f); // two presses, not a double one
            bench.Click(name);
            button.Object.Destroy();
        }
        Assert.Equal(["MainScene", "Click.ogg", "Victory.ogg"], bench.Sounds.Played);
    }

    [Fact]
    public void Behind_other_windows_the_game_is_silent()
    {
        Sounds.PlayMusic("MainScene");
        bench.Stage.SetFocus(false);
        bench.Run(0.6f);
        Assert.Equal(0, bench.Sounds.Volume);
        bench.Stage.SetFocus(true);
        bench.Run(0.6f);
        Assert.Equal(1, bench.Sounds.Volume);
    }

    [Fact]
    public void The_volume_can_be_heard_while_it_is_set()
    {
        for (int i = 1; i <= 30; i++, bench.Run(0.02f)) Sounds.SoundVolume = i / 30f;
        Assert.InRange(bench.Sounds.Playings.Count, 3, 5);
        Assert.True(bench.Sounds.Playings[^1].Course[0].Volume > bench.Sounds.Playings[0].Course[0].Volume);
    }

    [Fact]
    public void Music_that_starts_while_the_last_one_ends_is_heard()
    {
        Sounds.PlayMusic("MainScene");
        bench.Run(1);
        Sounds.StopMusic();
        bench.Run(0.1f);
        Sounds.PlayMusic("Battle");
        bench.Run(3);
        Assert.Equal([("Battle", 1)], Music);
        Sounds.StopMusic();
        bench.Run(2.1f);
        Assert.Empty(Music);
    }

    [Fact]
    public void A_line_that_nobody_spoke_stays_silent()
    {
        Sounds.PlaySoundForText("Welcome aboard.");
        bench.Settle();
        Assert.Empty(bench.Sounds.Played);
        Assert.DoesNotContain(bench.Log, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void A_line_can_be_cut_off_and_takes_no_other_sound_along()
    {
        const string Line = "Welcome aboard.";
        byte[] voice = bench.Stage.Platform.Content.Read("art/sounds/interface/click.qoa");
        using FileServer host = new($"Speechify/{Checksums.Md5Sum(Line)}.ogg", voice);
        Configuration.Begin(new() { FileHost = $"{host.Address}/voices" });
        AudioSource[] sources = [.. Enumerable.Range(0, 2).Select(_ => Say(Line))];
        Sounds.StopSpeech();
        Assert.False(sources[1].IsPlaying);
        sources[0] = Say(Line);
        bench.Run(2);
        Assert.Same(sources[0], Sounds.PlaySound("Click.ogg"));
        Sounds.StopSpeech();
        Assert.True(sources[0].IsPlaying);
    }

    private AudioSource Say(string line)
    {
        Sounds.PlaySoundForText(line);
        bench.Settle();
        return Sounds.Object.GetAllBelow<AudioSource>().Single(source => source.IsPlaying);
    }
}
