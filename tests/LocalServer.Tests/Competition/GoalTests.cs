using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;

namespace Orvane.ServerTests.Competition;

public sealed class GoalTests
{
    [Fact]
    public void Whoever_asks_how_far_they_are_with_one_goal_hears_of_all_that_have_gone_on()
    {
        Player player = Player.AtHome(4);
        player.Ask("/AchievementService/ListAchievementsOfAUser");
        Dictionary<int, int> before = player.All<OvAchievement>()
            .ToDictionary(static own => own.AchievementId, static own => own.ProgressValue);
        player.Change<OvUser>(static user => (user.PVPAttackWins, user.PVPDefenceWins) = (user.PVPAttackWins + 1, user.PVPDefenceWins + 1));
        int[] told = [.. player.Ask("/AchievementService/CheckAchievement", ("achievementId", before.Keys.Min())).Descendants("Achievement")
            .Select(static own => (int)own.Attribute("AchievementId")!)];
        int[] further = [.. player.All<OvAchievement>().Where(own => own.ProgressValue != before[own.AchievementId])
            .Select(static own => own.AchievementId)];
        Assert.True(further.Length > 1);
        Assert.Empty(further.Except(told));
    }
}
