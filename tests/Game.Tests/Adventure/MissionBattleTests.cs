using Orvane.Game.Adventure.Story;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Home.Scene;
using Orvane.Game.Store;

namespace Orvane.Game.Tests.Adventure;

/// <summary>A fight between ships that a mission leads to, from its story to the story after it.</summary>
public sealed class MissionBattleTests
{
    private const int Stamp = 104, Objection = 10402, DryLicense = 10404, Parsnip = 126;
    private const string Welcome = "AlertPanel(Clone)/button";

    private readonly Player player = Player.AtHome(shipLevel: 10).ReadyFor(Stamp);

    [Fact]
    public void A_scan_tells_who_would_come_along_and_the_story_before_it_is_read_by_keys()
    {
        Bench game = player.PlayAboard();
        game.Do(static () => _ = OvsInputManager.Instance);
        game.GoToMission(Stamp);
        for (int i = 0; i < 100 && !game.IsShown("scanButton"); i++)
        {
            if (game.IsShown($"choice-{Objection}")) game.Click($"choice-{Objection}");
            game.Press(i % 2 == 0 ? Key.Space : Key.Enter);
            game.Run(1);
        }
        Assert.True(game.IsShown("scanButton"));
        Assert.Equal("???", game.TextOf("things/winText"));
        game.Click("scanButton");
        game.Settle(6);
        Assert.Equal("Captain Parsnip", game.TextOf("things/winText"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_won_fight_brings_the_mission_to_its_end_and_somebody_new_aboard_even_if_the_game_ends_in_it(bool closesGame)
    {
        Bench game = player.PlayAboard();
        game.GoToMission(Stamp);
        for (int i = 0; i < 400 && game.Stage.Find<BattleStoryPanel>() == null; i++)
        {
            string[] buttons = [$"choice-{Objection}", "continueButton", "okButton", "matchmakingStartBattleButton", "gameOverButton"];
            foreach (string next in buttons)
                if (game.IsShown(next))
                {
                    if (next == "gameOverButton") Greet(game);
                    // A panel that is just opening can't be hit yet.
                    game.Run(0.5f);
                    game.Click(next);
                    break;
                }
            game.Do(() => game.Stage.Find<StorySceneController>()?.teller.Tap());
            game.Run(1);
            if (!closesGame || game.Stage.Find<BattleSceneController>() is not { allowInput: true }) continue;
            game = player.Start();
            closesGame = false;
        }
        Assert.NotNull(game.Stage.Find<BattleStoryPanel>());
        Assert.Contains(Stamp, player.Get<OvUser>().CompletedMissionDesignIds);
        Assert.Equal(0, player.Get<OvUser>().PVPAttackWins);
        Assert.Contains(player.All<OvMainCharacter>(), static member => member.CharacterDesignId == Parsnip);
        for (int i = 0; i < 60 && game.Stage.Find<MainSceneController>() == null; i++)
        {
            game.Do(() => game.Stage.Find<BattleStoryPanel>()?.teller.Tap());
            foreach (string next in new[] { "continueButton", "gameOverButton", "endStoryButton" })
                if (game.IsShown(next)) game.Click(next);
            game.Run(1);
        }
        Assert.NotNull(game.Stage.Find<MainSceneController>());
    }

    [Fact]
    public void A_story_shows_what_it_brings_and_then_its_last_words()
    {
        Bench game = player.PlayAboard();
        game.GoToMission(Stamp);
        Read(game);
        // Taps lead through the texts, but only "Continue" ends the mission.
        game.Click("storyTapButton");
        game.Run(3);
        Assert.False(game.IsShown("gameOverButton"));
        game.Click("continueButton");
        game.RunUntilShown("gameOverButton");
        Greet(game);
        Assert.Equal("TAP to continue", game.TextOf("gameOverText"));
        // Nobody was beaten.
        Assert.False(game.IsShown("bannerImage"));
        // Whoever looks at a prize and goes on sees who speaks.
        game.Do(static () => InfoCards.ShowItemInfoPanel(Lookups.Current.ListOf<ItemDesign>()[0]));
        game.Run(1);
        game.Do(VictoryPanel.Shown!.HandleClose);
        game.Run(1);
        Assert.False(game.Ask(static () => MenuPanelController.IsMenuPanelOpen));
        game.RunUntilShown("storyMainText");
        game.Click("storyTapButton");
        game.Run(1);
        Assert.StartsWith("Stamped. You are a captain", game.TextOf("storyMainText"));
        Read(game);
        game.Click("continueButton");
        game.RunUntilHome();
    }

    private static void Read(Bench game)
    {
        for (int i = 0; i < 100 && !game.IsShown("continueButton"); i++)
        {
            game.Click(game.IsShown($"choice-{DryLicense}") ? $"choice-{DryLicense}" : "storyTapButton");
            game.Run(0.7f);
        }
    }

    /// <summary>Who has come along with the mission stands on the panel, and is told of.</summary>
    private static void Greet(Bench game)
    {
        game.RunUntilShown(Welcome);
        Assert.Contains("Captain Parsnip", game.TextOf("AlertPanel(Clone)/message"));
        game.Click(Welcome);
    }
}
