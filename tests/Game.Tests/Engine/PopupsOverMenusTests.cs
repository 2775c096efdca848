/*
 * Checks how popups and menus share the Escape key, the focus and touches when they lie on top of
 * each other. Menus are opened through the Deck and popups through AlertController, and the tests
 * then leave them step by step. The State tuple captures the situation after each step of the
 * first test; the others look at single panels or at what the callbacks heard.
 */
using Orvane.Game.Tests.Engine.Menus;

namespace Orvane.Game.Tests.Engine;

public sealed class PopupsOverMenusTests
{
    private readonly Bench bench = Deck.Open(
        ("LockerPanel", """<Window component="Locker">Locker</Window>"""),
        ("ShelfPanel", """<Window component="Locker" back="BackButtonPressed">Shelf</Window>"""));

    /// <summary>Top menu, whether it has the focus, what the scene heard of menus, and what takes a touch beside everything.</summary>
    private (string?, bool, int, string?) State
    {
        // Reading this advances the game by 0.6 seconds so that opening and closing can finish.
        // The touch is tried at (5, 5), near the corner; null there means that nothing catches it.
        get
        {
            bench.Run(0.6f);
            MenuPanel? top = MenuPanelController.GetVisibleMenuPanel();
            return (top?.titleText!.Value, top is { isFocused: true }, Deck.Of(bench).Told.Count,
                bench.Stage.DrawList.Pick(new Vector2(5))?.Name);
        }
    }

    [Fact]
    public void A_failure_over_a_wait_over_two_menus_is_left_step_by_step()
    {
        Assert.NotNull(OvsInputManager.Instance);
        Deck.Of(bench).OpenMenuPanel("LockerPanel");
        Deck.Of(bench).OpenMenuPanel("ShelfPanel");
        Assert.Equal(("Shelf", true, 2, null), State);

        AlertController.ShowWaitPanel("Please wait...");
        AlertController.ShowAlert("Oops", "No.", isError: true);
        // Popups leave the menu its focus and tell the scene nothing, so the count stays at 2.
        // What changes is the object that catches touches beside them.
        Assert.Equal(("Shelf", true, 2, "outside"), State);

        bench.Press(Key.Escape);
        // Escape ended the alert alone; the wait's grey screen is now what takes the touch.
        Assert.Equal(("Shelf", true, 2, "greyScreen"), State);

        // Nobody can leave a wait.
        bench.Press(Key.Escape);
        Assert.Equal(("Shelf", true, 2, "greyScreen"), State);

        AlertController.HideWaitPanel();
        Assert.Equal(("Shelf", true, 2, null), State);
        bench.Click("backButton");
        Assert.Equal(("Locker", true, 3, null), State);
        bench.Press(Key.Escape);
        // Closing the last menu raises the count by two, from 3 to 5, whereas going back from
        // Shelf to Locker raised it by one.
        Assert.Equal((null, false, 5, null), State);
    }

    [Fact]
    public void The_key_that_cancels_ends_what_lies_on_top_and_nothing_beneath()
    {
        Assert.NotNull(OvsInputManager.Instance);
        Deck.Of(bench).OpenMenuPanel("LockerPanel");
        AlertController.ShowRewardsAlert("A parcel", "For you.", []);
        // Opened last, so it lies on top and the first Escape must end it.
        AlertController.ShowFeatureLockedPanel("Locked", "Not yet.", "Register", null, isCodeVerification: false);
        bench.Run(0.5f);
        bench.Press(Key.Escape);
        bench.Run(0.6f);
        Assert.False(bench.IsShown("FeatureLockedPanel(Clone)"));

        // The reward alert still has its button to click after this press, and the locker beneath
        // must not have reacted to it. Only the Escape after that closes the locker.
        bench.Press(Key.Escape);
        bench.Run(0.6f);
        bench.Click("RewardsAlertPanel(Clone)/button");
        bench.Run(0.6f);
        Assert.True(bench.IsShown("LockerPanel(Clone)"));
        bench.Press(Key.Escape);
        bench.Run(0.6f);
        Assert.False(bench.IsShown("LockerPanel(Clone)"));
    }

    [Fact]
    public void Whoever_has_sent_a_code_hears_whether_it_was_right()
    {
        Assert.NotNull(OvsInputManager.Instance);
        // Holds the callback that verificationAction is given, so the test decides when the reply
        // to the code arrives.
        Action<Outcome> answer = null!;
        List<bool> ends = [];
        AlertController.ShowFeatureLockedPanel("Code", "Type it.", "Resend", null, verificationAction: (_, done) => answer = done,
            verificationCompleteAction: ends.Add);
        bench.Run(0.5f);
        foreach (Key key in new[] { Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4, Key.Digit5, Key.Enter }) bench.Press(key);
        bench.Run(0.6f);
        // While the reply is outstanding, Escape must leave the panel open. The default outcome
        // then reaches verificationCompleteAction once, as false.
        bench.Press(Key.Escape);
        bench.Run(0.6f);
        Assert.True(bench.IsShown("FeatureLockedPanel(Clone)"));
        bench.Do(() => answer(default));
        Assert.Equal([false], ends);
    }

    [Fact]
    public void The_regional_message_leaves_its_place_before_its_action_runs()
    {
        List<int> open = [];
        // The close action records how many elements the hierarchy holds at the moment it runs. A
        // 0 shows that the panel had left the hierarchy first, so an action that opens something
        // else would find the place free.
        Deck.Of(bench).OpenMenuPanel("ChinaAlertPanel")!.Get<ChinaAlertPanel>()!
            .ShowAlertPanel("Title", "Message", newCloseAction: () => open.Add(UIHierarchyController.NumberOfElementsInHierarchy()));
        bench.Run(0.5f);
        Assert.True(MenuPanelController.IsMenuPanelOpen);
        bench.Click("ChinaAlertPanel(Clone)/button");
        Assert.Equal([0], open);
        bench.Run(0.1f);
        Assert.Empty(Deck.Of(bench).GetMenuPanel()!.Children);
    }
}
