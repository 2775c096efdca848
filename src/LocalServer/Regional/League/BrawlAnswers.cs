using Orvane.Model.Records.Battle;
using Orvane.Model.Records.League.Brawl;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The league's game for points.</summary>
internal static class BrawlAnswers
{
    public static ChinaLeagueBrawlUserInfo Show(Player player)
    {
        int season = LeagueSeason.Now(player.World);
        return new()
        {
            UserInfo = BrawlRanks.Show(player.World, player.Id,
                Campaigns.Of(player.World, player.Id, ChinaLeagueGameType.BrawlGame, season)),
            ElectricArc = LeaguePurse.Arcs(player),
            StarDiamond = LeaguePurse.Diamonds(player),
            Ranking = BrawlRanks.PlaceOf(player, season),
        };
    }

    [Serves("/WebApi/BrawlService/GetUserInfo")]
    private static ChinaLeagueBrawlUserInfo GetUser(Player player) => Show(player);

    /// <summary>Only the players who get something in the end are shown.</summary>
    [Serves("/WebApi/BrawlService/GetRank")]
    private static ChinaLeagueBrawlRankInfo GetRanks(Player player, int argument)
    {
        World world = player.World;
        int season = LeagueSeason.Named(world, argument);
        List<BrawlRanks.Fighting> ranks = BrawlRanks.Of(world, season);
        Arena[] places = [.. world.Tables.All<Arena>()];
        return new()
        {
            UserList = [.. ranks.Take(places.Length).Select(one => BrawlRanks.Show(world, one))],
            RewardConfigList = [.. places.Select(place =>
                new ChinaLeagueBrawlRankEndRewardConfig
                {
                    Season = season % 100,
                    Ranking = place.ArenaId,
                    RewardString = place.BrawlRewardString,
                })],
            MyRanking = ranks.FindIndex(one => one.UserId == player.Id) + 1,
            MyBrawlScore = Campaigns.Find(player, ChinaLeagueGameType.BrawlGame, season)?.Score ?? 0,
        };
    }

    /// <summary>Sells points to a player who has lost them all.</summary>
    [Serves("/WebApi/BrawlService/Reborn")]
    private static ChinaLeagueBrawlUserInfo Revive(Player player)
    {
        Campaign campaign = Campaigns.Of(player, ChinaLeagueGameType.BrawlGame);
        ChinaLeagueBrawlData brawl = LeagueSeason.Brawl(player.World);
        if (!BrawlRules.IsOut(campaign.Score)) throw new Refusal("You still have points.");
        if (!brawl.CanComeBack(campaign.RebornTimes)) throw new Refusal("You have come back often enough this season.");
        LeaguePurse.PayDiamonds(player, brawl.RebornStarDiamond);
        campaign.RebornTimes++;
        campaign.Score = brawl.RebornAddBrawlScore;
        player.Save(campaign);
        return Show(player);
    }

    /// <summary>
    /// The battles that can still be watched, and a sum for each day since the first of them: games page back no further than to a day
    /// that has none.
    /// </summary>
    [Serves("/WebApi/BrawlService/GetScoreChangeRecord")]
    private static ChinaLeagueBrawlPointChangeRecordInfo GetLog(Player player)
    {
        DateTime today = player.Now.Date;
        List<BrawlDay> days = player.All<BrawlDay>().FindAll(day => day.Date >= BattleLog.FirstDay(today, player.World.Setting));
        int past = days.Select(day => (today - day.Date).Days).Append(0).Max();
        return new()
        {
            Records = [.. Battles.LogOf(player).Where(static battle => battle.BattleType == BattleType.NewLeagueBrawl).Select(Show)],
            DaylyScoreRecords = [.. Enumerable.Range(0, past + 1).Select(ago => today.AddDays(-ago)).Select(date =>
                new ChinaLeagueBrawlRebornRecordDesign { Time = $"{date:s}", Score = days.Find(day => day.Date == date)?.Score ?? 0 })],
        };
    }

    private static ChinaLeagueBrawlPointChangeRecordDesign Show(OvBattle battle) => new()
    {
        BattleId = battle.BattleId,
        AttackUserId = battle.AttackingUserId,
        DefendUserId = battle.DefendingUserId,
        AttackUserName = battle.AttackingOvUser?.Name,
        DefendUserName = battle.DefendingOvUser?.Name,
        AttackerScoreChange = BrawlRules.ScoresOf(battle).Attacker,
        DefenderScoreChange = BrawlRules.ScoresOf(battle).Defender,
        AttackUserAllianceName = battle.AttackingAllianceName,
        DefendUserAllianceName = battle.DefendingAllianceName,
        EndDate = $"{battle.BattleEndDate:s}",
    };
}
