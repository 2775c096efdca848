using Orvane.Game.Competition.Ladder;
using Orvane.Game.Engine.Menus;
using Orvane.Game.Net.Account;
using Orvane.Game.Store.Tasks;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;

namespace Orvane.Game.Tests.Competition.Ladder;

/// <summary>What the cup at home leads to.</summary>
public sealed class LadderTests
{
    [Fact]
    public void A_reward_is_collected_once_and_the_next_step_of_the_chain_begins()
    {
        HomeVisit visit = new(shipLevel: 3, prepare: static player => player.Save(Changed(player, static user => user.PVPAttackWins = 1)));
        int before = visit.Player.Get<OvUser>().Credits;
        visit.Ask(() => LadderMenuPanel.Open(LadderMenuTab.Achievements));
        visit.Game.Settle();
        OvAchievement first = visit.Ask(() => AchievementManager.Instance.GetAvailableAchievements().Find(static own => own.AchievementDesignId == 1)!);
        Assert.Equal(1, first.ProgressValue);

        for (int i = 0; i < 2; i++)
        {
            visit.Ask(() => { AchievementManager.Instance.CollectAchievements("shots-1", null); return 0; });
            visit.Game.Settle();
        }

        Assert.Equal(before + 5, visit.Player.Get<OvUser>().Credits);
        Assert.Equal(before + 5, visit.Ask(static () => UserManager.Instance.user.Credits));
        Assert.Contains(102, visit.Ask(static () => AchievementManager.Instance.GetAvailableAchievements().ConvertAll(static own => own.AchievementDesignId)));
    }

    [Fact]
    public void Tasks_begin_anew_when_their_time_comes_again_but_what_was_reached_waits()
    {
        Player player = Player.AtHome(shipLevel: 3);
        player.Ask("/TaskService/ListTasksOfAUser");
        OvTask row = player.All<OvTask>().Find(static task => task.TaskDesignId == 201)!, longer = player.All<OvTask>().Find(static task => task.TaskDesignId == 202)!;
        row.ProgressValue = longer.ProgressValue = 3;
        player.Save(row);
        player.Save(longer);

        player.Clock.Move(TimeSpan.FromDays(7));
        player.Ask("/TaskService/ListTasksOfAUser");

        Assert.Equal((3, 0), (player.Get<OvTask>(row.TaskId).ProgressValue, player.Get<OvTask>(longer.TaskId).ProgressValue));
    }

    private static OvUser Changed(Player player, Action<OvUser> change)
    {
        OvUser user = player.Get<OvUser>();
        change(user);
        return user;
    }
}
