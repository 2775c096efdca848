using Orvane.Game.Battle.Service;
using Orvane.Headless;

namespace Orvane.Game.Tests.Competition.Starlog;

/// <summary>Somebody was there while the player was away.</summary>
public sealed class ReplayTests
{
    [Fact]
    public void An_attack_on_a_ship_whose_captain_was_away_is_watched_from_the_cup_at_home()
    {
        using RestartingServer server = new(judge: new BattleJudge());
        Player player = Player.AtHome(shipLevel: 3, server);
        player.Clock.Move(TimeSpan.FromDays(2));
        Bench game = player.Start();
        game.Run(20);
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        game.Do(() => Assert.NotEmpty(BattleManager.Instance.GetPvPBattleList()));

        game.ShowPanel("LadderMenuPanel");
        game.Run(1);
        game.PutGiftAside();
        game.Click("replayButton");
        game.Run(15);
        Assert.Contains(game.Stage.Scenes.Active.Name, new[] { "InspectScene", "BattleScene" });
        game.Do(() => Assert.NotNull(BattleManager.Instance.currentBattle));
    }
}
