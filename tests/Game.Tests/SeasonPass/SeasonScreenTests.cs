using Orvane.Game.Competition.Tasks;
using Orvane.Game.SeasonPass;
using Orvane.Game.SeasonPass.Track;
using Orvane.Game.Tests.Battle.Scene;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Tests.SeasonPass;

/// <summary>The season as players use it, in its second pattern, "Lost Things".</summary>
public sealed class SeasonScreenTests
{
    private const int Minutes = 3851;

    [Fact]
    public void A_reached_reward_comes_aboard_with_a_click_and_the_button_at_home_counts_one_less()
    {
        HomeVisit visit = Visit(26);
        Assert.Equal("2", visit.Game.TextOf("collectableRewardsIcon"));
        Open(visit);
        Press(visit, "cardButton", 0.6f);
        Assert.Equal("2x Jar of Minutes", visit.Game.TextOf("rewardNameText"));
        Assert.Equal(2, visit.Ask(() => My.Ship.GetItemByItemDesignId(Minutes)?.Quantity));
        visit.Game.Run(3);
        Assert.True(visit.Game.IsShown("CollectedUI"));
        Assert.Equal("ui/icon/check", visit.Game.Named("PointUI").Get<Image>()!.Sprite!.Name);
        // Now a click tells what it was.
        Press(visit, "cardButton", 0.6f);
        Assert.Equal("Jar of Minutes", visit.Game.TextOf("BPItemInfoPanel(Clone)/titleText"));
        Press(visit, "BPItemInfoPanel(Clone)/closeButton", 1);
        Press(visit, "BPPanelController(Clone)/closeButton", 1);
        Assert.Equal("1", visit.Game.TextOf("collectableRewardsIcon"));
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    /// <summary>Whoever presses Escape hears of them, too: at once after the click, or while the reward is shown.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(0f)]
    [InlineData(1f)]
    public void Whoever_joins_the_crew_is_announced_once_with_their_best_place(float? secondsUntilEscape)
    {
        const int Postmistress = 3223;
        HomeVisit visit = new(shipLevel: 5, prepare: static player => player.GiveSeason(608));
        Open(visit);
        Button card = visit.Ask(() => visit.Game.Stage.FindAll<BPCardCellViewController>()
            .First(static cell => cell.Record.RewardDesign.RewardDesignId == Postmistress).Object.GetAllBelow<Button>().First());
        visit.Game.WaitsForAnswers = false;
        using (visit.Player.HoldAnswers())
        {
            visit.Do(() => card.Click!());
            if (secondsUntilEscape == 0) visit.Game.Press(Key.Escape);
        }
        visit.Game.WaitsForAnswers = true;
        visit.Game.Settle(1);
        if (secondsUntilEscape == 1) visit.Game.Press(Key.Escape);
        visit.Game.Settle(3);
        Assert.Contains("\nBest place for The Postmistress: Mining Laser", visit.Game.TextOf("AlertPanel(Clone)/message"));
        visit.Game.Click("AlertPanel(Clone)/button");
        visit.Game.Settle(3);
        Assert.False(visit.Game.IsShown("AlertPanel(Clone)"));
    }

    [Fact]
    public void No_card_is_seen_before_it_grows()
    {
        HomeVisit visit = Visit(26);
        visit.Game.Click("headquartersButton");
        Assert.Equal(0, visit.Game.Named("cardList").Alpha * visit.Game.Named("CellFramelContainer").Box.Scale.X);
        visit.Game.Run(1);
        Assert.Equal(1, visit.Game.Named("cardList").Alpha * visit.Game.Named("CellFramelContainer").Box.Scale.X);
    }

    [Fact]
    public void The_rewards_can_be_moved_by_whoever_was_quick_to_look_at_the_tasks()
    {
        HomeVisit visit = Visit(26);
        visit.Game.Click("headquartersButton");
        visit.Game.RunUntilShown("cardList");
        Press(visit, "tasksTab", 0.5f);
        Press(visit, "rewardsTab", 0.1f);
        Assert.False(visit.Game.Named("cardList").Get<ScrollList>()!.Locked);
    }

    [Fact]
    public void The_next_tier_is_rushed_by_who_has_bought_the_pass()
    {
        HomeVisit visit = Visit(0);
        Open(visit);
        Press(visit, "rushTierButton", 0.6f);
        Press(visit, "premiumButton", 1);
        Press(visit, "purchaseButton", 1);
        Press(visit, "AlertPanel(Clone)/button", 1.5f);
        Assert.Equal("Premium Activated", visit.Game.TextOf("membershipStatusText"));
        Assert.False(visit.Game.IsShown("BPPremiumRushPanel(Clone)"));
        int ridudiv = visit.Ask(() => My.Purse.Ridudiv);
        Press(visit, "rushTierButton", 2);
        Assert.Equal((6, ridudiv - 24), visit.Ask(() => (SeasonManager.Instance.Points, My.Purse.Ridudiv)));
        Assert.True(visit.Game.IsShown("glowImage"));
    }

    [Fact]
    public void A_task_of_the_day_is_exchanged_under_the_players_eyes()
    {
        HomeVisit visit = Visit(0);
        Open(visit);
        Press(visit, "tasksTab", 0.5f);
        string before = visit.Game.TextOf("taskName");
        Press(visit, "taskCard", 0.6f);
        Press(visit, "refreshButton", 0.6f);
        Press(visit, "okButton", 1);
        Assert.NotEqual(before, visit.Game.TextOf("taskName"));
        Assert.Equal(visit.Game.TextOf("taskName"), visit.Game.TextOf("BPTaskInfoPanel(Clone)/titleText"));
        Assert.Equal(3, visit.Ask(() => SeasonManager.Instance.DailyTasks.Count()));
    }

    [Fact]
    public void Whoever_leaves_before_the_answer_and_comes_back_can_not_pay_a_second_time()
    {
        HomeVisit visit = new(shipLevel: 3, prepare: static player => player.GiveSeason(0, hasPass: true));
        Open(visit);
        visit.Game.WaitsForAnswers = false;
        using (visit.Player.HoldAnswers())
        {
            Press(visit, "rushTierButton", 0.5f);
            visit.Do(static () => BPPanelController.Shown!.CloseMenu());
            visit.Game.Run(1);
            Open(visit);
            Assert.False(IsUsable("rushTierButton"));
        }
        Answer();
        Assert.True(IsUsable("rushTierButton"));
        Press(visit, "tasksTab", 0.5f);
        using (visit.Player.HoldAnswers())
        {
            Press(visit, "taskCard", 0.6f);
            Press(visit, "refreshButton", 0.6f);
            Press(visit, "okButton", 0.6f);
            Press(visit, "BPTaskInfoPanel(Clone)/closeButton", 1);
            Press(visit, "taskCard", 0.6f);
            Assert.False(IsUsable("refreshButton") || IsUsable("resetButton"));
        }
        Answer();
        Assert.True(IsUsable("refreshButton") && IsUsable("resetButton"));

        bool IsUsable(string button) => visit.Game.Named(button).Get<Button>()!.IsUsable;

        void Answer()
        {
            visit.Game.WaitsForAnswers = true;
            visit.Game.Settle(2);
            visit.Game.WaitsForAnswers = false;
        }
    }

    /// <summary>At midnight the tasks are others, and to exchange them costs as much as if none had been done.</summary>
    [Theory]
    [InlineData("resetButton", "BPTaskRefreshPanel(Clone)")]
    [InlineData("taskCard", "OptionPanel(Clone)")]
    public void A_question_about_the_days_tasks_ends_with_the_day(string button, string question)
    {
        HomeVisit visit = Visit(0);
        Open(visit);
        Press(visit, "tasksTab", 0.5f);
        Press(visit, button, 0.6f);
        if (button == "taskCard") Press(visit, "refreshButton", 0.6f);
        Assert.True(visit.Game.IsShown(question));
        visit.Game.Skip(visit.Ask(static () => My.Now.Date.AddDays(1).AddSeconds(1) - My.Now));
        visit.Game.Run(1);
        Assert.False(visit.Game.IsShown(question));
    }

    [Fact]
    public void A_season_that_ends_while_somebody_looks_says_so_and_leaves()
    {
        HomeVisit visit = Visit(26);
        Open(visit);
        visit.Game.Skip(TimeSpan.FromDays(40));
        visit.Game.Run(2);
        Assert.StartsWith("This season is over", visit.Game.TextOf("AlertPanel(Clone)/message"), StringComparison.Ordinal);
        Press(visit, "AlertPanel(Clone)/button", 1);
        Assert.False(visit.Game.IsShown("BPPanelController(Clone)"));
        Assert.Null(visit.Ask(() => My.Ship.GetItemByItemDesignId(Minutes)));
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Warning);
    }

    [Fact]
    public void Whoever_has_done_a_task_is_told_once_and_finds_it_with_a_click()
    {
        HomeVisit visit = Visit(0);
        visit.Player.Do(static own =>
        {
            using LocalServer.Player.Scope rules = own.Rules();
            IEnumerable<OvTask> tasks = own.All<OvTask>()
                .Where(static task => task.TaskDesign?.TaskCategory == TaskCategory.BattlePassDaily).Take(1);
            foreach (OvTask task in tasks)
            {
                task.ProgressValue = task.TaskDesign!.ObjectiveAmount;
                task.Collected = true;
                own.Save(task);
            }
        });
        visit.Do(static () => TaskManager.Instance.DownloadTasks(null));
        // The note of its progress comes first.
        visit.Game.RunUntilShown("FlashPanel(Clone)");
        Assert.Equal("<color=orange>Have You Seen This Ship (2/2)</color> successfully completed!", visit.Game.TextOf("FlashPanel(Clone)"));
        Press(visit, "FlashPanel(Clone)", 1);
        Assert.True(visit.Game.IsShown("dailyList"));
        Press(visit, "BPPanelController(Clone)/closeButton", 6);
        Assert.False(visit.Game.IsShown("FlashPanel(Clone)"));
    }

    [Fact]
    public void New_points_are_shown_once_and_then_the_player_goes_on()
    {
        HomeVisit visit = Visit(8);
        // On the way to the first reward there is nothing on the track yet from which they could go on.
        visit.Game.Stage.Platform.Prefs.Set($"BattlePassPoint {visit.Player.Id}", 5);
        visit.Do(() => SeasonManager.Instance.ShowNewPoints());
        visit.Game.Run(1);
        Assert.False(visit.Game.IsShown("BPProgressTimelineUpdatePanel(Clone)"));
        visit.Game.Stage.Platform.Prefs.Set($"BattlePassPoint {visit.Player.Id}", 7);
        visit.Do(() => SeasonManager.Instance.ShowNewPoints());
        visit.Game.Run(0.3f);
        // From the first reward on the line comes all the way once more.
        Assert.False(IsPassed());
        visit.Game.Run(1.2f);
        Assert.True(IsPassed());
        // That reward is no news.
        Assert.False(visit.Game.IsShown("unlockPointEffect"));
        visit.Game.Run(5);
        Assert.False(visit.Game.IsShown("BPProgressTimelineUpdatePanel(Clone)"));
        visit.Do(() => SeasonManager.Instance.ShowNewPoints());
        visit.Game.Run(1);
        Assert.False(visit.Game.IsShown("BPProgressTimelineUpdatePanel(Clone)"));

        bool IsPassed()
        {
            SceneObject panel = visit.Game.Named("BPProgressTimelineUpdatePanel(Clone)");
            return panel.GetBelow<BPCardScrollViewController>()!.IsPassed(panel.GetBelow<BPCardCellViewController>()!.Record);
        }
    }

    [Fact]
    public void New_points_are_shown_where_the_player_is_on_the_track()
    {
        HomeVisit visit = Visit(160);
        visit.Game.Stage.Platform.Prefs.Set($"BattlePassPoint {visit.Player.Id}", 140);
        visit.Do(() => SeasonManager.Instance.ShowNewPoints());
        visit.Game.Run(2.5f);
        Assert.Contains(visit.Game.Named("BPProgressTimelineUpdatePanel(Clone)").GetAllBelow<BPCardCellViewController>(),
            static card => card.Record.RewardDesign.SeasonPoints == 148);
    }

    [Fact]
    public void What_one_account_has_seen_is_new_to_the_next_one_on_the_same_device() => Assert.Equal((8, 0, 8), Visit(8).Ask(static () =>
    {
        SeasonManager season = SeasonManager.Instance;
        season.CacheLatestUserPoint();
        int seen = season.GetLastCachedUserPoint();
        My.User.Id++;
        return (seen, season.GetLastCachedUserPoint(), season.GetLastCachedUserPoint());
    }));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_day_has_its_tasks_whether_or_not_somebody_looked_as_it_began(bool isLooking)
    {
        HomeVisit visit = Visit(0);
        if (isLooking) Look();
        visit.Game.Skip(TimeSpan.FromDays(1));
        visit.Game.Run(2);
        if (!isLooking) Look();
        Assert.Equal(3, visit.Ask(() => SeasonManager.Instance.DailyTasks.Count()));

        void Look()
        {
            Open(visit);
            Press(visit, "tasksTab", 1);
        }
    }

    [Fact]
    public void The_last_days_tasks_stay_in_view_until_the_new_ones_come()
    {
        HomeVisit visit = Visit(0);
        Open(visit);
        Press(visit, "tasksTab", 1);
        visit.Game.Skip(visit.Ask(static () => My.Now.Date.AddDays(1).AddSeconds(20) - My.Now));
        visit.Game.Run(1);
        Assert.Empty(visit.Ask(static () => SeasonManager.Instance.DailyTasks.ToArray()));
        Assert.True(visit.Game.IsShown("taskDescription"));
    }

    [Theory]
    [InlineData(7, true)]
    [InlineData(8, false)]
    [InlineData(0, false)]
    public void After_a_battle_new_points_are_shown_over_its_result_before_the_player_can_leave(int seen, bool isNews)
    {
        const string Progress = "BPProgressTimelineUpdatePanel(Clone)";
        FightVisit fight = new();
        fight.Game.Stage.Platform.Prefs.Set("SeasonProgressUI", 1);
        fight.Game.Stage.Platform.Prefs.Set($"BattlePassPoint {fight.Player.Id}", seen);
        fight.FindOpponent(timeLimit: 200);
        fight.Player.GiveSeason(8);
        bool wasShown = false;
        for (int i = 0; i < 60 && !fight.Game.IsShown("gameOverButton"); i++) Look();
        for (int i = 0; i < 20; i++) Look();
        Assert.Equal(isNews, wasShown);
        Assert.False(fight.Game.IsShown(Progress));
        fight.GoHome();

        void Look()
        {
            fight.Game.Run(0.5f);
            wasShown |= fight.Game.IsShown(Progress);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_button_is_introduced_once_and_works_from_then_on(bool leavesLesson)
    {
        Player player = Player.AtHome(shipLevel: 5);
        if (leavesLesson) player.Change<OvUser>(static user => user.TutorialStatus = (int)TutorialStep.EndPhase);
        Bench game = player.PlayAboard();
        game.Stage.Platform.Prefs.Remove(BPFirstTimeController.BP_FirstTime_Intro);
        game.Show("MainScene");
        if (leavesLesson)
        {
            game.Run(6);
            Assert.False(game.IsShown("BPFirstTimeEffect(Clone)"));
            while (game.Ask(static () => TutorialBlocker.blockersAreUp)) game.ClickThrough("northBlock");
        }
        else
        {
            game.Click("mapButton");
            game.Run(6);
            Assert.False(game.IsShown("BPFirstTimeEffect(Clone)"));
            game.Click("returnToShipButton");
        }
        game.RunUntilShown("BPFirstTimeEffect(Clone)");
        game.Run(4);
        Assert.False(game.IsShown("BPFirstTimeEffect(Clone)"));
        game.Click("headquartersButton");
        game.Run(1);
        Assert.True(game.IsShown("BPPanelController(Clone)"));
    }

    private static HomeVisit Visit(int points) => new(shipLevel: 3, prepare: player => player.GiveSeason(points));

    private static void Open(HomeVisit visit) => Press(visit, "headquartersButton", 2.5f);

    private static void Press(HomeVisit visit, string button, float seconds)
    {
        visit.Game.Click(button);
        visit.Game.Run(seconds);
    }
}
