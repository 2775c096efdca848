using Orvane.Game.Adventure.Fights;
using Orvane.Game.Adventure.Story;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Tests.Galaxy;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Adventure;

/// <summary>The server is away just when a mission ends that only the game has seen.</summary>
public sealed class LostEndTests : IDisposable
{
    private const int Stamp = 104, Queue = 10403;

    private readonly RestartingServer server = new();

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_won_fight_counts_when_the_server_is_back(bool closesGame)
    {
        Player player = Player.AtHome(10, server).ReadyFor(Stamp);
        player.Data = new MemoryFiles();
        Bench game = WinUnheard(player);
        int before = Learned(player);
        if (closesGame) game = player.Start();
        else game.Click("AlertPanel(Clone)/button");
        game.RunUntilShown("AlertPanel(Clone)");
        Assert.Equal("It counts now: the server has heard how it ended.", game.TextOf("AlertPanel(Clone)/message"));
        game.Click("AlertPanel(Clone)/button");
        game.RunUntilHome();
        Assert.Equal(OutcomeType.AttackerWon, player.All<OvBattle>().Single().OutcomeType);
        Assert.True(Learned(player) > before);
        game.Do(() => Assert.Equal(Learned(player), My.Ship.OvMainCharacters.Sum(static member => member.Xp)));

        // Once is enough.
        game = player.Start();
        game.RunUntilHome();
        Assert.False(game.IsShown("AlertPanel(Clone)"));
    }

    [Fact]
    public void A_fight_that_was_given_up_elsewhere_is_said_not_to_count()
    {
        Player player = Player.AtHome(10, server).ReadyFor(Stamp);
        player.Data = new MemoryFiles();
        WinUnheard(player);
        player.Do(static own => own.Delete(own.Get<OvBattle>()));
        Bench game = player.Start();
        game.RunUntilShown("AlertPanel(Clone)");
        Assert.Equal("Your last mission could not be counted. That isn't there any more.", game.TextOf("AlertPanel(Clone)/message"));
        game.Click("AlertPanel(Clone)/button");
        game.RunUntilHome();
    }

    /// <summary>Nobody could say what has become of the choice.</summary>
    [Fact]
    public void A_choice_that_was_not_heard_leads_to_a_new_start_and_costs_nothing()
    {
        Player player = Player.AtHome(10, server).ReadyFor(Stamp);
        Bench game = player.PlayAboard();
        game.GoToMission(Stamp);
        server.Stop();
        for (int taps = 0; taps < 80 && !game.IsShown("AlertPanel(Clone)"); taps++)
        {
            game.Click(game.Stage.Find<StorySelection>()?.Object.Name
                ?? (game.IsShown("continueButton") ? "continueButton" : "storyTapButton"));
            game.Run(1);
        }
        server.Restart();
        game.Click("AlertPanel(Clone)/button");
        game.Run(0.5f);
        Assert.Equal("LoadingScene", game.Stage.Scenes.Active.Name);
        game.RunUntilHome();
        Assert.Empty(player.Get<OvUser>().DailyMissionsAttempted);
    }

    [Fact]
    public void What_the_server_has_heard_is_not_told_again_even_if_the_game_breaks_off_then()
    {
        Player player = Player.AtHome(10, server).ReadyFor(Stamp);
        player.Data = new MemoryFiles();
        Bench game = BeginFight(player);
        game.Click("autoBattleButton");
        game.RunUntil(() => player.All<OvBattle>().Single().OutcomeType == OutcomeType.AttackerWon);
        game.Run(1);

        game = player.Start();
        game.RunUntilHome();
        Assert.False(game.IsShown("AlertPanel(Clone)"));
    }

    private Bench WinUnheard(Player player)
    {
        Bench game = BeginFight(player);
        server.Stop();
        game.Click("autoBattleButton");
        game.RunUntilShown("AlertPanel(Clone)");
        Assert.EndsWith("it counts as soon as the server is back.", game.TextOf("AlertPanel(Clone)/message"));
        server.Restart();
        return game;
    }

    private static Bench BeginFight(Player player)
    {
        Bench game = player.PlayAboard();
        game.GoToGroundBattle(Stamp, Queue);
        game.Run(1);
        game.Do(static () =>
        {
            AdventureSceneController scene = AdventureSceneController.Instance!;
            foreach (CrewAdventureFigure figure in scene.uiManager.inventoryCharacterScroller.Object.GetAllBelow<CrewAdventureFigure>()
                .Take(GroundBattle.Places).ToArray())
                scene.AddCrewToBattle((CharacterAdventureEntity)figure.Member);
        });
        game.Click("startAdventureButton");
        game.Run(2);
        return game;
    }

    private static int Learned(Player player) => player.All<OvMainCharacter>().Sum(static member => member.Xp);
}
