using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Regional.League;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Regional.League;

public sealed class LeagueReplayTests
{
    [Fact]
    public void An_attack_on_the_players_arena_is_watched_from_the_league_and_leads_back_there()
    {
        using RestartingServer server = new(judge: new BattleJudge(), isRegional: true);
        Player holder = Player.AtHome(4, server);
        holder.Change<OvUser>(user => user.LastHeartBeatDate = holder.Now);
        holder.HoldArena(5, TimeSpan.FromHours(1));
        holder.Clock.Move(TimeSpan.FromHours(23));
        Bench game = holder.Start();
        game.Run(20);
        holder.JoinLeague(game);
        game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        game.Do(LeagueMenus.OpenBattleLog);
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
        game.Click("escapeButton");
        game.Run(8);
        Assert.Equal("LeagueMainScene", game.Stage.Scenes.Active.Name);
    }
}
