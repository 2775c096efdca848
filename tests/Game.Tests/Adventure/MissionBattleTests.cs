using Orvane.Game.Adventure.Story;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Adventure;

/// <summary>A fight between ships that a mission leads to, from its story to the story after it.</summary>
public sealed class MissionBattleTests
{
    private const int Stamp = 104, Objection = 10402, DryLicense = 10404, Parsnip = 126;
    private const string Welcome = "AlertPanel(Clone)/button";

    private readonly Player player = Player.AtHome(shipLevel: 10).ReadyFor(Stamp);

    [Fact]
    public void A_scan_tells_who_would_come_along()
    {
        Bench game = player.PlayAboard();
        game.GoToMission(Stamp);
        for (int i = 0; i < 100 && !game.IsShown("scanButton"); i++)
        {
            foreach (string next in new[] { $"choice-{Objection}", "continueButton" })
                if (game.IsShown(next)) game.Click(next);
            game.Do(() => game.Stage.Find<StorySceneController>()?.teller.Tap());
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
        // Who asks to come along is welcomed after that.
        Assert.False(game.IsShown(Welcome));
        for (int i = 0; i < 20 && !game.IsShown(Welcome); i++)
        {
            game.Do(() => game.Stage.Find<BattleStoryPanel>()?.teller.Tap());
            game.Run(1);
        }
        Assert.Contains("Captain Parsnip", game.TextOf("AlertPanel(Clone)/message"));
        game.Click(Welcome);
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
    public void A_mission_greets_a_player_who_comes_back_after_a_defeat_and_tells_nothing_twice()
    {
        Bench game = player.PlayAboard();
        game.GoToMission(Stamp);
        string first = game.TextOf("storyMainText");
        OvBattle lost = new() { BattleType = BattleType.Mission, MissionEventId = Objection };
        game.Do(() => new BattleEnd(lost, OutcomeType.DefenderWon, IsReplay: false, null).Show());
        game.Run(3);
        game.Click("gameOverButton");
        game.Run(1);
        game.GoToMission(Stamp);
        Assert.NotEqual(first, game.TextOf("storyMainText"));
        Assert.Equal("Once more? I've kept your place.", game.TextOf("storyMainText"));
        for (int taps = 0; taps < 10 && !game.IsShown($"choice-{Objection}"); taps++)
        {
            game.Click("storyTapButton");
            game.Run(0.7f);
        }
        game.Click($"choice-{Objection}");
        game.Run(0.7f);
        // At once on to the fight.
        Assert.Equal("InspectScene", game.Stage.Scenes.Active.Name);
    }

    [Fact]
    public void A_click_anywhere_leads_through_a_story_to_what_its_last_words_bring()
    {
        Bench game = player.PlayAboard();
        game.GoToMission(Stamp);
        string told = "";
        for (int i = 0; i < 100 && game.Stage.Find<VictoryPanel>() == null; i++)
        {
            if (game.IsShown("storyMainText")) told = game.TextOf("storyMainText");
            game.Click(game.IsShown($"choice-{DryLicense}") ? $"choice-{DryLicense}" : "storyTapButton");
            game.Run(0.7f);
        }
        Assert.StartsWith("When the stamp came down", told);
        game.RunUntilShown(Welcome);
        game.Click(Welcome);
        game.Click("gameOverButton");
        game.RunUntilHome();
    }
}
