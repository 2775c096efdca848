/*
 * Drives the option panel of the shipped game in its forms: a question with an ok button, a
 * question for a text, and a list of options. A test opens a question through Ask, Offer or a
 * direct call, lets game time pass with bench.Run, and then clicks or presses keys. The callbacks
 * write what they hear into the shared answers list, so its content and order show which of them
 * ran, how often and in what sequence.
 */
using Orvane.Game.Tests.Home.Scene.Carrying;

namespace Orvane.Game.Tests.Engine.Popups.Panels;

public sealed class OptionPanelTests
{
    private readonly Bench bench = Benches.Shipped();
    private readonly OptionPanel panel;
    private readonly List<string> answers = [];

    public OptionPanelTests() => panel = bench.Open("OptionPanel").Get<OptionPanel>()!;

    /// <summary>
    /// The callback writes its bool as text, so a yes appears as "True" and a no as "False". The
    /// delay is the countdown in seconds before yes is accepted.
    /// </summary>
    private void Ask(float delay = 0) => bench.Do(() =>
        panel.ShowOptionPanel("Title", "Message", "Do it", null, null, delay, yes => answers.Add($"{yes}"), showInputField: false, "", ""));

    /// <summary>
    /// An option writes its own name, the list's callback writes the index, and cancelling writes
    /// "cancelled", so the three sources stay distinguishable in answers.
    /// </summary>
    private void Offer(float autoCancel, params string[] options) => bench.Do(() =>
        panel.ShowOptionPanel("Title", "Message", [.. options.Select(name => new AlertOptionButton(name, () => answers.Add(name)))],
            index => answers.Add($"{index}"), () => answers.Add("cancelled"), autoCancel, showCancelButton: true));

    [Fact]
    public void Yes_waits_for_its_countdown_with_mouse_and_keyboard()
    {
        // The button shows the remaining seconds rounded up: about 2.4 left reads "3", about 1.4
        // left reads "2", and after 2.6 the caption returns. The click and the Enter during the
        // countdown must be dropped, not saved up for its end.
        Ask(delay: 2.5f);
        bench.Run(0.1f);
        Assert.Equal("3", bench.TextOf("okButton"));
        bench.Click("okButton");
        bench.Press(Key.Enter);
        bench.Run(1);
        Assert.Equal("2", bench.TextOf("okButton"));
        Assert.Empty(answers);
        bench.Run(1.5f);
        Assert.Equal("Do it", bench.TextOf("okButton"));
        bench.Press(Key.Enter);
        Assert.Equal(["True"], answers);
        Assert.False(panel.IsOpen());
    }

    /// <summary>The player is writing from the first moment on.</summary>
    [Theory]
    [InlineData(Key.Enter, true)]
    [InlineData(Key.Escape, false)]
    public void One_press_answers_a_question_for_a_text(Key key, bool isGiven)
    {
        bench.Do(() =>
        {
            // The value is discarded; what counts is that Instance is read before the question
            // opens.
            _ = OvsInputManager.Instance;
            AlertController.ShowOptionPanel("Title", "Message", answers.Add);
        });
        bench.Run(1);
        // No click on the field comes first, so the text arrives only if the field already has the
        // focus. Enter then hands over "7", while Escape closes without calling the callback.
        bench.Stage.Keyboard.Add("7");
        bench.Run(0.1f);
        bench.Press(key);
        Assert.False(bench.Ask(static () => AlertController.IsOptionalAlertOpen()));
        Assert.Equal(isGiven ? ["7"] : [], answers);
    }

    /// <summary>It stands where the first one stood, with the same buttons.</summary>
    [Fact]
    public void A_double_click_does_not_answer_the_question_that_follows_the_first()
    {
        // The first answer opens the second question from inside its own callback and writes
        // nothing itself, so an entry in answers can come only from the second.
        bench.Do(() => panel.ShowOptionPanel("Title", "Message", "Do it", null, null, 0, _ => Ask(), showInputField: false, "", ""));
        bench.Run(1);
        Vector2 yes = ShipHands.MiddleOf(bench.Named("okButton"));
        // The first round answers the first question; the second lands on the same spot about 0.15
        // seconds later and must not count. Enter is then held down soon after and must not count
        // either.
        for (int click = 0; click < 2; click++)
        {
            bench.Stage.Pointer.Set(yes, isDown: true);
            bench.Run(0.05f);
            bench.Stage.Pointer.Set(yes, isDown: false);
            bench.Run(0.1f);
        }
        bench.Stage.Keyboard.Set(Key.Enter, isDown: true);
        bench.Run(0.05f);
        Assert.True(panel.IsOpen());
        Assert.Empty(answers);
        bench.Stage.Keyboard.Set(Key.Enter, isDown: false);
        bench.Click("okButton");
        Assert.Equal(["True"], answers);
    }

    [Fact]
    public void A_question_goes_with_the_scene_that_asks()
    {
        bench.LoadScene("KitGallery");
        // Loading another scene has to close the question without calling yes or no, which is why
        // answers stays empty.
        bench.Do(() => AlertController.ShowOptionPanel("Title", "Message", () => answers.Add("yes"), () => answers.Add("no")));
        bench.Run(0.1f);
        Assert.True(bench.Ask(static () => AlertController.IsOptionalAlertOpen()));
        bench.LoadScene("DrawingGallery");
        Assert.False(bench.Ask(static () => AlertController.IsOptionalAlertOpen()));
        Assert.Empty(answers);
    }

    [Fact]
    public void An_option_can_ask_the_next_question()
    {
        // "First" has no action, so choosing it just closes the panel. Had the second option been
        // hit, Ask would have opened the panel again.
        bench.Do(() =>
            panel.ShowOptionPanel("Title", null, [new("First", null), new("Second", () => Ask())], null, null, 0, showCancelButton: false));
        bench.Run(0.1f);
        Assert.False(bench.IsShown("optionCancelButton"));
        bench.Click("optionButtonContainer/OptionButton(Clone)");
        Assert.False(panel.IsOpen());

        // Here the option's action opens a question while the click is still being handled. The
        // list's own closing must not take that new question with it.
        bench.Do(() => panel.ShowOptionPanel("Title", null, [new("Only", () => Ask())], null, null, 0, showCancelButton: false));
        bench.Run(0.1f);
        bench.Click("optionButtonContainer/OptionButton(Clone)");
        Assert.True(panel.IsOpen());
        bench.Click("okButton");
        Assert.Equal(["True"], answers);
    }

    [Fact]
    public void A_list_cancels_itself_once_and_never_the_question_after_it()
    {
        Offer(autoCancel: 3, "One", "Two");
        // Enter picks nothing from a list. The list then cancels itself once its 3 seconds have
        // passed, within the 4 that run here.
        bench.Press(Key.Enter);
        bench.Run(1);
        Assert.True(panel.IsOpen());
        bench.Run(3);
        Assert.Equal(["cancelled"], answers);

        // The question replaces the list after 1 second, when 2 seconds of its countdown remain.
        // Running 4 more passes that point, so a countdown left behind would show as a second
        // "cancelled" or a closed panel.
        Offer(autoCancel: 3, "One", "Two");
        bench.Run(1);
        Ask();
        bench.Run(4);
        Assert.True(panel.IsOpen());
        bench.Press(Key.Escape);
        Assert.Equal(["cancelled", "False"], answers);
    }

    [Fact]
    public void However_many_options_there_are_the_player_can_cancel()
    {
        Offer(0, [.. Enumerable.Range(1, 30).Select(number => $"Option {number}")]);
        bench.Run(0.3f);
        bench.Click("optionCancelButton");
        Assert.Equal(["cancelled"], answers);
    }

    [Fact]
    public void The_chosen_option_acts_before_the_list_hears_its_number()
    {
        Offer(0, "One");
        bench.Run(0.1f);
        // Even a sole option is not chosen by Enter; it takes a click.
        bench.Press(Key.Enter);
        Assert.Empty(answers);
        bench.Click("optionButtonContainer/OptionButton(Clone)");
        Assert.Equal(["One", "0"], answers);
    }
}
