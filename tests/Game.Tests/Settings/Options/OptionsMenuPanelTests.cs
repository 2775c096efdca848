using Orvane.Game.Net.Account;
using Orvane.Game.Settings.Account;
using Orvane.Game.Settings.Options;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Settings.Options;

public sealed class OptionsMenuPanelTests
{
    [Fact]
    public void A_registered_player_comes_back_to_their_ship_from_another_device()
    {
        string email = $"{Guid.NewGuid()}@orvane.example";
        HomeVisit first = Open();
        Fill(first.Game, "registerButton", email, "1234");
        Assert.Matches("^Invalid password.*\n.*at least 5 letters", TextIn(first.Game, "passwordErrorText"));
        Assert.Equal(OwnerOf(first), TextIn(first.Game, "ownerText"));
        // One press leads back from the form, also while somebody writes there.
        first.Game.Click("emailField");
        first.Game.Press(Key.Escape);
        first.Game.Run(0.6f);
        Fill(first.Game, "registerButton", email, "12345");
        Assert.Equal(email, first.Player.Get<OvUser>().Email);
        Assert.Equal("New Account", first.Game.TextOf("registerButton"));
        Assert.Contains(email, first.Game.TextOf("AlertPanel(Clone)/message"));
        first.Game.Press(Key.Escape);
        first.Game.Run(0.6f);
        first.Game.Click("registerButton");
        Assert.Contains(email, first.Game.TextOf("OptionPanel(Clone)/content"));

        HomeVisit second = Open();
        second.Game.Click("loginButton");
        second.Game.Run(0.6f);
        // Their own ship has no address yet, so they are warned.
        Assert.EndsWith(OwnerOf(second), second.Game.TextOf("AlertPanel(Clone)/message"));
        second.Game.Press(Key.Escape);
        second.Game.Run(0.6f);
        // The game's own server doesn't know who has played on another computer.
        second.Do(static () => Configuration.Deployment = Configuration.Deployment with { ProgressFolder = "/ships" });
        Fill(second.Game, null, email, "wrong");
        Assert.StartsWith("Login Failed.", TextIn(second.Game, "emailErrorText"));
        Assert.EndsWith("in its place:\n/ships", second.Game.TextOf("AlertPanel(Clone)/message"));
        Assert.Equal("Wait.", second.Ask(static () =>
            LoginPanel.Explain(new("Wait.", ErrorCode.TooManyTries) { IsRefusal = true })));
        second.Game.Press(Key.Escape);
        second.Game.Run(0.6f);
        Fill(second.Game, null, email, "12345");
        second.Game.Run(3);
        second.Game.Settle();
        Assert.Equal(first.Player.Id, second.Ask(static () => UserManager.Instance.userLogin.UserId));
    }

    [Fact]
    public void A_language_that_the_server_refuses_changes_nothing()
    {
        HomeVisit visit = Open();
        visit.Player.SignInElsewhere();
        visit.Do(static () => GameLanguage.ChangeGameLanguage("de"));
        visit.Game.Settle();
        Assert.Equal(("en", ""),
            (visit.Ask(static () => My.User.LanguageKey),
                visit.Game.Stage.Platform.Prefs.GetText("currentSavedLanguageKey")));
    }

    [Fact]
    public void Only_languages_that_the_game_speaks_are_offered()
    {
        HomeVisit visit = Open();
        Bench game = visit.Game;
        game.Click("languageButton");
        game.Run(0.6f);
        Assert.Equal(["English", "German"],
            game.Ask(() => game.Named("LanguageButtonPanelParent").Children.Select(static button => button.Name)));
        game.Click("German");
        game.Run(0.6f);
        Assert.Equal("German", game.TextOf("languageButton"));
        game.Press(Key.Escape);
        game.Settle();
        Assert.NotEqual("de", visit.Player.Get<OvUser>().LanguageKey);
        visit.Do(static () => OptionsMenuPanel.Open());
        game.Run(0.6f);
        game.Click("languageButton");
        game.Run(0.6f);
        game.Click("German");
        game.Run(0.6f);
        game.Click("okButton");
        game.Settle();
        Assert.Equal("de", visit.Player.Get<OvUser>().LanguageKey);
    }

    [Fact]
    public void Escape_closes_the_menu_also_from_where_players_write_to_us()
    {
        Bench game = Open().Game;
        game.Click("contactUsButton");
        game.Run(0.6f);
        game.Press(Key.Escape);
        game.Run(1);
        Assert.False(game.IsShown("OptionsMenuPanel(Clone)"));
    }

    [Fact]
    public void Whoever_is_led_elsewhere_from_the_form_leaves_the_menu()
    {
        HomeVisit visit = Open();
        visit.Game.Click("registerButton");
        visit.Do(static () => MenuPanelController.CloseAllMenuPanels());
        visit.Game.Run(1);
        Assert.False(visit.Game.IsShown("OptionsMenuPanel(Clone)"));
    }

    /// <summary>A visitor at somebody else's computer would give the ship their address, or take it away.</summary>
    private static string OwnerOf(HomeVisit visit) => $"This account belongs to {visit.Player.Get<OvUser>().Name}'s ship.";

    private static HomeVisit Open()
    {
        HomeVisit visit = new(shipLevel: 2);
        visit.Game.ShowPanel(nameof(OptionsMenuPanel));
        return visit;
    }

    private static void Fill(Bench game, string? button, string email, string password)
    {
        if (button != null) game.Click(button);
        game.Run(0.2f);
        game.Do(() =>
        {
            game.Named("emailField").Get<TextField>()!.Value = email;
            game.Named("passwordField").Get<TextField>()!.Value = password;
        });
        game.Click("confirmButton");
        game.Run(0.6f);
    }

    private static string TextIn(Bench game, string name) => game.Named(name).Get<Text>()!.Value;
}
