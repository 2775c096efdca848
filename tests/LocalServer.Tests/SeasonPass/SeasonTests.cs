using System.Globalization;
using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.BattleReports;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.SeasonPass;

/// <summary>A player through a season. The test clock stands in the second pattern, "Lost Things".</summary>
public sealed class SeasonTests
{
    private const string Claim = "/RewardService/BuyReward2", Rush = "/SeasonService/RushToNextTier";
    private const string AllMissions = "602,602,602,603,603,603,604,604";
    private const int Purse = 1000;
    private const int First = 3201, Second = 3202, Premium = 4203, OfOtherSeason = 3101;

    private readonly Player player = Player.AtHome(shipLevel: 3);

    private UserSeason Page => player.Get<OvUser>().UserSeason!;

    [Theory]
    [InlineData(5, false, First, "You need 1 more season point for this.")]
    [InlineData(6, false, First, null)]
    [InlineData(48, false, Premium, "Get Premium Pass to unlock this reward!")]
    [InlineData(48, true, Premium, null)]
    [InlineData(500, true, OfOtherSeason, "This season is over. Rewards that you have reached and not fetched come by letter.")]
    public void Points_reach_rewards_in_two_lanes(int points, bool hasPass, int reward, string? refusal)
    {
        player.GiveSeason(points, hasPass);
        Assert.Equal(refusal, player.Ask(Claim, ("rewardDesignId", reward)).Refusal());
        Assert.Equal(refusal == null ? [reward] : [], Page.UnlockedRewardDesignIdsList);
    }

    [Fact]
    public void A_reward_is_given_once_and_waits_until_there_is_a_place_for_it()
    {
        player.GiveSeason(500);
        OvMainItem parcels = player.Save(new OvMainItem { ItemDesignId = 3712, Quantity = 999, ShipId = player.Get<OvShip>().ShipId });
        int[] held = Held();
        Assert.Equal(
            "Your ship has no place for this, so the reward waits for you. Click the full store in the top row for advice.",
            player.Ask(Claim, ("rewardDesignId", First)).Refusal());
        Assert.Equal(held, Held());
        Assert.Empty(Page.UnlockedRewardDesignIdsList);

        parcels.Quantity = 0;
        player.Save(parcels);
        Assert.Null(player.Ask(Claim, ("rewardDesignId", First)).Refusal());
        held = Held();
        Assert.Equal("You have had this already.", player.Ask(Claim, ("rewardDesignId", First)).Refusal());
        Assert.Equal(held, Held());

        int[] Held() => [.. player.All<OvMainItem>().Select(item => item.Quantity)];
    }

    [Fact]
    public void The_next_tier_costs_what_is_missing_to_it_and_needs_the_pass()
    {
        const string End = "You have reached the end of the track. There is a chair there.";
        player.GiveSeason(10);
        Assert.Equal("Only a Premium Pass opens the next tier early.", player.Ask(Rush).Refusal());
        player.GiveSeason(0, hasPass: true);
        int ridudiv = player.Get<OvUser>().Credits;
        Assert.Null(player.Ask(Rush).Refusal());
        Assert.Equal((26, ridudiv - 16 * 4), (Page.Points, player.Get<OvUser>().Credits));
        OvMainItem page = player.Save(new OvMainItem { ItemDesignId = 3971, Quantity = 2, ShipId = player.Get<OvShip>().ShipId });
        Assert.Null(player.Ask("/ItemService/ActivateItem3", ("itemId", page.ItemId)).Refusal());
        Assert.Equal((48, 1), (Page.Points, player.Get<OvMainItem>(page.ItemId).Quantity));
        player.GiveSeason(1000);
        Assert.Equal("This would be of no use now: Early Page.", player.Ask("/ItemService/ActivateItem3", ("itemId", page.ItemId)).Refusal());
        Assert.Equal(1, player.Get<OvMainItem>(page.ItemId).Quantity);
        Assert.Equal(End, player.Ask(Rush).Refusal());
    }

    [Fact]
    public void The_pass_is_sold_once_a_season_and_ends_with_it_as_points_do()
    {
        Assert.Null(Buy("first").Refusal());
        Assert.True(player.See(static own => own.Get<OvUser>().UserSeason!.IsVIP));
        Assert.Equal("You have this season's Premium Pass already.", Buy("second").Refusal());
        player.GiveSeason(50);
        Assert.Null(player.Ask(Claim, ("rewardDesignId", First)).Refusal());
        player.Clock.Move(TimeSpan.FromDays(92));
        Assert.Equal("This season is over. Rewards that you have reached and not fetched come by letter.",
            player.Ask(Claim, ("rewardDesignId", Second)).Refusal());
        Assert.Null(player.Ask("/UserService/HeartBeat4").Refusal());
        Assert.Equal((0, "", PurchaseVIPStatus.None), (Page.Points, Page.UnlockedRewardDesignIds, Page.PurchaseVIPStatus));

        XElement Buy(string key) =>
            player.Ask("/UserService/PurchaseRidudiv4", ("productId", "seasonpass"), ("transactionKey", $"{key} {player.Id}"));
    }

    [Fact]
    public void Battles_bring_points_by_the_tasks_of_the_day_and_any_reply_tells_of_them()
    {
        Assert.Null(player.Finalise(player.Meet(), OutcomeType.AttackerWon, hp: 900).Refusal());
        Assert.Equal(0, Page.Points);
        Assert.Null(player.Finalise(player.Meet(), OutcomeType.AttackerWon, hp: 900).Refusal());
        Assert.Equal(2, Page.Points);
        Assert.Equal("2", (string?)player.Changes.Descendants("UserSeason").Single().Attribute("Points"));
    }

    [Theory]
    [InlineData(0, 60_000, false)]
    [InlineData(60_000, 0, true)]
    public void Long_tasks_count_what_a_battle_was_like(int shieldDamage, int hullDamage, bool isDone)
    {
        const int Shields = 565;
        player.Clock.Move(TimeSpan.FromDays(92));
        BattleReport report = new();
        report.defendingShipReport.shieldDamage = 100 * shieldDamage;
        report.defendingShipReport.hullDamage = 100 * hullDamage;
        bool isCollected = player.See(own =>
        {
            using LocalServer.Player.Scope rules = own.Rules();
            TaskBook.CountReport(own, report);
            return own.All<OvTask>().Find(static task => task.TaskDesignId == Shields)!.Collected;
        });
        Assert.Equal(isDone, isCollected);
    }

    [Fact]
    public void Whoever_pays_for_other_tasks_gets_as_many_whatever_their_ship_can_do()
    {
        player.Change<OvUser>(static user => user.ServerFreeRidudivReceivedToday = 10);
        player.Do(static own =>
        {
            foreach (OvMainRoom gym in own.All<OvMainRoom>().Where(static room => room.RoomType == RoomType.Training)) own.Delete(gym);
        });
        for (int i = 0; i < SeasonRules.MostRerollsOfAll; i++)
        {
            int[] before = Daily();
            Assert.Null(player.Ask("/TaskService/RerollDailyTasks").Refusal());
            Assert.Empty(Daily().Intersect(before));
        }
    }

    [Fact]
    public void Whatever_is_used_up_counts_for_the_task_that_asks_for_it()
    {
        const int UseItems = 530, Timer = 3982, Spring = 3981, NameTag = 3731, Glasses = 3861;
        player.Clock.Move(TimeSpan.FromDays(184));
        int site = player.See(static own =>
        {
            OvMainRoom room = own.All<OvMainRoom>().Find(static room => room.RoomType == RoomType.Laser)!;
            (room.ServerRoomStatus, room.ConstructionStartDate) = (RoomStatus.Building, own.Now);
            return own.Save(room).RoomId;
        });
        player.Change<OvUser>(user => (user.BoostAmount, user.LastBoostDate) = (0, player.Now));
        Use("/WebApi/RoomService/SpeedUpRoomConstructionUsingItem", Timer, ("argument", site), ("quantity", 1));
        Use("/WebApi/UserService/RushBoostGaugeByItem", Spring, ("quantity", 1));
        Use("/ItemService/ActivateRenameItem", NameTag,
            ("characterId", player.All<OvMainCharacter>()[0].CharacterId), ("newName", "Maud"));
        Hold(Glasses);
        int battle = player.Search().BattleId;
        Assert.Null(player.Ask("/BattleService/AcceptBattle4", ("battleId", battle), ("itemDesignId", Glasses)).Refusal());
        Assert.Equal(4, player.All<OvTask>().Find(static task => task.TaskDesignId == UseItems)!.ProgressValue);

        void Use(string path, int design, params (string, object)[] values)
        {
            int item = Hold(design).ItemId;
            Assert.Null(player.Ask(path, [.. values, ("itemId", item), ("argument", item)]).Refusal());
            Assert.Equal(0, player.Get<OvMainItem>(item).Quantity);
        }

        OvMainItem Hold(int design) =>
            player.Save(new OvMainItem { ItemDesignId = design, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
    }

    [Fact]
    public void A_task_of_the_day_is_exchanged_in_its_place_until_the_next_day()
    {
        int[] today = Daily();
        int ridudiv = player.Get<OvUser>().Credits;
        int place = player.All<OvTask>().Find(task => task.TaskDesignId == today[0])!.TaskId;
        Assert.Null(player.Ask("/TaskService/RerollDailyTask", ("taskId", place)).Refusal());
        Assert.Equal((today[1], today[2], ridudiv - 10), (Daily()[1], Daily()[2], player.Get<OvUser>().Credits));
        Assert.NotEqual(today[0], player.Get<OvTask>(place).TaskDesignId);
        Assert.Null(player.Ask("/TaskService/RerollDailyTasks").Refusal());
        Assert.Empty(Daily().Intersect(today));
        Assert.Equal(ridudiv - 40, player.Get<OvUser>().Credits);
        Assert.Null(player.Ask("/TaskService/RerollDailyTask", ("taskId", place)).Refusal());
        Assert.Equal("You have changed your mind often enough for today.",
            player.Ask("/TaskService/RerollDailyTask", ("taskId", place)).Refusal());

        player.Clock.Move(TimeSpan.FromDays(1));
        ridudiv = player.Get<OvUser>().Credits;
        XElement late = player.Ask("/TaskService/RerollDailyTask", ("taskId", place));
        Assert.Equal("A new day has begun, and it has brought its own tasks.", late.Refusal());
        Assert.Equal(3, player.Changes.Elements("Task").Count());
        Assert.Empty(Daily().Intersect(today));
        Assert.Equal(ridudiv, player.Get<OvUser>().Credits);
    }

    [Fact]
    public void Nobody_pays_for_a_task_that_they_cannot_do_today()
    {
        const int Missions = 825, Mission = 422, Training = 827, Recycling = 828, Drifting = 822, Recruiting = 826;
        Daily();
        player.Change<OvUser>(static user => (user.ServerFreeRidudivReceivedToday, user.ServerDrawsUsedToday) = (9, 9));
        HashSet<int> offered = ChangeAll(rounds: 8);
        Assert.Contains(Missions, offered);
        Assert.Contains(Training, offered);
        Assert.Empty(offered.Intersect([Recycling, Drifting, Recruiting]));
        player.Change<OvUser>(static user => user.DailyMissionsAttemptedString = AllMissions[..^4]);
        Assert.DoesNotContain(Missions, ChangeAll(rounds: 8));
        player.Change<OvUser>(static user => user.DailyMissionsAttemptedString = AllMissions);
        Assert.Empty(ChangeAll(rounds: 8).Intersect([Missions, Mission]));
        // Also who has walked the whole track may want others.
        player.GiveSeason(640);
        ChangeAll(rounds: 1);
    }

    [Fact]
    public void Whoever_can_do_nothing_else_today_pays_only_for_what_changes()
    {
        int[] doable = [421, 423, 821];
        int[] today = Daily();
        player.Do(own =>
        {
            foreach (OvMainRoom gym in own.All<OvMainRoom>().Where(static room => room.RoomType == RoomType.Training)) own.Delete(gym);
            foreach (OvTask place in own.All<OvTask>().Where(place => today.Contains(place.TaskDesignId)))
            {
                place.TaskDesignId = doable[Array.IndexOf(today, place.TaskDesignId)];
                own.Save(place);
            }
        });
        player.Change<OvUser>(static user => (user.ServerFreeRidudivReceivedToday, user.ServerDrawsUsedToday,
            user.DailyMissionsAttemptedString) = (9, 9, AllMissions));
        Assert.Single(ChangeAll(rounds: 1).Intersect(doable));
        Assert.Equal(Purse - 20, player.Get<OvUser>().Credits);
    }

    [Fact]
    public void Guests_do_not_rise_for_the_tasks_of_the_day()
    {
        const int Rising = 834;
        player.Clock.Move(TimeSpan.FromDays(92));
        player.Do(static own =>
        {
            foreach (OvMainCharacter member in own.All<OvMainCharacter>())
            {
                member.Level = CrewLevels.ForShipLevel * own.Ship.ShipDesign!.ShipLevel;
                own.Save(member);
            }
            own.Save(new OvMainCharacter
            {
                CharacterDesignId = own.All<OvMainCharacter>()[0].CharacterDesignId,
                Level = 1,
                ShipId = own.Ship.ShipId,
                OwnerShipId = 1,
                DeploymentDate = own.Now,
            });
        });
        Daily();
        Assert.DoesNotContain(Rising, ChangeAll(rounds: 12));
    }

    [Fact]
    public void Everybody_who_sees_a_new_season_gets_its_gift_once()
    {
        player.Play();
        Assert.Empty(Gifts());
        player.Clock.Move(TimeSpan.FromDays(92));
        for (int visits = 0; visits < 2; visits++) player.Play();
        Assert.Equal(["item:3771"], Gifts());

        string[] Gifts() =>
            [.. player.All<OvMessage>()
                .Where(static letter => letter is { MessageType: MessageType.System, ActivityType: ActivityType.Reward })
                .Select(static letter => letter.ActivityArgument)];
    }

    [Theory]
    [InlineData(false, "item:131x2")]
    [InlineData(true, "item:131x2|item:3741")]
    public void What_was_reached_and_not_fetched_comes_by_letter_when_the_season_is_over(bool hasPass, string left)
    {
        player.GiveSeason(48, hasPass);
        Assert.Null(player.Ask(Claim, ("rewardDesignId", First)).Refusal());
        player.Clock.Move(TimeSpan.FromDays(92));
        for (int visits = 0; visits < 2; visits++) player.Ask("/UserService/HeartBeat4");
        // The next season greets everybody with a gift of its own.
        Assert.Equal([left, "item:3771"],
            player.All<OvMessage>().Where(static letter => letter.ActivityType == ActivityType.Reward)
                .Select(static letter => letter.ActivityArgument));
    }

    [Fact]
    public void There_is_always_a_season_with_its_tasks()
    {
        DesignTables tables = DesignTables.Shipped;
        for (DateTime now = new(2026, 1, 1, 12, 0, 0); now.Year < 2029; now = now.AddDays(13))
        {
            DesignTables then = tables.At(now);
            SeasonDesign? season = then.All<SeasonDesign>().Active(now);
            Assert.True(season != null, now.ToString(CultureInfo.InvariantCulture));
            TaskDesign[] tasks = [.. then.All<TaskDesign>().Where(task => task.SeasonDesignId == season.SeasonDesignId)];
            Assert.Equal(3,
                tasks.Count(task =>
                    task.TaskCategory == TaskCategory.BattlePassDaily && task.AvailableFrom < now && now < task.AvailableTo));
            Assert.All(tasks.Where(static task => task.TaskCategory == TaskCategory.BattlePassSeason),
                task => Assert.True(task.AvailableFrom >= season.FromDate && task.AvailableTo == season.EndDate));
            Assert.NotEmpty(then.All<RewardDesign>().OnTrack(season.SeasonDesignId));
        }
    }

    /// <summary>All tasks that have come for ridudiv.</summary>
    private HashSet<int> ChangeAll(int rounds)
    {
        HashSet<int> offered = [];
        for (int i = 0; i < rounds; i++)
        {
            player.Change<OvUser>(static user => (user.ServerTaskRerollCount, user.Credits) = (0, Purse));
            Assert.Null(player.Ask("/TaskService/RerollDailyTasks").Refusal());
            offered.UnionWith(Daily());
        }
        return offered;
    }

    private int[] Daily()
    {
        player.Ask("/TaskService/ListTasksOfAUser");
        return player.See(static own =>
            own.All<OvTask>()
                .Where(task =>
                    own.World.Tables.Find<TaskDesign>(task.TaskDesignId)!.TaskCategory is TaskCategory.BattlePassDaily
                    or TaskCategory.BattlePassDailyReroll)
                .Select(static task => task.TaskDesignId).ToArray());
    }
}
