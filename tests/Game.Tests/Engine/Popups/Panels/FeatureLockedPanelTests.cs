namespace Orvane.Game.Tests.Engine.Popups.Panels;

public sealed class FeatureLockedPanelTests
{
    private readonly Bench bench = Benches.Shipped();
    private readonly FeatureLockedPanel panel;
    private readonly List<string> codes = [], ends = [];
    private Action<Outcome> answer = null!;

    public FeatureLockedPanelTests() => panel = bench.Open("FeatureLockedPanel").Get<FeatureLockedPanel>()!;

    private void Show(bool takesCode, string title = "Title") => bench.Do(() =>
    {
        panel.Object.Active = true;
        panel.SetContent(title, "Text", "Register", () => ends.Add("pressed"), isForced => ends.Add($"closed {isForced}"), takesCode,
            (code, done) =>
            {
                codes.Add(code);
                answer = done;
            });
    });

    private string Code => string.Concat(panel.codeInputBoxText.Select(box => box.Value));

    [Fact]
    public void A_code_is_typed_checked_and_typed_again_the_next_time()
    {
        Show(true);
        foreach (Key key in new[] { Key.Digit1, Key.Pad2, Key.Digit3, Key.Digit4, Key.Digit5, Key.Digit6 }) bench.Press(key);
        Assert.Equal("12345", Code);
        bench.Press(Key.Backspace);
        bench.Press(Key.Enter);
        Assert.Empty(codes);
        bench.Press(Key.Digit9);
        bench.Click("submitButton");
        Assert.Equal(["12349"], codes);
        bench.Press(Key.Backspace);
        Assert.Equal("12349", Code);

        // The next key closes what says so.
        bench.Do(() => answer(new OvServerMessage("Wrong code.")));
        bench.Press(Key.Enter);
        bench.Press(Key.Backspace);
        Assert.Equal("1234", Code);
        bench.Press(Key.Digit5);
        bench.Press(Key.PadEnter);
        bench.Do(() => answer(default));
        Assert.Equal(["closed False"], ends);

        Show(true);
        bench.Press(Key.Digit7);
        Assert.Equal("7", Code);
        bench.Do(panel.ExternalClicked);
        Show(true);
        bench.Press(Key.Digit8);
        Assert.Equal("78", Code);
        bench.Do(panel.ExternalClicked);
        Show(true, "Another");
        Assert.Equal("", Code);
    }

    [Fact]
    public void A_notice_ends_with_its_button_or_beside_it()
    {
        Show(false);
        bench.Run(0.1f);
        Assert.False(bench.IsShown("submitButton"));
        bench.Click("actionButton");
        Show(false);
        bench.Do(panel.ExternalClicked);
        Assert.Equal(["pressed", "closed False", "closed True"], ends);
        Assert.False(panel.Object.Active);
    }
}
