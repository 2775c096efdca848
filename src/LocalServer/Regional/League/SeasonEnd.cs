using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What seasons of the league have brought. It is worked out when the player comes back, and waits in the inbox.</summary>
internal static class SeasonEnd
{
    public static void Settle(Player player)
    {
        IEnumerable<Campaign> campaigns = player.All<Campaign>()
            .Where(campaign => !campaign.IsSettled && campaign.Season < LeagueSeason.Now(player.World));
        foreach (Campaign campaign in campaigns)
        {
            campaign.IsSettled = true;
            SendLeft(player, campaign);
            player.Save(campaign);
            if (campaign.AttackCount == 0) continue;
            if (campaign.GameType == ChinaLeagueGameType.BrawlGame) EndBrawl(player, campaign.Season);
            else EndLadder(player, campaign.Season);
        }
    }

    /// <summary>All that was due in a season that is over, and that the player hasn't fetched.</summary>
    public static void SendLeft(Player player, Campaign campaign)
    {
        string left = campaign.GameType == ChinaLeagueGameType.LeagueGame ? LeagueRewardAnswers.TakeLeft(player, campaign) : "";
        if (left != "") Inbox.Deliver(player, $"This still waited for you in My Season. The season is over, but it is yours.", left);
    }

    private static void EndLadder(Player player, int season)
    {
        Inbox.Deliver(player, $"The league's season is over. This is for everybody who has fought in it.",
            LeagueSeason.Ladder(player.World).RewardString1 ?? "");
        ILookup<int, Ladder.Honored> honors = Ladder.Honors(player.World, season);
        foreach (Arena arena in player.World.Tables.All<Arena>())
            if (honors[arena.ArenaId].FirstOrDefault().UserId == player.Id)
                Inbox.Deliver(player, $"Nobody has more honor in arena {arena.ArenaId}. The season is over.", arena.RewardString);
    }

    private static void EndBrawl(Player player, int season)
    {
        int place = BrawlRanks.PlaceOf(player, season), fewest = LeagueSeason.Brawl(player.World).MinInRankAttackTimes;
        FormattableString result = $"The brawl is over, and you have come in at place {place}.";
        if (player.World.Tables.Find<Arena>(place) is { } prize) Inbox.Deliver(player, result, prize.BrawlRewardString);
        else if (place > 0) Inbox.Tell(player, result);
        else Inbox.Tell(player, $"The brawl is over. Only captains who attack {fewest} times or more get a place.");
    }
}
