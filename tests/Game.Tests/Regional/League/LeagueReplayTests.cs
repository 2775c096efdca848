using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Season;

namespace Orvane.Game.Tests.Regional.League;

public sealed class LeagueReplayTests
{
    [Theory]
    [InlineData(true, "LeagueMainScene")]
    [InlineData(false, "MainScene")]
    public void An_attack_on_the_players_arena_is_watched_from_their_side_and_leads_back(bool isInLeague, string home)
    {
        using RestartingServer server = new(judge: new BattleJudge(), isRegional: true);
        Player holder = Player.AtHome(4, server);
        holder.Change<OvUser>(user => user.LastHeartBeatDate = holder.Now);
        holder.HoldArena(5, TimeSpan.FromHours(1));
        holder.Clock.Move(TimeSpan.FromHours(23));
        Bench game = holder.Start();
        game.Run(20);
        game.PutGiftAside();
        holder.JoinLeague(game);
        if (isInLeague)
        {
            game.GoToLeague(ChinaLeagueGameType.LeagueGame);
            game.Do(LeagueMenus.OpenBattleLog);
        }
        else
        {
            game.ShowPanel(nameof(ChinaLeagueMainExtendPanel));
            game.Click("battlesTab");
        }
        game.Settle(1);
        game.PutGiftAside();
        game.Click("replayButton");
        game.Run(15);
        game.Do(() =>
            Assert.Equal(BattleManager.Instance.currentBattle!.AttackingShipName,
                game.Stage.Find<MatchmakingController>()!.TargetOvShip!.ShipName));
        game.Click("matchmakingStartBattleButton");
        game.RunUntilShown("escapeButton");
        game.Run(5);
        game.Do(() =>
        {
            BattleSceneUIManager display = game.Stage.Find<BattleSceneUIManager>()!;
            Assert.Same(game.Stage.Find<BattleSceneController>()!.defendingShipEntity, display.uiShipEntity);
            Assert.Equal((true, "Enemy", "My ship"),
                (display.ShowsControls, display.attackerCaption.Value, display.defenderCaption.Value));
        });
        game.Click("escapeButton");
        game.Run(8);
        Assert.Equal(home, game.Stage.Scenes.Active.Name);
    }
}
