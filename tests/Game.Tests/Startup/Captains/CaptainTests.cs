using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Startup.Captains;

namespace Orvane.Game.Tests.Startup.Captains;

public sealed class CaptainTests : Starts
{
    [Fact]
    public void A_new_player_hears_the_story_chooses_ship_face_and_name_and_lands_at_home()
    {
        Bench game = Start();
        Assert.Equal(nameof(GameSceneName.CreateRoleScene), game.Stage.Scenes.Active.Name);
        // Two pages that turn by themselves.
        game.Run(16);
        string first = game.TextOf("shipNameText");
        game.Click("nextButton");
        game.Run(1);
        string ship = game.TextOf("shipNameText");
        Assert.NotEqual(first, ship);
        game.Click("captainInfoButton");
        game.Run(1);
        // A press beside the card closes it, and the ships stay where they are.
        Assert.True(game.IsShown("CharacterInfoPopupPanel(Clone)"));
        Hands hands = new(game);
        hands.ClickAt(hands.Overboard);
        game.Run(1);
        Assert.False(game.IsShown("CharacterInfoPopupPanel(Clone)"));
        Assert.Equal(ship, game.TextOf("shipNameText"));
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);

        game.Click("loginButton");
        game.Click("loginConfirmButton");
        game.Click("LoginPanel(Clone)/emailField");
        game.Press(Key.Escape);
        game.Run(1);
        Assert.False(game.IsShown("LoginPanel(Clone)") || game.IsShown("OptionPanel(Clone)"));

        TextField name = game.Named("nameInputField").Get<TextField>()!;
        Assert.Equal("", name.Value);
        game.Click("confirmBtn");
        game.Run(1);
        Assert.Equal("Every captain has a name. Please write yours.", game.TextOf($"{Alert}/message"));
        game.Press(Key.Escape);
        game.Run(1);
        // The field waits for the name already.
        Assert.True(name.IsSelected);
        name.Value = "Pim Harbour";
        game.Press(Key.Enter);
        game.Settle();
        // An impatient hand does it again while the page turns.
        game.Press(Key.Enter);
        Wait(game);
        Assert.Equal(nameof(GameSceneName.MainScene), game.Stage.Scenes.Active.Name);
        game.Do(() => Assert.Equal(("Pim Harbour", ship),
            (My.User.Name,
                ShipManager.Instance.GetShipDesignById(My.Ship.ShipDesignId)!.ShipDesignName)));
        game.Do(() => Assert.Equal(ship, Assert.Single(My.User.UnlockedShipDesigns).ShipDesignName));
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Space)]
    public void Whoever_wants_no_story_gets_to_the_ships_by_a_key(Key key)
    {
        Bench game = Start();
        for (int press = 0; press < 5 && !game.IsShown("shipNameText"); press++)
        {
            game.Press(key);
            game.Run(2);
        }
        Assert.Equal((true, false), (game.IsShown("shipNameText"), game.IsShown("OptionPanel(Clone)")));
    }

    [Fact]
    public void Whoever_hammers_on_a_key_skips_the_story_but_not_the_choice_of_a_ship()
    {
        Bench game = Start();
        SceneObject scene = game.Stage.Scenes.Active;
        for (int press = 0; press < 30; press++)
        {
            game.Press(Key.Space);
            game.Run(0.3f);
        }
        Assert.Same(scene, game.Stage.Scenes.Active);
        Assert.True(game.IsShown("shipNameText"));
    }

    [Theory]
    [InlineData(nameof(GameSceneName.CreateRoleScene), false)]
    [InlineData(nameof(GameSceneName.IntroScene), true)]
    public void Escape_turns_no_page_of_the_story(string scene, bool asksToQuit)
    {
        Bench game = Start();
        game.LoadScene(scene);
        game.Run(1.5f);
        string told = game.TextOf("storyTexts");
        game.Press(Key.Escape);
        game.Run(1);
        Assert.Equal((told, asksToQuit), (game.TextOf("storyTexts"), game.IsShown("OptionPanel(Clone)")));
    }

    [Fact]
    public void Whoever_reads_no_English_begins_in_their_own_language()
    {
        Bench game = Start();
        game.Run(16);
        game.Click("languageButton");
        game.Run(1);
        game.Click("German");
        Wait(game);
        game.Run(16);
        Assert.Equal("Deutsch", game.TextOf("languageButton"));
    }

    [Fact]
    public async Task Whoever_chooses_a_ship_while_the_server_is_away_comes_aboard_when_it_is_back()
    {
        Bench game = Start();
        game.Run(16);
        await Server.Close();
        game.Named("nameInputField").Get<TextField>()!.Value = "Pim";
        game.Click("confirmBtn");
        game.Settle(1);
        await Server.Open();
        Wait(game);
        Assert.Equal(nameof(GameSceneName.MainScene), game.Stage.Scenes.Active.Name);
    }

    [Fact]
    public void Nobody_becomes_a_captain_by_tables_that_the_server_no_longer_has()
    {
        Bench game = Start();
        game.Do(() => game.Stage.Platform.Prefs.Set($"{Configuration.Instance.Server}ServerSettingVersion", -1));
        game.LoadScene(nameof(GameSceneName.CreateRoleScene));
        game.RunUntilShown(Alert);
        Assert.Equal("Design Version Mismatch Detected", game.TextOf($"{Alert}/message"));
        game.Click($"{Alert}/button");
        Wait(game);
        Assert.Equal(nameof(GameSceneName.CreateRoleScene), game.Stage.Scenes.Active.Name);
        Assert.False(game.IsShown(Alert));
    }

    [Fact]
    public void A_run_without_a_player_takes_what_comes()
    {
        Bench game = Start();
        game.Do(() => game.Stage.Find<CreateRoleSceneController>()!.TakeWhatComes());
        Wait(game);
        Assert.Equal(nameof(GameSceneName.MainScene), game.Stage.Scenes.Active.Name);
    }

    internal static IEnumerable<SceneObject> Ships(Bench game) =>
        game.Stage.Find<ShipCarousel>()!.Object.Children.Where(static child => child.Name == "shipImages");
}
