using Orvane.Game.Settings.Account;

namespace Orvane.Game.Tests.Settings.Account;

public sealed class LetterTests
{
    private const string Alert = "AlertPanel(Clone)";

    private readonly Bench game = Player.AtHome().PlayAboard();

    /// <summary>Guests choose their address, and have as many letters sent there as they like.</summary>
    [Fact]
    public void Only_the_last_letter_to_an_address_is_shown_and_the_address_changes_nothing_on_the_screen()
    {
        game.ShowPanel("SettingsMenuPanel");
        Deliver("1", "2", "3");
        Assert.Equal(("A letter for ‹size=90>Gone‹/size>@x.yz", "3"), (game.TextOf($"{Alert}/title"), game.TextOf($"{Alert}/message")));
        // Also while one is being read.
        Deliver("4", "5");
        Assert.Equal("3", game.TextOf($"{Alert}/message"));
        Close();
        Assert.Equal("5", game.TextOf($"{Alert}/message"));
        Close();
        Assert.False(game.IsShown(Alert));
    }

    private void Deliver(params string[] texts)
    {
        game.Do(() =>
        {
            foreach (string text in texts) Letters.Deliver(new() { Address = "<size=90>Gone</size>@x.yz", Text = text });
        });
        game.Run(2);
    }

    private void Close()
    {
        game.Click($"{Alert}/button");
        game.Run(2);
    }
}
