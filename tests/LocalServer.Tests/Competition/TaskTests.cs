/*
 * Follows the tasks of a day and of a season from progress to reward. Most tests write progress or
 * unfinished work straight into the records, move the clock or the task's round, and then let
 * TaskBook or a service settle it. TaskBook.Of gives the player's task records and is also what
 * settles an old round, so it has to run before a record can be changed and again before the
 * outcome can be read. Season tasks are checked through their points and through the count of
 * recruited crew.
 */
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Competition;

public sealed class TaskTests
{
    /// <summary>The same task comes again after twelve days.</summary>
    [Theory]
    [InlineData(7, true)]
    [InlineData(12, false)]
    [InlineData(14, false)]
    public void A_reward_can_be_collected_for_a_week_after_its_day(int days, bool isThere)
    {
        Player player = Player.AtHome(4);
        int id = player.See(static own =>
        {
            TaskDesign design = own.World.Tables.All<TaskDesign>()
                .First(task => task.TaskCategory == TaskCategory.Standard && task.IsOpen(own.Now));
            OvTask task = TaskBook.Of(own).Single(task => task.TaskDesignId == design.TaskDesignId);
            // Exactly the amount asked for, the least that finishes the task.
            task.ProgressValue = design.ObjectiveAmount;
            own.Save(task);
            return design.TaskDesignId;
        });
        player.Clock.Move(TimeSpan.FromDays(days));
        // After 12 days the same design is open again under the same id, so the refusal shows that
        // the old progress isn't taken for the new round. After 7 days the finished one is still
        // found.
        Assert.Equal(isThere, player.Ask("/TaskService/CollectTaskCompletion", ("taskDesignId", id)).Refusal() == null);
    }

    /// <summary>Nobody looks in before the next day.</summary>
    [Theory]
    [InlineData(ObjectiveType.CraftItemCount)]
    [InlineData(ObjectiveType.Train)]
    public void What_is_finished_after_one_has_left_counts_for_its_day(ObjectiveType deed)
    {
        // The missile room is needed for the crafting below; the same setup serves both rows.
        Player player = Player.AtHome(6, room: RoomType.Missile);
        // Lessons are asked of members alone.
        player.Change<OvUser>(static user => user.VipExpiryDate = DateTime.MaxValue.Date);
        while (Asked() == null) player.Clock.Move(TimeSpan.FromDays(1));
        TaskDesign design = Asked()!;
        // An hour before midnight of the day on which the task is open, so that work begun now can
        // end on that day while the player is away.
        player.Clock.Move(player.Now.Date.AddHours(23) - player.Now);
        player.Do(own =>
        {
            // Opens the day's tasks before the work starts, as a player would have done who was
            // there.
            TaskBook.Of(own);
            OvMainRoom rack = own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Missile);
            // One order for as many pieces as the task asks for, so that finishing it is just
            // enough.
            rack.ManufactureItemQueue = [new(CurrencyType.Item, design.ObjectiveAmount, rack.ValidManufactureItems[0].ItemDesignId)];
            rack.ManufactureStartDate = own.Now;
            own.Save(rack);
            OvMainCharacter pupil = own.All<OvMainCharacter>()[0];
            pupil.TrainingDesignId = own.World.Tables.All<TrainingDesign>()[0].TrainingDesignId;
            // Ends at 23:30, still within the task's day.
            pupil.TrainingEndDate = own.Now.AddMinutes(30);
            own.Save(pupil);
        });
        player.Clock.Move(TimeSpan.FromHours(9));
        // It is now 8:00 on the next day and nothing has been asked since. This request itself has
        // to finish the work, count it for yesterday and then pay.
        Assert.Null(player.Ask("/TaskService/CollectTaskCompletion", ("taskDesignId", design.TaskDesignId)).Refusal());

        // Gives null on days without an open task of this kind, which is what the loop above waits
        // on.
        TaskDesign? Asked() => player.See(own => own.World.Tables.All<TaskDesign>().FirstOrDefault(task =>
            task.TaskCategory == TaskCategory.Standard && task.ObjectiveType == deed && task.IsOpen(own.Now)));
    }

    [Fact]
    public void What_was_done_before_new_tasks_changed_all_turns_is_rewarded_by_letter_once()
    {
        Player player = Player.AtHome(4);
        player.Do(static own =>
        {
            TaskDesign design = own.World.Tables.All<TaskDesign>()
                .First(task => task.TaskCategory == TaskCategory.Standard && task.IsOpen(own.Now));
            OvTask task = TaskBook.Of(own).Single(task => task.TaskDesignId == design.TaskDesignId);
            task.ProgressValue = design.ObjectiveAmount;
            own.Save(task);
            // With its beginning two days earlier the round no longer fits the turn that the
            // tables give, as if the tasks had been dealt anew.
            own.Change<TaskRound>(task.TaskId, static round => round.Begin -= TimeSpan.FromDays(2));
            // This first look settles the old round and writes the letter. The look in the next
            // line must find the progress at 0 and write no second one.
            TaskBook.Of(own);
            Assert.Equal(0, TaskBook.Of(own).Single(other => other.TaskId == task.TaskId).ProgressValue);
            Assert.Single(own.All<OvMessage>(), letter => letter.MessageString == $"\"{design.Name}\": it is still yours.");
        });
    }

    /// <summary>What they had done of a season's task, and how many of its points come with the next win.</summary>
    [Theory]
    [InlineData(5, true, 0)]
    [InlineData(60, false, 20)]
    public void A_newer_game_that_asks_for_more_or_less_takes_no_points_back_and_withholds_none(int done, bool hadPoints, int points)
    {
        Player player = Player.AtHome(4);
        player.Do(own =>
        {
            // The amount of 40 lies between the two rows: 5 is too little now although the points
            // were given, 60 is more than enough although they were not.
            OvTask task = TaskBook.Of(own).First(static task => task.TaskDesign is
                { TaskCategory: TaskCategory.BattlePassSeason, ObjectiveType: ObjectiveType.WinPVPBattles, ObjectiveAmount: 40 });
            (task.ProgressValue, task.Collected) = (done, hadPoints);
            own.Save(task);
            int before = own.Today.UserSeason!.Points;
            TaskBook.CountBattle(own, isWon: true);
            // Compared as a difference, since the season may have points already. With 5 done and
            // collected the win adds 0 and the task stays collected; with 60 done it adds the 20
            // that were due.
            Assert.Equal((true, points), (own.Get<OvTask>(task.TaskId).Collected, own.Today.UserSeason!.Points - before));
        });
    }

    [Fact]
    public void Whoever_is_hired_for_money_or_points_is_recruited()
    {
        const int Referee = 2001;
        Player player = Player.AtHome(6);
        // Enough of both, so that neither purchase can fail for its price.
        player.Change<OvUser>(static user => (user.Credits, user.TournamentRewardPoints) = (1000, 1000));
        // The limited offer changes with the day, so the days pass until it is a crew member.
        while (player.See(static own => new DailyOffers(own.World).Limited.GoodsEntry) is not { resourceType: CurrencyType.Character })
            player.Clock.Move(TimeSpan.FromDays(1));
        int offered = player.See(static own => new DailyOffers(own.World).Limited.GoodsEntry.resourceId);
        int before = Recruited();
        Assert.Null(player.Ask("/UserService/PurchaseCatalog2", ("argument", offered)).Refusal());
        Assert.Equal(before + 1, Recruited());
        Assert.Null(player.Ask("/RewardService/BuyReward2", ("rewardDesignId", Referee)).Refusal());
        Assert.Equal(before + 2, Recruited());
        // Announce fills in the sale of the day; the days pass until that is a crew member too.
        while (player.See(static own =>
        {
            LiveOps today = new();
            StoreSale.Announce(own.World, today);
            return today.SaleType;
        }) != SaleType.Character) player.Clock.Move(TimeSpan.FromDays(1));
        // Read anew, because days have gone by since the last count.
        before = Recruited();
        // The key is new on each run, so the purchase can't be taken for one that was made before.
        Assert.Null(player.Ask("/UserService/PurchaseRidudiv4",
            ("productId", "1200ridudiv"), ("transactionKey", Guid.NewGuid())).Refusal());
        Assert.Equal(before + 1, Recruited());

        // Reads the season's task for recruiting from the player's own book. The test fails here
        // if the season has no such task.
        int Recruited() => player.See(static own => TaskBook.Of(own)
            .Find(task => own.World.Get<TaskDesign>(task.TaskDesignId) is
                { TaskCategory: TaskCategory.BattlePassSeason, ObjectiveType: ObjectiveType.RecruitCrew })!.ProgressValue);
    }
}
