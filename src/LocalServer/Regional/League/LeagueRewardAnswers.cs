/*
 * Shows and hands out two kinds of reward: stages, reached by a number of attacks, and first wins,
 * one for each arena. The campaign of the season holds all progress: AttackCount and WonArenaIds
 * say what is earned, TakenStageIds and TakenArenaIds what has been had. TakeStage and TakeWins
 * note a reward as taken and save the campaign before they grant it. TakeLeft collects the
 * remainder in one go, and StateOf gives the state shown for both kinds.
 */
using Orvane.Model.Records.League.Achievements;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What players get for their challenges in a season, and for the first win in each arena.</summary>
internal static class LeagueRewardAnswers
{
    public static ChinaLeagueBattleAchievementInfo Stages(Player player, int season)
    {
        Campaign campaign = Campaigns.Of(player.World, player.Id, ChinaLeagueGameType.LeagueGame, season);
        // The running season isn't over, as the comparison is strict.
        bool isOver = season < LeagueSeason.Now(player.World);
        return new() { InfoList = [.. player.World.Tables.All<LeagueStage>().Select(stage => Show(stage, campaign, isOver))] };
    }

    /// <summary>
    /// For a season that is over, games show what comes before the first
    /// reward that wasn't taken. So those that were taken come first.
    /// </summary>
    public static ChinaLeagueWinAchievementInfo Wins(Player player, int season)
    {
        Campaign campaign = Campaigns.Of(player.World, player.Id, ChinaLeagueGameType.LeagueGame, season);
        bool isOver = season < LeagueSeason.Now(player.World);
        // False sorts before true, and the sort keeps the order of equals. If 3 and 5 of five
        // arenas were taken in a season that is over, the list runs 3, 5, 1, 2, 4. In the running
        // season all keys are false, so the table's order stays.
        return new()
        {
            InfoList = [.. player.World.Tables.All<Arena>().OrderBy(arena => isOver && !campaign.TakenArenaIds.Contains(arena.ArenaId))
                .Select(arena => new ChinaLeagueWinAchievementDesign
                {
                    WinAchievementId = arena.ArenaId,
                    Ranking = arena.ArenaId,
                    RewardString = arena.FirstWinRewardString,
                    State = StateOf(campaign.WonArenaIds.Contains(arena.ArenaId), campaign.TakenArenaIds.Contains(arena.ArenaId)),
                })],
        };
    }

    /// <summary>Takes all that is due and wasn't fetched.</summary>
    public static string TakeLeft(Player player, Campaign campaign)
    {
        // Must be an array, not a lazy query. Run again after the ids are added below, the query
        // would find nothing left and the sum would be empty.
        LeagueStage[] stages = [.. player.World.Tables.All<LeagueStage>()
            .Where(stage => campaign.AttackCount >= stage.Amount && !campaign.TakenStageIds.Contains(stage.LeagueStageId))];
        Arena[] arenas = [.. player.World.Tables.All<Arena>()
            .Where(arena => campaign.WonArenaIds.Contains(arena.ArenaId) && !campaign.TakenArenaIds.Contains(arena.ArenaId))];
        // Marks the rewards in memory only. The caller has to save the campaign and deliver the
        // returned sum, or the rewards are lost or come twice.
        campaign.TakenStageIds.AddRange(stages.Select(static stage => stage.LeagueStageId));
        campaign.TakenArenaIds.AddRange(arenas.Select(static arena => arena.ArenaId));
        return OvResourceGroup.Sum([.. stages.Select(static stage => stage.RewardString),
            .. arenas.Select(static arena => arena.FirstWinRewardString)]);
    }

    [Serves("/WebApi/LeagueService/GetBattleAchievementInfo")]
    private static ChinaLeagueBattleAchievementInfo GetStages(Player player) => Stages(player, LeagueSeason.Now(player.World));

    [Serves("/WebApi/LeagueService/GetWinAchievementInfo")]
    private static ChinaLeagueWinAchievementInfo GetWins(Player player) => Wins(player, LeagueSeason.Now(player.World));

    [Serves("/WebApi/LeagueService/GetBattleAchievementReward")]
    private static ChinaLeagueBattleAchievementDesign TakeStage(Player player, int argument)
    {
        Campaign campaign = Campaigns.Of(player, ChinaLeagueGameType.LeagueGame);
        LeagueStage stage = player.World.Get<LeagueStage>(argument);
        if (campaign.AttackCount < stage.Amount) throw new Refusal("This is for {0} challenges.", stage.Amount);
        if (campaign.TakenStageIds.Contains(argument)) throw new Refusal("You have had this already.");
        // Noted and saved before the grant, so that a repeated request is refused by the check
        // above. The reply below then shows the stage as taken.
        campaign.TakenStageIds.Add(argument);
        player.Save(campaign);
        player.Grant(stage.RewardString, Rest.Comes);
        return Show(stage, campaign);
    }

    /// <summary>Takes one reward or several at once. What can't be had is told apart, and harms nothing.</summary>
    [Serves("/WebApi/LeagueService/GetWinAchievementReward")]
    private static ChinaLeagueWinAchievementRewardResult TakeWins(Player player, int[] argument)
    {
        Campaign campaign = Campaigns.Of(player, ChinaLeagueGameType.LeagueGame);
        // An id that is sent twice counts once. Otherwise 4, 4 would pass the test for due rewards
        // twice, and the loop below would grant arena 4 twice.
        int[] asked = [.. argument.Distinct()];
        int[] due = [.. asked.Where(id => campaign.WonArenaIds.Contains(id) && !campaign.TakenArenaIds.Contains(id))];
        // The lists are filled right here, before the due ids are added to TakenArenaIds; later,
        // each of them would also be reported as already received. An id that belongs to no arena
        // was never won, so it ends up in notReachIds and isn't looked up.
        ChinaLeagueWinAchievementRewardResult result = new()
        {
            successIds = due,
            alreadyReceivedIds = [.. asked.Where(campaign.TakenArenaIds.Contains)],
            notReachIds = [.. asked.Where(id => !campaign.WonArenaIds.Contains(id))],
        };
        campaign.TakenArenaIds.AddRange(due);
        player.Save(campaign);
        foreach (int id in due) player.Grant(player.World.Get<Arena>(id).FirstWinRewardString, Rest.Comes);
        return result;
    }

    /// <param name="isOver">What wasn't taken in time has come by letter.</param>
    private static ChinaLeagueBattleAchievementDesign Show(LeagueStage stage, Campaign campaign, bool isOver = false) => new()
    {
        BattleAchievementId = stage.LeagueStageId,
        Amount = stage.Amount,
        RewardString = stage.RewardString,
        State = StateOf(!isOver && campaign.AttackCount >= stage.Amount, campaign.TakenStageIds.Contains(stage.LeagueStageId)),
    };

    /// <summary>
    /// Taken goes before reached. A stage taken in a season that is over therefore still shows as
    /// taken, although Show then passes false for reached, while an untaken one shows 0.
    /// </summary>
    private static int StateOf(bool isReached, bool isTaken) =>
        isTaken ? LeagueAchievement.Taken : isReached ? LeagueAchievement.Waiting : 0;
}
