/*
 * Plays the reward for a rating from the choice of stars over phone number and code to the state
 * that the server keeps. The constructor downloads the activity's data and opens the panel, so the
 * test begins with it on screen. The server belongs to this one class, which is why Dispose ends
 * it.
 */
using System.Text.RegularExpressions;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Offers;
using Orvane.Game.Tests.Home.Scene;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Regional.Novice.Purchases;

/// <summary>The operator thanks players for five stars, once.</summary>
public sealed class PraiseTests : IDisposable
{
    private const string Take = "BindPhoneNumberPanel(Clone)/confirmButton";

    private const string Phone = "13800138000";

    private readonly RestartingServer server = new(isRegional: true);
    private readonly HomeVisit visit;

    public PraiseTests()
    {
        visit = new(server: server);
        Game.Do(static () => ActivityManager.Instance.DownloadHaoPingData(null));
        Game.Settle();
        Game.Do(static () => BindPhoneNumberPanel.Open());
        Game.Run(1);
    }

    private Bench Game => visit.Game;

    public void Dispose() => server.Dispose();

    [Fact]
    public void Five_stars_and_a_phone_bring_the_reward_once()
    {
        Assert.Contains("Choose your stars", Refusal());
        Game.Click("star5");
        // The last star pressed counts: one after five makes a rating of one, which is refused.
        Game.Click("star1");
        Assert.Contains("five stars", Refusal());
        Game.Click("star5");
        Game.Click(Take);
        Game.Run(1);
        Say("phoneField", Phone);
        Game.Click("PhoneNumberAndCodePanel(Clone)/codeButton");
        Game.RunUntilShown("AlertPanel(Clone)");
        // Kept before the notice is closed, because the code is read from this text later.
        string letter = Game.TextOf("message");
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(1);
        Say("codeField", "wrong");
        Confirm();
        Assert.Contains("This code is wrong", Game.TextOf("message"));
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(1);
        // Takes the first five digits in a row from the notice. The wrong attempt before didn't
        // use the code up.
        Say("codeField", Regex.Match(letter, "[0-9]{5}").Value);
        Confirm();
        Assert.False(Game.IsShown("codeField"));
        Assert.Equal("Taken", Game.TextOf("confirmButtonText"));
        Assert.False(Game.Named(Take).Get<Button>()!.Interactable);
        // The server knows it, too.
        Game.Do(static () => ActivityManager.Instance.DownloadHaoPingData(null));
        // The answer has to arrive first, so that the value below is the server's and not left
        // over from the purchase of the reward.
        Game.Settle();
        Assert.Equal(1, visit.Ask(static () => ActivityManager.Instance.haoPingConfigData!.IsRewarded));
    }

    /// <summary>
    /// Presses the button, reads the notice and closes it, so that the panel is free for the next
    /// try.
    /// </summary>
    private string Refusal()
    {
        Game.Click(Take);
        Game.Run(0.5f);
        string told = Game.TextOf("message");
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(0.5f);
        return told;
    }

    /// <summary>
    /// Sets the field's value directly, without going through key presses.
    /// </summary>
    private void Say(string field, string text) => Game.Named(field).Get<TextField>()!.Value = text;

    private void Confirm()
    {
        Game.Click("PhoneNumberAndCodePanel(Clone)/confirmButton");
        Game.Settle(1);
    }
}
