/*
 * Checks that goals follow what is written in a player's records. Each test takes a new captain,
 * changes user, ship, star or goal records directly instead of playing for them, and then asks the
 * achievement and user services or Goals.Of. Results are mostly compared with a value noted before
 * the change, so the starting numbers don't matter.
 */
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Competition;

public sealed class GoalTests
{
    [Fact]
    public void Whoever_asks_how_far_they_are_with_one_goal_hears_of_all_that_have_gone_on()
    {
        Player player = Player.AtHome(4);
        player.Ask("/AchievementService/ListAchievementsOfAUser");
        // Noted after the list was asked for once, so that only the two wins below can move a
        // goal. ToDictionary throws if a goal had two records.
        Dictionary<int, int> before = player.All<OvAchievement>()
            .ToDictionary(static own => own.AchievementId, static own => own.ProgressValue);
        player.Change<OvUser>(static user => (user.PVPAttackWins, user.PVPDefenceWins) = (user.PVPAttackWins + 1, user.PVPDefenceWins + 1));
        // Only the goal with the lowest id is asked about, yet the reply has to name the others
        // that moved too.
        int[] told = [.. player.Ask("/AchievementService/CheckAchievement", ("achievementId", before.Keys.Min())).Descendants("Achievement")
            .Select(static own => (int)own.Attribute("AchievementId")!)];
        int[] further = [.. player.All<OvAchievement>().Where(own => own.ProgressValue != before[own.AchievementId])
            .Select(static own => own.AchievementId)];
        // With one goal or none the next check would prove nothing about the others.
        Assert.True(further.Length > 1);
        Assert.Empty(further.Except(told));
    }

    [Fact]
    public void What_was_reached_once_counts_for_each_step_that_asks_for_it()
    {
        Player player = Player.AtHome(4);
        // They have lost some again, and are in their second fleet.
        player.Change<OvUser>(static user => (user.HighestTrophy, user.Trophy, user.TotalSupplyDonation, user.AllianceSupplyDonation) =
            (460, 440, 100, 60));
        // The three steps are collected in turn from the same numbers: what stairs-1 has taken as
        // reached must still be there for stairs-2.
        Assert.All(["stairs-1", "stairs-2", "hands-1"], step =>
            Assert.Null(player.Ask("/AchievementService/CollectAchievement", ("achievementKey", step)).Refusal()));
    }

    [Fact]
    public void A_star_that_was_explored_by_waiting_counts_once_the_ship_has_left_it()
    {
        const int Star = 3;
        Player player = Player.AtHome(4);
        player.Change<OvShip>(ship => (ship.DestinationStarSystemId, ship.NextStarSystemArrivalDate) = (Star, player.Now));
        // Saved without a percentage, so the star starts at 0; the record is kept because its id
        // is needed for the change below.
        OvUserStarSystem star = player.Save(new OvUserStarSystem { UserId = player.Id, StarSystemId = Star });
        int before = Explored();
        player.Clock.Move(TimeSpan.FromDays(60));
        // Sixty days at the star change nothing in the count as long as the stored percentage is
        // still the old one.
        Assert.Equal(before, Explored());
        // That is written down when the ship leaves.
        player.Change<OvUserStarSystem>(static known => known.ExplorationPercentage = 100, star.UserStarSystemId);
        Assert.Equal(before + 1, Explored());

        // Several goals can be of the Explorer type, so the highest progress among them is taken.
        int Explored() => player.See(static own => Goals.Of(own).Where(static goal =>
            goal.AchievementDesign!.AchievementType == AchievementType.Explorer).Max(static goal => goal.ProgressValue));
    }

    [Fact]
    public void Whoever_has_pinned_a_badge_can_show_their_own_face_again()
    {
        Player player = Player.AtHome(4);
        int face = player.Get<OvUser>().IconSpriteId;
        int badge = player.See(static own =>
        {
            // Marked as collected by hand, which makes the badge usable without reaching the goal
            // first.
            OvAchievement goal = Goals.Of(own)[0];
            goal.Collected = true;
            return own.Save(goal).AchievementId;
        });
        Assert.Null(player.Ask("/UserService/UseIconForAchievement", ("achievementId", badge)).Refusal());
        Assert.NotEqual(face, player.Get<OvUser>().IconSpriteId);
        // The id 0 takes the badge off, and the icon has to be the one noted at the start.
        Assert.Null(player.Ask("/UserService/UseIconForAchievement", ("achievementId", 0)).Refusal());
        Assert.Equal(face, player.Get<OvUser>().IconSpriteId);
    }
}
