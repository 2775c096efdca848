using Orvane.Game.Visuals.Ship;

namespace Orvane.Game.Tests.Startup.Captains;

/// <summary>The longer way to a first ship.</summary>
public sealed class IntroTests : Starts
{
    private const string Taken = "Beatrix Moss";

    [Fact]
    public void Each_choice_has_its_page_and_the_ship_leaves_with_the_captain_who_was_chosen()
    {
        Bench game = Start();
        game.LoadScene(nameof(GameSceneName.IntroScene));
        GoOn(game);
        game.Click("she");
        game.Run(3);
        GoOn(game);
        game.Click("faceThree");
        game.Run(3);
        // Somebody else was quicker: what is offered instead is free.
        Write(game, Taken);
        game.Run(2);
        Assert.StartsWith("Username already taken.", game.TextOf("playerNameInputStatusText"));
        // Enter asks about a name, but doesn't take it yet.
        Write(game, "Pim Harbour");
        game.Press(Key.Enter);
        game.Run(1);
        Assert.Equal("Valid", game.TextOf("playerNameInputStatusText"));
        game.Click("confirmPlayerNameButton");
        game.Run(1.5f);
        Assert.Contains("Pim Harbour", game.TextOf("storyTexts"));
        GoOn(game);
        string first = game.TextOf("shipNameText");
        game.Click("nextButton");
        game.Run(1);
        string ship = game.TextOf("shipNameText");
        // A swipe draws the next ship after it, as the button does.
        game.Drag("touchScreen", new(120, 0));
        game.Run(1);
        Assert.False(game.TextOf("shipNameText") == first || game.TextOf("shipNameText") == ship);
        game.Drag("touchScreen", new(-120, 0));
        game.Run(1);
        Assert.Equal(ship, game.TextOf("shipNameText"));
        // So does a tap on the ship at that side.
        new Hands(game).ClickAt(Hands.MiddleOf(CaptainTests.Ships(game).MinBy(static image => image.Box.Offset.X)!));
        game.Run(1);
        Assert.NotEqual(ship, game.TextOf("shipNameText"));
        game.Click("previousButton");
        game.Run(1);
        Assert.Equal(ship, game.TextOf("shipNameText"));
        Assert.Null(game.Stage.Find<ThrusterAnimator1>());
        game.Click("confirmShipButton");
        game.Run(2);
        Assert.NotNull(game.Stage.Find<ThrusterAnimator1>());
        game.Run(4);
        game.Click("storyObjects");
        Wait(game);
        Assert.Equal(nameof(GameSceneName.MainScene), game.Stage.Scenes.Active.Name);
        game.Do(() => Assert.Equal(("Pim Harbour", GenderType.Female, RaceType.Black, ship), (My.User.Name,
            My.User.GenderType, My.User.RaceType, My.Ship.ShipDesign!.ShipDesignName)));
    }

    [Fact]
    public void A_player_can_choose_again_and_hears_when_the_server_is_away()
    {
        Bench game = Start();
        game.LoadScene(nameof(GameSceneName.IntroScene));
        GoOn(game);
        game.Click("he");
        game.Run(3);
        GoOn(game);
        game.Click("backButton");
        game.Run(2);
        Server.FailsFrom = "SetGenderType";
        game.Click("she");
        game.Run(15);
        Assert.True(game.IsShown("DisconnectionPanel(Clone)"));
    }

    private static void Write(Bench game, string name)
    {
        game.Do(() => game.Named("playerNameInputField").Get<TextField>()!.Value = name);
        game.Run(0.1f);
    }

    private static new void GoOn(Bench game)
    {
        game.Run(1.5f);
        game.Click("storyObjects");
        game.Run(2);
    }
}
