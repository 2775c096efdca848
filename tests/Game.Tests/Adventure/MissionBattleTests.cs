using Orvane.Game.Adventure.Story;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;

namespace Orvane.Game.Tests.Adventure;

/// <summary>A fight between ships that a mission leads to, from its story to the story after it.</summary>
public sealed class MissionBattleTests
{
    private const int Stamp = 104, Objection = 10402, Parsnip = 126;

    private readonly Player player = Player.AtHome(shipLevel: 10).ReadyFor(Stamp);

    [Fact]
    public void A_won_fight_brings_the_mission_to_its_end_and_somebody_new_aboard()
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
}
