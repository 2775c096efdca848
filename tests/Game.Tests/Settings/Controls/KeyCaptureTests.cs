using Orvane.Game.Settings.Pages;

namespace Orvane.Game.Tests.Settings.Controls;

public sealed class KeyCaptureTests
{
    private readonly Bench bench = Benches.Shipped();
    private static OvsKeyBindings Bindings => OvsKeyBindings.Instance;

    [Fact]
    public void All_keys_can_be_chosen_anew_and_are_used_then_and_after_a_restart()
    {
        Key[] free = [.. Enumerable.Range(0, 12).Select(number => Key.F1 + number), Key.Home, Key.End,
            Key.Insert, Key.Z, Key.X, Key.C, Key.V];
        string[] actions = [.. Bindings.Map.Keys];
        Assert.Equal(19, actions.Length);
        for (int i = 0; i < actions.Length; i++) Bindings.SaveAction(actions[i], [free[i]], null);
        Bench next = new(TestServer.Shipped, bench.Clock,
            (MemoryFiles)bench.Stage.Platform.Data, typeof(Game.Startup.GameLookups).Assembly);
        next.Do(() =>
        {
            for (int i = 0; i < actions.Length; i++)
            {
                next.Stage.Keyboard.Set(free[i], isDown: true);
                Assert.Equal([actions[i]], actions.Where(OvsKeyBindings.GetButton));
                next.Stage.Keyboard.Set(free[i], isDown: false);
            }
            Bindings.ResetToDefault();
            Assert.Equal([Key.Digit1], Bindings.Map["Weapon 1"].Primary);
        });
    }

    [Theory]
    [InlineData("Weapon 2", "PrimaryButton", new[] { Key.Shift, Key.Digit3 }, "Shift (Left) + 3", "Weapon 3", "3")]
    [InlineData("Weapon 2", "PrimaryButton", new[] { Key.Digit3 }, "3", "Weapon 3", "Click to assign a key")]
    [InlineData("Weapon 2", "PrimaryButton", new[] { Key.Digit2 }, "Click to assign a key", "Weapon 3", "3")]
    [InlineData("Weapon 2", "SecondaryButton", new[] { Key.Digit2 }, "2", "Weapon 2", "Click to assign a key")]
    [InlineData("Weapon 2", "PrimaryButton", new[] { Key.Control, Key.World1 }, "Control (Left) + <", "Weapon 3", "3")]
    [InlineData("Weapon 2", "PrimaryButton", new[] { Key.Escape }, "Click to assign a key", "Weapon 3", "3")]
    [InlineData("Weapon 2", "PrimaryButton", new[] { Key.Enter }, "Click to assign a key", "Weapon 3", "3")]
    public void What_the_player_presses_belongs_to_one_place_only(string action, string place, Key[] keys, string shown,
        string other, string shownThere)
    {
        bench.Open(nameof(SettingsMenuPanel));
        bench.Click("controlsTab");
        bench.Click($"{action}/{place}");
        foreach (Key key in keys) Set(key, isDown: true);
        Assert.False(OvsKeyBindings.GetButton("Weapon 2"));
        foreach (Key key in keys) Set(key, isDown: false);
        bench.Run(0.1f);
        Assert.Equal((shown, shownThere), (bench.TextOf($"{action}/{place}"), bench.TextOf($"{other}/PrimaryButton")));
        Assert.True(bench.IsShown("controlsTab"));
    }

    [Fact]
    public void A_press_of_the_mouse_leaves_the_place_empty()
    {
        bench.Open(nameof(SettingsMenuPanel));
        bench.Click("controlsTab");
        bench.Click("Weapon 2/PrimaryButton");
        bench.Run(0.1f);
        Assert.Equal("2", bench.TextOf("Weapon 2/PrimaryButton"));
        bench.Stage.Pointer.Set(default, isDown: true);
        bench.Run(0.1f);
        bench.Stage.Pointer.Set(default, isDown: false);
        bench.Run(0.1f);
        Assert.Equal("Click to assign a key", bench.TextOf("Weapon 2/PrimaryButton"));
    }

    [Fact]
    public void A_page_that_closes_by_itself_leaves_nobody_waiting_for_a_key()
    {
        bench.Open(nameof(SettingsMenuPanel));
        bench.Click("controlsTab");
        bench.Click("Weapon 2/PrimaryButton");
        Assert.True(bench.IsShown("WaitPanel(Clone)"));
        bench.Do(() => bench.Stage.Find<SettingsMenuPanel>()!.CloseMenu());
        bench.Run(1);
        Assert.False(bench.IsShown("WaitPanel(Clone)"));
    }

    [Fact]
    public void Two_keys_together_are_heard_when_the_second_goes_down_and_the_single_key_is_not()
    {
        bench.Do(() => Bindings.SaveAction("Weapon 2", [Key.Shift, Key.Digit3], null));
        bench.Stage.Keyboard.Set(Key.Shift, isDown: true);
        bench.Run(0.05f);
        bench.Stage.Keyboard.Set(Key.Digit3, isDown: true);
        bench.Do(() => Assert.Equal((true, false), (OvsKeyBindings.GetButtonDown("Weapon 2"), OvsKeyBindings.GetButtonDown("Weapon 3"))));
    }

    [Fact]
    public void Escape_leaves_again_when_nothing_else_does() => bench.Do(() =>
    {
        Bindings.SaveAction("Quit/Cancel", [Key.Z], null);
        Bindings.SaveAction("Weapon 1", [Key.Z], null);
        Assert.Equal([Key.Escape], Bindings.Map["Quit/Cancel"].Primary);
    });

    [Fact]
    public void A_damaged_choice_goes_back_to_the_usual_keys_alone_and_the_log_has_a_line()
    {
        Prefs prefs = bench.Stage.Platform.Prefs;
        prefs.Set("OvsAction$Weapon 1", "{\"Action\":\"Weapon 1\",\"Primary\":[97,98765],\"Secondary\":[]}");
        prefs.Set("OvsAction$Weapon 2", "{\"Action\":");
        bench.Do(() =>
        {
            Assert.Equal([Key.A], Bindings.Map["Weapon 1"].Primary);
            Assert.Equal([Key.Digit2], Bindings.Map["Weapon 2"].Primary);
        });
        Assert.Single(bench.Log, line => line.Text.Contains("Weapon 2", StringComparison.Ordinal));
        Assert.Equal("{\"Action\":\"Weapon 2\",\"Primary\":[50],\"Secondary\":[]}", prefs.GetText("OvsAction$Weapon 2"));
    }

    private void Set(Key key, bool isDown)
    {
        bench.Stage.Keyboard.Set(key, isDown);
        bench.Run(0.05f);
    }
}
