using Orvane.Game;
using Orvane.Game.Battle.Service;
using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Game.Home.Scene;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Arena;
using Orvane.Game.Regional.League.Home;
using Orvane.Game.Regional.League.Supplies;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>The regional league, for players of a regional server.</summary>
public static class Leagues
{
    private const int StarDiamond = 61, SomeDiamonds = 50, HeldArena = 4;
    private const float LongestWay = 30;

    private static readonly ChinaLeagueDataType[] shown =
    [
        ChinaLeagueDataType.RequestChinaLeagueMainInfo, ChinaLeagueDataType.RequestChinaLeagueRankInfo,
        ChinaLeagueDataType.RequestChinaLeagueBattleAchievementInfo, ChinaLeagueDataType.RequestChinaLeagueWinAchievementInfo,
        ChinaLeagueDataType.RequestChinaLeagueShopInfo, ChinaLeagueDataType.RequestChinaLeagueHonorRankInfo,
        ChinaLeagueDataType.RequestChinaLeagueBrawlUserInfo, ChinaLeagueDataType.RequestChinaLeagueBrawlRankInfo,
        ChinaLeagueDataType.RequestChinaLeagueUserInfo,
        ChinaLeagueDataType.RequestChinaLeagueBrawlPointChangeRecordInfo,
    ];

    /// <summary>From home into one of the league's games, until the ship there has arrived.</summary>
    public static Bench GoToLeague(this Bench game, ChinaLeagueGameType type)
    {
        if (game.Stage.Find<MainSceneController>() == null) game.Show(nameof(GameSceneName.MainScene));
        game.Do(() => LeagueEntrance.Instance!.LoadShipList(type));
        game.RunUntil(() => game.Stage.Find<LeagueMainSceneController>() is { gameReady: true }, LongestWay);
        game.Run(1);
        // What the day has brought is shown by itself.
        game.Do(() => game.Stage.Find<ChinaLeagueDailyDeliveryPanel>()?.CloseMenu());
        game.Run(1);
        return game;
    }

    /// <summary>From the league's home into a battle for an arena of somebody else's, or for points.</summary>
    public static void GoToLeagueBattle(this Bench game, ChinaLeagueGameType type)
    {
        if (type == ChinaLeagueGameType.BrawlGame) game.Do(() => game.Stage.Find<LeagueChallenges>()!.OnClickBrawlBattle());
        else
        {
            game.ShowPanel(nameof(ChinaLeagueRankPanel));
            // The player's own is shown first, and nobody fights for that.
            game.Do(() => game.Stage.Find<ChinaLeagueRankItem>()!.SetData(
                ChinaLeagueManager.Instance.ChinaLeagueRankInfo!.RankList!.Last(static arena => arena.UserId != My.User.Id)));
            game.Do(() => game.Stage.Find<ChinaLeagueRankItem>()!.OnClickPvP());
        }
        game.RunUntil(() => game.Stage.Scenes.Active.Name == nameof(GameSceneName.BattleScene), LongestWay);
    }

    /// <summary>
    /// The player has joined both games, with some diamonds in the purse, and the game knows all that the league's panels show.
    /// </summary>
    public static Player JoinLeague(this Player player, Bench game)
    {
        player.Do(static owner => owner.Receive(new(CurrencyType.Item, SomeDiamonds, StarDiamond), Rest.Comes));
        Ask(ChinaLeagueDataType.ChinaLeagueMainData, "0");
        foreach (string gameType in new[] { "1", "2" }) Ask(ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame, gameType);
        foreach (ChinaLeagueDataType type in shown) Ask(type, "0");
        Ask(ChinaLeagueDataType.RequestChinaLeagueHonorRankUserInfo, "7");
        game.Do(static () => BattleManager.Instance.GetChinaLeagueBattles(null, 10, 0, ChinaLeagueGameType.LeagueGame));
        game.Settle();
        return player;

        void Ask(ChinaLeagueDataType type, string argument)
        {
            game.Do(() => ChinaLeagueManager.Instance.RequestChinaLeagueInfo(type, null, argument, isautoClose: true));
            game.Settle();
        }
    }

    /// <summary>Attacks and defenses of the last two days, in both games. The last one has won an arena.</summary>
    public static Player FightInLeague(this Player player)
    {
        Side own = new(player.Get<OvUser>(), player.Get<OvShip>().ShipId, "Aurora");
        Side other = new(new() { Id = 7, Name = "Ada Thrum" }, 0, "Thin Ice");
        foreach ((BattleType type, string stakes) in new[] { (BattleType.NewLeague, "5,4,4,11"), (BattleType.NewLeagueBrawl, "300") })
        {
            DateTime end = player.Now;
            foreach (OutcomeType outcome in new[] { OutcomeType.AttackerWon, OutcomeType.DefenderWon, OutcomeType.Draw })
                foreach ((Side attacker, Side defender) in new[] { (own, other), (other, own) })
                {
                    end = end.AddHours(-3);
                    player.Save(new OvBattle
                    {
                        BattleType = type, OutcomeType = outcome, ClientOutcomeType = outcome, ServerOutcomeType = outcome,
                        AdventureXml = stakes, BattleDate = end, BattleEndDate = end, RandomSeed = 1,
                        AttackingUserId = attacker.User.Id, AttackingUserXml = attacker.User.Serialize(),
                        AttackingShipId = attacker.Ship, AttackingShipName = attacker.Name,
                        DefendingUserId = defender.User.Id, DefendingUserXml = defender.User.Serialize(),
                        DefendingShipId = defender.Ship, DefendingShipName = defender.Name,
                    });
                }
        }
        player.Do(static own =>
        {
            own.Save(new BrawlDay { Date = own.Now.Date.AddDays(-1) });
            own.Save(new BrawlDay { Date = own.Now.Date, Score = 300 });
            own.Save(new Campaign
            {
                GameType = ChinaLeagueGameType.LeagueGame, Season = SeasonOf(own), JoinDate = own.Now.AddDays(-2),
                AttackCount = 3, AttackWinCount = 1, AttackDrawCount = 1, DefendCount = 3, DefendWinCount = 1, DefendDrawCount = 1,
                WonArenaIds = [HeldArena], TopRanking = HeldArena,
            });
        });
        return player.HoldArena(HeldArena, TimeSpan.FromHours(3));
    }

    /// <summary>An arena has been the player's for so long, and will be for another day.</summary>
    public static Player HoldArena(this Player player, int arena, TimeSpan time)
    {
        player.Do(own => own.Save(new ArenaStay
        {
            Season = SeasonOf(own),
            ArenaId = arena,
            UserId = own.Id,
            Begin = own.Now - time,
            End = own.Now.AddDays(1),
            IsKept = true,
        }));
        return player;
    }

    private static int SeasonOf(LocalServer.Player own) => own.Now.Year * 100 + own.Now.Month;

    /// <summary>One of the two in a battle.</summary>
    private sealed record Side(OvUser User, int Ship, string Name);
}
