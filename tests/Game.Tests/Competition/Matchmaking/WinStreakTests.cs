using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Competition.Matchmaking;

public sealed class WinStreakTests
{
    private const int Medal = 3711, WholeHull = 2000;

    private readonly HomeVisit visit = new(shipLevel: 3);

    [Fact]
    public void Three_wins_in_a_row_bring_their_reward_once_and_a_defeat_ends_the_row()
    {
        Fight(OutcomeType.AttackerWon);
        AssertSameProgress(1);
        Fight(OutcomeType.DefenderWon);
        AssertSameProgress(0);
        for (int win = 1; win <= 3; win++) Fight(OutcomeType.AttackerWon);
        AssertSameProgress(3);

        // Until the notes about tasks have gone.
        visit.Game.Run(10);
        visit.Do(static () => LegendaryPvPMenuPanel.Open());
        visit.Game.Run(1);
        visit.Game.Click("closeInfoButton");
        Assert.Equal("Collect Rewards!", visit.Game.TextOf("pvpRewardPanel"));
        // Another one waits behind it.
        visit.Do(static () =>
            TaskManager.Instance.UpdateTask(new OvTask { TaskId = int.MaxValue, TaskDesignId = WinStreak.Task!.TaskDesignId }));
        for (int i = 0; i < 2; i++)
        {
            visit.Game.Click("pvpRewardPanel");
            visit.Game.Settle();
        }
        Assert.Equal(("Collected!", false), (visit.Game.TextOf("pvpRewardPanel"), visit.Game.Named("pvpRewardPanel").Interactable));
        Assert.Equal(1, visit.Player.All<OvMainItem>().Where(static item => item.ItemDesignId == Medal).Sum(static item => item.Quantity));
        Assert.Equal(1, visit.Ask(static () => My.Ship.GetItemByItemDesignId(Medal)?.Quantity));
    }

    private void Fight(OutcomeType outcome)
    {
        List<string> heard = [];
        Do(() => Battles.CreateBattle(Hear, WholeHull, isTournamentMatch: false));
        Do(() => Battles.AcceptBattle(Hear, Battles.currentBattle!.BattleId, 0));
        Do(() =>
        {
            OvBattle battle = Battles.currentBattle!;
            Battles.currentBattleReport = new(battle);
            battle.OutcomeType = outcome;
            battle.BattleEndFrame = 900;
            Battles.FinaliseBattle(battle, WholeHull, "<UserCommands/>", null, evaluateBattleReport: true, Hear);
        });
        Do(static () => Battles.currentBattle = null);
        Assert.Equal(["", "", ""], heard);

        void Hear(Outcome ended) => heard.Add(ended.Message);
    }

    private static BattleManager Battles => BattleManager.Instance;

    private void Do(Action action)
    {
        visit.Do(action);
        visit.Game.Settle();
    }

    private void AssertSameProgress(int wins)
    {
        (int id, int shown) = visit.Ask(static () => (WinStreak.Task!.TaskId, WinStreak.Task.ProgressValue));
        Assert.Equal((wins, wins), (visit.Player.Get<OvTask>(id).ProgressValue, shown));
    }
}
