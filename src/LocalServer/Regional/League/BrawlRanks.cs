using Orvane.Model.Records.League.Brawl;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// How everybody stands who fights for points. Made-up captains fight a few times a day; what it brings follows from the date.
/// </summary>
internal static class BrawlRanks
{
    private const int FightsADay = 3, HoursBetween = 24 / FightsADay, EvenChance = 50, MoreForTheBest = 15;

    /// <summary>The players in their order, the best first.</summary>
    public static List<Fighting> Of(World world, int season)
    {
        int fewest = LeagueSeason.Brawl(world).MinInRankAttackTimes;
        IEnumerable<Fighting> players = world.All<Campaign>(season)
            .Where(campaign => campaign.GameType == ChinaLeagueGameType.BrawlGame && campaign.AttackCount >= fewest)
            .Select(campaign => new Fighting(world.OwnerOf(campaign).Id, campaign));
        return [.. players.Concat(Neighbors(world, season)).OrderByDescending(static one => one.Campaign.Score)
            .ThenBy(static one => one.UserId)];
    }

    /// <summary>The player's rank from 1; 0 outside the ranks.</summary>
    public static int PlaceOf(Player player, int season) => Of(player.World, season).FindIndex(one => one.UserId == player.Id) + 1;

    public static ChinaLeagueBrawlUserInfoDesign Show(World world, Fighting fighting) => Show(world, fighting.UserId, fighting.Campaign);

    public static ChinaLeagueBrawlUserInfoDesign Show(World world, int userId, Campaign campaign) =>
        campaign.Tell(new ChinaLeagueBrawlUserInfoDesign
        {
            UserId = userId,
            UserName = People.Find(world, userId)?.Name,
            Season = campaign.Season % 100,
            CreateTime = $"{campaign.JoinDate:s}",
            BrawlScore = campaign.Score,
            RebornTimes = campaign.RebornTimes,
        });

    private static IEnumerable<Fighting> Neighbors(World world, int season)
    {
        ChinaLeagueBrawlData brawl = LeagueSeason.Brawl(world);
        List<BrawlScoreItem> stakes = brawl.GetBrawlScoreItemList();
        int captains = world.Tables.All<Captain>().Count;
        int fights = (int)((Campaigns.Until(world, season) - LeagueSeason.BeginOf(season)).TotalHours / HoursBetween);
        if (fights - FightsADay < brawl.MinInRankAttackTimes) yield break;
        foreach (int captain in Ladder.Neighbors(world))
        {
            Campaign campaign = Campaigns.Of(world, captain, ChinaLeagueGameType.BrawlGame, season);
            campaign.Score = brawl.StartBrawlScore;
            int chance = EvenChance + (captain * MoreForTheBest / captains);
            for (int fight = FightsADay; fight < fights; fight++)
            {
                int stake = stakes[Almanac.Draw(stakes.Count, captain, season, fight)].score;
                bool isWon = Almanac.Draw(100, fight, captain, season) < chance;
                campaign.Score = Math.Max(brawl.StartBrawlScore / 2, campaign.Score + (isWon ? stake : -stake));
            }
            yield return new(captain, campaign);
        }
    }

    public readonly record struct Fighting(int UserId, Campaign Campaign);
}
