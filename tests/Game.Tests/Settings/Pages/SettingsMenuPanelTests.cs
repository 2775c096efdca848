using Orvane.Game.Settings.Pages;

namespace Orvane.Game.Tests.Settings.Pages;

public sealed class SettingsMenuPanelTests
{
    private readonly Bench bench = Benches.Shipped();
    private IDisplay Display => bench.Stage.Platform.Display;

    public SettingsMenuPanelTests() => Open();

    [Fact]
    public void What_the_player_switches_counts_at_once_and_is_there_after_a_restart()
    {
        (string Tab, string Button, string Before, string After)[] switches =
        [
            ("generalTab", "showBankOffersButtonText", "Bank Offers: Valid Only", "Bank Offers: All"),
            ("performanceTab", "rateText", "Target FPS: 60", "Target FPS: 30"),
            ("performanceTab", "optimizerText", "Battle Optimizer: Disabled", "Battle Optimizer: Enabled"),
            ("performanceTab", "shakeText", "Ship Hit Animation: Enabled", "Ship Hit Animation: Disabled"),
            ("soundTab", "hapticText", "Haptic Feedback: Disabled", "Haptic Feedback: Enabled"),
            ("gameTab", "crewSidebarText", "Crew Sidebar: Enabled", "Crew Sidebar: Disabled"),
            ("gameTab", "crewWanderText", "Crew Wander: Enabled", "Crew Wander: Disabled"),
            ("gameTab", "battleAlarmText", "Battle Alarm: Enabled", "Battle Alarm: Disabled"),
            ("gameTab", "damageText", "Battle Damage Text: Disabled", "Battle Damage Text: Enabled"),
            ("gameTab", "taskText", "Task Notifications: Always", "Task Notifications: Completion"),
            ("gameTab", "seasonText", "Season Progress Notification: Disabled", "Season Progress Notification: Enabled"),
        ];
        foreach ((string tab, string button, string before, string after) in switches)
        {
            Turn(tab);
            Assert.Equal(before, bench.TextOf(button + "Button"));
            bench.Click(button + "Button");
            Assert.Equal(after, bench.TextOf(button + "Button"));
            Assert.False(bench.IsShown("applyButton"));
        }
        Turn("soundTab");
        bench.Drag("musicSlider", new(-60, 0));
        Turn("gameTab");
        bench.Drag("zoomSlider", new(60, 0));
        Assert.Equal(30, Display.FrameRate);
        float music = bench.Stage.Platform.Prefs.GetFloat("MusicVolume", 1);
        float zoom = Configuration.Instance.zoomSensitivity;
        Assert.InRange(music, 0.1f, 0.9f);
        Assert.InRange(zoom, 1.6f, 2.9f);
        bench.Click("closeButton");
        bench.Run(1);

        // The next start reads what was written.
        Bench next = new(TestServer.Shipped, bench.Clock,
            (MemoryFiles)bench.Stage.Platform.Data, typeof(Game.Startup.GameLookups).Assembly);
        next.Do(() => Configuration.Begin(new()));
        Open(next);
        foreach ((string tab, string button, string _, string after) in switches)
        {
            next.Click(tab);
            Assert.Equal(after, next.TextOf(button + "Button"));
        }
        Assert.Equal((30, music, zoom),
            (next.Stage.Platform.Display.FrameRate, next.Stage.Platform.Prefs.GetFloat("MusicVolume", 1),
                Configuration.Instance.zoomSensitivity));
    }

    [Fact]
    public void F11_fills_the_screen_and_gives_the_window_back()
    {
        bench.Do(static () => _ = OvsInputManager.Instance);
        foreach (WindowMode before in new[] { WindowMode.Windowed, WindowMode.Maximized })
        {
            Display.Show(before, 1280, 720);
            bench.Press(Key.F11);
            Assert.Equal(WindowMode.Borderless, Display.Mode);
            bench.Press(Key.F11);
            Assert.Equal(before, Display.Mode);
        }
    }

    [Fact]
    public void A_window_that_the_player_does_not_keep_is_taken_back_after_15_seconds()
    {
        ChooseBorderless();
        Assert.Equal(WindowMode.Borderless, Display.Mode);
        bench.Run(14);
        Assert.Equal(WindowMode.Borderless, Display.Mode);
        bench.Run(1.2f);
        Assert.Equal(WindowMode.Windowed, Display.Mode);
        Assert.True(bench.IsShown("applyButton"));
    }

    [Fact]
    public void A_window_that_the_player_keeps_is_there_at_the_next_start()
    {
        ChooseBorderless();
        bench.Click("optionButtonContainer");
        bench.Run(16);
        Assert.Equal((WindowMode.Borderless, 1), (Display.Mode, bench.Stage.Platform.Prefs.GetInt("WindowMode", -1)));
        Assert.False(bench.IsShown("applyButton"));
        Assert.Equal("Resolution: 1920 x 1080", bench.TextOf("sizeTextButton"));
        Assert.False(bench.Named("sizeTextButton").Get<Button>()!.Interactable);
    }

    [Fact]
    public void A_window_that_was_maximized_after_it_was_kept_stays_so_when_the_lighting_changes()
    {
        Turn("performanceTab");
        for (int i = 0; i < 3; i++) bench.Click("windowTextButton");
        bench.Click("applyButton");
        bench.Click("optionButtonContainer");
        bench.Run(1);
        Assert.Equal("Window Mode: Windowed", bench.TextOf("windowTextButton"));
        bench.Do(() => Display.Show(WindowMode.Maximized, 1920, 1080));
        bench.Run(0.2f);
        Assert.Equal("Window Mode: Maximized", bench.TextOf("windowTextButton"));
        bench.Click("lightingTextButton");
        bench.Click("applyButton");
        Assert.Equal(WindowMode.Maximized, Display.Mode);
    }

    [Fact]
    public void Somebody_who_leaves_a_page_of_settings_without_applying_them_is_asked_first()
    {
        Turn("performanceTab");
        bench.Click("windowTextButton");
        bench.Click("gameTab");
        bench.Press(Key.Escape);
        bench.Run(0.2f);
        Assert.True(bench.IsShown("windowTextButton"));
        Assert.True(bench.IsShown("applyButton"));
        bench.Click("revertButton");
        Assert.False(bench.IsShown("applyButton"));
        Turn("gameTab");
        Assert.True(bench.IsShown("taskTextButton"));
    }

    private void ChooseBorderless()
    {
        Turn("performanceTab");
        bench.Click("windowTextButton");
        Assert.Equal("Window Mode: Borderless", bench.TextOf("windowTextButton"));
        Assert.Equal(WindowMode.Windowed, Display.Mode);
        bench.Click("applyButton");
    }

    private void Turn(string tab)
    {
        if (bench.Named(tab).Get<Button>()!.Interactable) bench.Click(tab);
    }

    private void Open() => Open(bench);

    private static void Open(Bench game)
    {
        SceneObject panel = game.Open(nameof(SettingsMenuPanel));
        game.Do(() => panel.Get<SettingsMenuPanel>()!.ShowMenu());
        game.Run(0.6f);
    }
}
