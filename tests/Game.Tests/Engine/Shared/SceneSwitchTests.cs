/*
 * Drives scene switches through SharedManager.GoToSceneAsync on a bench whose scenes each hold one
 * Arrival. That component keeps what it was told before Awake and how far the curtain was closed
 * at Start, and logs its arrival. The tests ask for a switch, run the bench for a few seconds and
 * then read the active scene, the log and the curtain. The constructor loads LoadingScene first,
 * so each test begins from there.
 */
using Orvane.Game.Net.Account;

namespace Orvane.Game.Tests.Engine.Shared;

/// <summary>Notes how far the curtain was closed when its scene began, and what the scene knew when it woke.</summary>
public sealed class Arrival : Component, IAbout<string>
{
    private string news = "nothing";

    public float Curtain { get; private set; }
    public string Knew { get; private set; } = "";

    public void Take(string subject) => news = subject;

    /// <summary>
    /// Copies the news at this very moment. A Take that came after Awake would leave Knew at
    /// "nothing", which is how the tests notice a wrong order.
    /// </summary>
    protected override void Awake() => Knew = news;

    protected override void Start()
    {
        Curtain = AlertController.GetTransitionProgress();
        Stage.Run.Log.Info($"Arrived in {Object.Scene.Name}");
    }
}

public sealed class SceneSwitchTests
{
    private readonly Bench bench = Benches.ShippedWith(("Startup/LoadingScene", "<Arrival/>"), ("Adventure/Story/StoryScene", "<Arrival/>"),
        ("Adventure/Story/QuizScene", "<Arrival/>"));

    public SceneSwitchTests()
    {
        // Errors on the stage go to the game's log, where the first test looks for lines of level
        // Error.
        bench.Stage.OnError = bench.Game.Log.Error;
        bench.LoadScene("LoadingScene");
    }

    [Theory]
    [InlineData("StoryScene", false)]
    [InlineData("StoryScene", true)]
    [InlineData("LoadingScene", false)] // a scene can follow itself
    [InlineData("LoadingScene", true)]
    public void The_next_scene_begins_behind_the_curtain_which_then_opens(string next, bool isPreloaded)
    {
        // These must outlive the switch. They are compared by reference afterwards and also asked
        // for IsRunning, since a reference stays equal even when its component has stopped.
        object[] lasting = [SharedManager.Instance, Configuration.Instance, UserManager.Instance];
        SceneObject left = bench.Stage.Scenes.Active;
        // It may never be answered.
        AlertController.WaitForAnswer(static _ => { });
        SharedManager.Instance.GoToSceneAsync(next, "On our way", operation: isPreloaded ? bench.Stage.Scenes.Preload(next) : null);
        Assert.Equal("On our way", bench.TextOf("transitionOverlayBottomText"));
        bench.Run(2);

        SceneObject scene = bench.Stage.Scenes.Active;
        Assert.Equal(next, scene.Name);
        Assert.NotSame(left, scene);
        Assert.False(left.Exists() || bench.IsShown("WaitPanel(Clone)"));
        // Progress 1 is fully closed and 0 is open, so the new scene's Start ran before the
        // curtain began to open.
        Assert.Equal(1, scene.GetBelow<Arrival>()!.Curtain);
        AssertOpen();
        Assert.Equal(lasting, [SharedManager.Instance, Configuration.Instance, UserManager.Instance]);
        Assert.All(lasting.Cast<Component>(), manager => Assert.True(manager.IsRunning));
        Assert.DoesNotContain(bench.Log, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void A_scene_that_fails_leaves_the_player_with_a_message_that_starts_the_game_again()
    {
        SceneObject left = bench.Stage.Scenes.Active;
        // The bench has no NowhereScene, so the switch fails. The old scene must stay active and
        // the curtain must open all the same, with the alert as the way out.
        SharedManager.Instance.GoToSceneAsync("NowhereScene");
        bench.Run(2);
        AssertOpen();
        Assert.Same(left, bench.Stage.Scenes.Active);
        Assert.Equal("Oops", bench.TextOf("AlertPanel(Clone)/title"));

        bench.Click("AlertPanel(Clone)/button");
        bench.Run(2);
        AssertOpen();
        Assert.Equal(GameSceneName.LoadingScene, GameController.CurrentScene);
        // The failed switch began in a LoadingScene too, so the name alone wouldn't prove that a
        // new one was entered.
        Assert.NotSame(left, bench.Stage.Scenes.Active);
    }

    [Fact]
    public void Of_two_switches_at_once_the_second_waits_for_the_first()
    {
        SharedManager.Instance.GoToSceneAsync("StoryScene");
        SharedManager.Instance.GoToSceneAsync("QuizScene");
        bench.Run(3);
        // Takes the last two arrivals, as the LoadingScene from the constructor holds an Arrival
        // that logs as well.
        Assert.Equal(["Arrived in StoryScene", "Arrived in QuizScene"],
            bench.Log.Select(line => line.Text).Where(text => text.StartsWith("Arr")).TakeLast(2));
        AssertOpen();
    }

    [Fact]
    public void A_scene_that_is_asked_for_twice_is_entered_once()
    {
        SharedManager.Instance.GoToSceneAsync("StoryScene", tell: Say("first"));
        bench.Run(0.1f);
        // This request comes while the first switch is under way. It is dropped together with its
        // tell, so Knew stays "first".
        SharedManager.Instance.GoToSceneAsync("StoryScene", tell: Say("second"));
        bench.Run(3);
        Assert.Single(bench.Log, line => line.Text == "Arrived in StoryScene");
        Assert.Equal("first", Knew);
        AssertOpen();
    }

    [Fact]
    public void A_scene_knows_from_its_first_moment_on_what_it_was_told_and_knows_it_again_when_it_replaces_itself()
    {
        (string Scene, string? News, string Knows)[] visits = [("StoryScene", "a lizard", "a lizard"), ("StoryScene", null, "a lizard"),
            ("QuizScene", null, "nothing"), ("StoryScene", null, "nothing")];
        // The visits build on each other, so their order matters. StoryScene remembers the lizard
        // when it follows itself, but the detour through QuizScene makes it forget.
        Assert.All(visits, visit =>
        {
            SharedManager.Instance.GoToSceneAsync(visit.Scene, tell: visit.News is { } news ? Say(news) : null);
            bench.Run(2);
            Assert.Equal(visit.Knows, Knew);
        });
    }

    [Fact]
    public void While_the_game_starts_anew_nobody_goes_elsewhere()
    {
        SharedManager.Instance.GoToSceneAsync("LoadingScene");
        bench.Run(0.1f);
        // A second switch normally waits its turn, but one asked for during a switch to
        // LoadingScene lapses. Three seconds would be enough for both.
        SharedManager.Instance.GoToSceneAsync("StoryScene");
        bench.Run(3);
        Assert.Equal("LoadingScene", bench.Stage.Scenes.Active.Name);
        AssertOpen();
    }

    private string Knew => bench.Stage.Scenes.Active.GetBelow<Arrival>()!.Knew;

    private static Action<SceneObject> Say(string news) => scene => scene.GetBelow<Arrival>()!.Take(news);

    private static void AssertOpen()
    {
        Assert.Equal(0, AlertController.GetTransitionProgress());
        Assert.False(Configuration.sceneTransitioning);
    }
}
