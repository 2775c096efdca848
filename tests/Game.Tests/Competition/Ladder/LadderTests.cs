using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Starlog;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;
using Orvane.Game.Social.News;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Tests.Net.Transport;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Tests.Competition.Ladder;

/// <summary>What the cup at home leads to.</summary>
public sealed class LadderTests(SharedGame shared) : IClassFixture<SharedGame>
{
    private const int KitchenBrigade = 10;

    [Fact]
    public void A_reward_is_collected_once_and_the_next_step_of_the_chain_begins()
    {
        HomeVisit visit = new(shipLevel: 3, prepare: static player => player.Save(Changed(player, static user => user.PVPAttackWins = 1)));
        (int before, _) = GoodsOf(visit);
        visit.Do(() => LadderMenuPanel.Open(LadderMenuTab.Achievements));
        visit.Game.Settle();
        OvAchievement first = visit.Ask(() =>
            AchievementManager.Instance.GetAvailableAchievements().Find(static own => own.AchievementDesignId == 1)!);
        Assert.Equal(1, first.ProgressValue);

        for (int i = 0; i < 2; i++)
        {
            visit.Do(() => AchievementManager.Instance.CollectAchievements("shots-1", null));
            visit.Game.Settle();
        }

        int reward = visit.Ask(() => first.AchievementDesign!.RewardStringParsed.Sum(static entry => entry.quantity));
        Assert.Equal((before + reward, before + reward), GoodsOf(visit));
        Assert.Contains(102,
            visit.Ask(static () =>
                AchievementManager.Instance.GetAvailableAchievements().ConvertAll(static own => own.AchievementDesignId)));
    }

    [Fact]
    public void Whoever_closes_the_list_while_a_reward_is_on_its_way_cant_ask_for_it_again()
    {
        using RestartingServer server = new();
        HomeVisit visit = new(shipLevel: 3, server: server,
            prepare: static player => player.Save(Changed(player, static user => user.PVPAttackWins = 1)));
        (int before, _) = GoodsOf(visit);
        Open();
        server.Loses = static path => path.Contains("CollectAchievement", StringComparison.Ordinal);
        visit.Game.Click("collectButton");
        visit.Do(static () => LadderMenuPanel.Shown!.HandleClose());
        visit.Game.Run(1);
        Open();
        Assert.False(visit.Game.Named("collectButton").Get<Button>()!.IsUsable);
        server.Loses = static _ => false;
        visit.Game.Run(10);
        (int kept, int shown) = GoodsOf(visit);
        Assert.NotEqual(before, kept);
        Assert.Equal(kept, shown);
        Assert.False(visit.Game.IsShown("AlertPanel(Clone)"));

        void Open()
        {
            visit.Do(static () => LadderMenuPanel.Open(LadderMenuTab.Achievements));
            visit.Game.Run(1);
        }
    }

    /// <summary>How many things the captain has, as the server and the game count them.</summary>
    private static (int Kept, int Shown) GoodsOf(HomeVisit visit) => (visit.Player.All<OvMainItem>().Sum(static item => item.Quantity),
        visit.Ask(static () => My.Ship.OvMainItems.Sum(static item => item.Quantity)));

    [Theory]
    [InlineData(4, 4)]
    [InlineData(5, KitchenBrigade)]
    public void Five_members_of_a_collection_in_rooms_are_enough(int members, int reached)
    {
        HomeVisit visit = new(prepare: player =>
        {
            (int ship, int room) = (player.Get<OvShip>().ShipId, player.All<OvMainRoom>()[0].RoomId);
            CharacterDesign[] designs = [.. player.See(static own => own.World.Tables.All<CharacterDesign>())
                .Where(static design => design.CollectionDesignId == KitchenBrigade).Take(members + 1)];
            // The last one waits beside the shop.
            foreach (CharacterDesign design in designs)
                player.Save(new OvMainCharacter
                {
                    CharacterDesignId = design.CharacterDesignId, ShipId = ship, Level = 1, RoomId = design == designs[^1] ? 0 : room,
                });
        });
        visit.Game.Settle();
        OvAchievement own = visit.Ask(() =>
            AchievementManager.Instance.GetAvailableAchievements()
                .Find(static own =>
                    own.AchievementDesign is { AchievementType: AchievementType.Collection, AchievementGoal: KitchenBrigade })!);
        Assert.Equal((reached, 5), (own.ProgressValue, visit.Ask(() => own.AchievementDesign!.Whole())));
    }

    [Fact]
    public void Only_the_first_achievement_shows_the_way()
    {
        HomeVisit visit = new(shipLevel: 1, prepare: static player => player.HasOwnTables = true);
        visit.Do(static () =>
        {
            foreach (OvAchievement reached in AchievementManager.Instance.GetAchievementList().Where(static own => own.CanCollect()))
                reached.Collected = true;
        });
        visit.Do(static () => LadderMenuPanel.Open(LadderMenuTab.Achievements));
        visit.Game.Settle(1);
        Assert.True(visit.Game.IsShown("achievementHintButton"));
        OvAchievement first = visit.Ask(static () => AchievementManager.Instance.GetNextGuidedAchievement()!);
        visit.Do(() => first.AchievementDesign!.GuideType = GuideType.None);
        Assert.Null(visit.Ask(static () => AchievementManager.Instance.GetNextGuidedAchievement()));

        // Nothing is left to be bought for it, but its reward waits.
        visit.Do(() =>
        {
            first.AchievementDesign!.GuideType = GuideType.BuyRoom;
            first.AchievementDesign.GuideArgument = 0;
            first.ProgressValue = first.AchievementDesign.AchievementGoal;
        });
        Assert.Same(first, visit.Ask(static () => AchievementManager.Instance.GetNextGuidedAchievement()));

        // A full store has no place for it.
        visit.Do(static () => My.Ship.TotalGas = My.Ship.GasCapacity);
        OvAchievement? next = visit.Ask(static () => AchievementManager.Instance.GetNextGuidedAchievement());
        Assert.True(next is { AchievementDesign.GuideType: not GuideType.None } && next != first);
    }

    [Fact]
    public void The_goal_with_the_hint_is_in_view_also_below_many_rewards_that_a_full_store_cant_take()
    {
        const int TwoCollectors = 24;
        HomeVisit visit = new(shipLevel: 3);
        visit.Do(static () =>
        {
            My.Ship.TotalGas = My.Ship.GasCapacity;
            foreach (OvAchievement own in AchievementManager.Instance.GetAchievementList())
            {
                if (own.AchievementDesignId == TwoCollectors) continue;
                own.ProgressValue = own.AchievementDesign!.AchievementGoal;
                own.Collected = own.AchievementDesign.RewardStringParsed[0].resourceType != CurrencyType.Gas;
            }
            // Nobody is led to a room that finds no place.
            Assert.Null(AchievementManager.Instance.GetNextGuidedAchievement());
            My.Ship.Rooms.First(static room => room.RoomType == RoomType.Research).RoomStatus = RoomStatus.Inventory;
            LadderMenuPanel.Open(LadderMenuTab.Achievements);
        });
        visit.Game.Settle(1);
        Assert.True(visit.Game.IsShown("achievementHintButton") && visit.Game.IsWithinReach(visit.Game.Named("achievementHintButton")));
    }

    [Fact]
    public void News_of_a_task_are_taken_while_the_game_runs_and_damaged_ones_left()
    {
        HomeVisit visit = shared.ComeHome();
        string[] news =
        [
            """<TaskDesign TaskDesignId=\"9999\" GlobalProgress=\"7\"/>""", """<TaskDesign TaskDesignId=\"9999\" GlobalProgress=\"5\"/>""",
            """<TaskDesign TaskDesignId=\"9998""", """\q""",
        ];
        foreach (string text in news) visit.Do(() => Notice.Tell(text));
        Assert.Equal(7, visit.Ask(static () => TaskManager.Instance.GetTaskDesignById(9999)!.GlobalProgress));
    }

    [Fact]
    public void The_common_task_on_the_map_is_followed_also_after_a_look_at_the_ladder()
    {
        HomeVisit visit = new(prepare: static player => player.HasOwnTables = true);
        visit.Do(static () => PusherManager.Instance.SetupPusher());
        visit.Game.Click("mapButton");
        visit.Game.Run(2);
        SceneObject task = visit.Game.Stage.Find<GalaxySceneView>()!.galaxyEventTaskPanel;
        visit.Do(() => task.Active = true);
        visit.Do(static () => LadderMenuPanel.Open());
        visit.Game.Settle(1);
        visit.Do(static () => LadderMenuPanel.Shown!.CloseMenu());
        visit.Game.Settle(1);
        visit.Game.Await(IsHeard);
        visit.Do(() => task.Active = false);
        Assert.False(IsHeard());

        bool IsHeard() => visit.Ask(static () => PusherManager.Instance.IsSubscribed(ChannelNames.Tasks));
    }

    [Fact]
    public void What_everybody_has_done_together_counts_as_soon_as_it_is_fetched()
    {
        HomeVisit visit = new();
        int before = DoneByAll();
        visit.Game.Skip(TimeSpan.FromDays(5));
        visit.Do(static () => TaskManager.Instance.DownloadTaskDesigns(null));
        visit.Game.Settle(0.5f);
        Assert.True(DoneByAll() > before);

        int DoneByAll() => visit.Ask(static () => TaskManager.Instance.GetCurrentGlobalTask()!.Progress);
    }

    [Fact]
    public void A_fleet_without_a_starbase_has_no_task_that_needs_one()
    {
        HomeVisit visit = new();
        visit.Player.Found($"Fleet {visit.Player.Id}");
        visit.Do(static () => LadderMenuPanel.Open(LadderMenuTab.Tasks));
        visit.Game.Settle(1);
        ObjectiveType[] shared = visit.Ask(static () => TaskManager.Instance.GetAllObjectiveTasks()
            .Select(static task => task.TaskDesign!).Where(static task => task.TaskCategory == TaskCategory.Fleet)
            .Select(static task => task.ObjectiveType).ToArray());
        Assert.NotEmpty(shared);
        Assert.DoesNotContain(ObjectiveType.DonateSupplyCount, shared);
    }

    /// <summary>What the former fleet has done doesn't stand in the way.</summary>
    [Fact]
    public void Whoever_goes_to_another_fleet_has_its_tasks_at_once()
    {
        HomeVisit visit = new();
        visit.Player.Found($"First {visit.Player.Id}");
        int[] first = FleetTasks();
        visit.Do(static () => AllianceManager.Instance.LeaveAlliance(null));
        visit.Game.Settle();
        Assert.Empty(FleetTasks());
        visit.Player.Found($"Second {visit.Player.Id}");
        Assert.NotEmpty(first);
        Assert.Equal(first, FleetTasks());

        int[] FleetTasks()
        {
            visit.Do(static () => TaskManager.Instance.DownloadTasks(null));
            visit.Game.Settle(1);
            return visit.Ask(static () => TaskManager.Instance.GetAllObjectiveTasks()
                .Where(static task => task.TaskDesign!.TaskCategory == TaskCategory.Fleet)
                .Select(static task => task.TaskDesignId).ToArray());
        }
    }

    [Fact]
    public void What_the_fleet_has_done_meanwhile_is_told_on_arriving()
    {
        HomeVisit visit = new(prepare: static player =>
        {
            player.Found($"Fleet {player.Id}");
            player.Ask("/TaskService/ListTasksOfAUser");
            player.Do(static own =>
            {
                AllianceTask shared = own.World.All<AllianceTask>(own.Get<OvUser>().AllianceId)[0];
                shared.ProgressValue = 1000;
                own.World.Save(shared);
            });
        });
        Assert.Equal(1, visit.Ask(static () => TaskManager.Instance.GetTotalAvailableCompleteTask(out _)));
    }

    [Fact]
    public void Tasks_of_a_new_day_are_there_for_whoever_stays_at_home()
    {
        HomeVisit visit = new(shipLevel: 3);
        visit.Game.Skip(visit.Player.Now.Date.AddDays(1).AddMinutes(5) - visit.Player.Now);
        visit.Game.Settle(4);
        Assert.Contains(visit.Ask(static () => TaskManager.Instance.GetAllObjectiveTasks()),
            static task => task.TaskDesignId is > 100 and < 200);
    }

    [Fact]
    public void Nobody_is_told_of_a_task_whose_reward_they_have_had_meanwhile()
    {
        HomeVisit visit = new(shipLevel: 3);
        OvTask daily = visit.Ask(static () =>
            TaskManager.Instance.GetAllObjectiveTasks().Find(static task => task.TaskDesignId is > 100 and < 200)!).Copy();
        daily.ProgressValue = 1000;
        visit.Do(() => TaskManager.Instance.UpdateTask(daily));
        Assert.Equal(1, visit.Ask(static () => TaskManager.Instance.GetTotalAvailableCompleteTask(out _)));
        OvTask collected = daily.Copy();
        collected.Collected = true;
        visit.Do(() => TaskManager.Instance.UpdateTask(collected));
        Assert.Equal(0, visit.Ask(static () => TaskManager.Instance.GetTotalAvailableCompleteTask(out _)));
    }

    [Fact]
    public void A_task_that_is_done_is_paid_by_a_click()
    {
        HomeVisit visit = new(shipLevel: 3, prepare: FinishDailyTask);
        int before = visit.Player.Get<OvUser>().Credits;
        visit.Do(static () => LadderMenuPanel.Open(LadderMenuTab.Tasks));
        visit.Game.Settle(1);
        OvTask first = FirstShown();
        visit.Game.Click("collectButton");
        visit.Game.Settle(1);

        Assert.Equal(before + 5, visit.Player.Get<OvUser>().Credits);
        Assert.Equal(before + 5, visit.Ridudiv);
        // It stays where it was.
        Assert.True(first.Collected);
        Assert.Same(first, FirstShown());
        Assert.Equal("Collected!", visit.Game.TextOf("collectButtonText"));

        OvTask FirstShown() => visit.Ask(() => visit.Game.Named("tasksList").GetAllBelow<TaskMenuItem>()
            .MaxBy(static row => row.Object.Box.WorldPosition.Y)!.Record);
    }

    [Fact]
    public void Whoever_would_lose_some_of_a_reward_is_asked_first()
    {
        HomeVisit visit = new(shipLevel: 3, prepare: static player =>
        {
            player.HasOwnTables = true;
            FinishDailyTask(player);
        });
        int before = visit.Player.Get<OvUser>().Credits;
        visit.Do(static () => LadderMenuPanel.Open(LadderMenuTab.Tasks));
        visit.Game.Settle(1);
        visit.Do(static () => TaskManager.Instance.GetAllObjectiveTasks().First(static task => task.IsCollectable)
            .TaskDesign!.RewardString = $"mineral:{My.Ship.MineralCapacity}");
        Assert.Equal(before, Answer("noButton"));
        Assert.Equal(before + 5, Answer("okButton"));

        int Answer(string button)
        {
            visit.Game.Click("collectButton");
            visit.Game.Settle(1);
            Assert.Equal("Not enough storage", visit.Game.TextOf("OptionPanel(Clone)/title"));
            visit.Game.Click(button);
            visit.Game.Settle(1);
            return visit.Player.Get<OvUser>().Credits;
        }
    }

    [Fact]
    public void A_task_whose_time_ends_under_the_players_eyes_stays_and_says_so()
    {
        HomeVisit visit = new(shipLevel: 3);
        visit.Do(static () => LadderMenuPanel.Open(LadderMenuTab.Tasks));
        visit.Game.Settle(1);
        visit.Do(static () =>
        {
            foreach (OvTask task in TaskManager.Instance.GetAllObjectiveTasks()) task.TaskDesign!.AvailableTo = My.Now.AddSeconds(2);
        });
        int before = Rows().Length;
        Assert.NotEqual(0, before);
        visit.Game.Run(4);
        Assert.Equal(before, Rows().Count(static text => text == "EXPIRED"));
        Assert.False(visit.Game.IsShown("tasksCount"));

        string[] Rows() => visit.Ask(() => visit.Game.Named("tasksList").GetAllBelow<Text>()
            .Where(static text => text.Object is { Name: "timerText", IsShown: true }).Select(static text => text.Value).ToArray());
    }

    [Fact]
    public void Tasks_begin_anew_when_their_time_comes_again_however_far_they_were()
    {
        Player player = Player.AtHome(shipLevel: 3);
        player.Ask("/TaskService/ListTasksOfAUser");
        // The week's: three that take turns for a parcel, and four for a heavy one.
        OvTask[] week = [.. player.All<OvTask>().Where(static task => task.TaskDesignId is > 200 and < 300)];
        week[0].ProgressValue = 3;
        week[1].ProgressValue = 1;
        foreach (OvTask task in week) player.Save(task);

        player.Clock.Move(TimeSpan.FromDays(7 * 3 * 4));
        player.Ask("/TaskService/ListTasksOfAUser");

        Assert.Equal([0, 0], week.Select(task => player.Get<OvTask>(task.TaskId).ProgressValue));
    }

    [Fact]
    public void A_lost_defence_can_be_watched_and_avenged_from_the_log()
    {
        HomeVisit visit = new(shipLevel: 3);
        Bench game = visit.Game;
        OvBattle lost = visit.Ask(() =>
        {
            int own = My.Ship.ShipId, me = My.User.Id;
            OvBattle battle = new()
            {
                BattleId = 7, RandomSeed = 1, BattleType = BattleType.PVP, AttackingShipId = own + 1, AttackingUserId = 3,
                AttackingShipName = "<color=red>Sly", DefendingShipId = own, DefendingUserId = me, OutcomeType = OutcomeType.AttackerWon,
                ClientOutcomeType = OutcomeType.AttackerWon, ServerOutcomeType = OutcomeType.AttackerWon,
                BattleDate = visit.Player.Now.AddHours(-3), BattleEndDate = visit.Player.Now.AddHours(-3), WinTrophyResult = 8,
            };
            BattleManager.Instance.pvpBattles.Add(battle);
            return battle;
        });
        visit.Do(static () => LadderMenuPanel.Open(LadderMenuTab.Starlog));
        game.Settle(1);
        Assert.Contains("FAILED", game.TextOf("infoText"));
        Assert.Contains("‹color=red>Sly", game.TextOf("infoText"));

        lost.AdventureXml = "1,3,3,40";
        visit.Do(() => game.Named("revengeButton").GetAbove<StarlogMenuItem>()!.IsShowButton(true));
        Assert.EndsWith("Down to place 40</color>", game.TextOf("infoText"));

        visit.Do(static () => My.Ship.InitialHP = 100);
        game.Click("revengeButton");
        game.Run(1);
        Assert.StartsWith("Your ship is under repair.", game.TextOf("OptionPanel(Clone)/content"));
        game.Click("OptionPanel(Clone)/okButton");
        game.Run(1.5f);
        Assert.Equal((lost, BattleType.PVPRevenge),
            visit.Ask(static () => (BattleManager.Plan.RevengeOvBattle, BattleManager.Plan.battleType)));
        // Who thinks better of it finds the Starlog again.
        visit.Do(static () => HomeScene.Return());
        game.RunUntilHome();
        game.Settle(1);
        Assert.Equal(LadderMenuTab.Starlog, visit.Ask(static () => LadderMenuPanel.Shown?.currentTab));
    }

    [Theory]
    [InlineData(UserType.Verified, true)]
    [InlineData(UserType.Mission, false)]
    public void Only_who_has_a_home_is_visited_from_the_log(UserType opponent, bool hasHome)
    {
        HomeVisit visit = shared.ComeHome();
        visit.Do(() =>
        {
            BattleManager.Instance.pvpBattles =
            [
                new()
                {
                    BattleId = 8, BattleType = BattleType.PVP, AttackingShipId = My.Ship.ShipId, AttackingUserId = My.User.Id,
                    DefendingOvUser = new() { UserType = opponent }, OutcomeType = OutcomeType.AttackerWon,
                    BattleDate = visit.Player.Now, BattleEndDate = visit.Player.Now,
                },
            ];
            LadderMenuPanel.Open(LadderMenuTab.Starlog);
        });
        visit.Game.Settle(1);
        Assert.Equal(hasHome, visit.Ask(() => visit.Game.Named("inspectButton").Get<Button>()!.Interactable));
    }

    [Theory]
    [InlineData(OutcomeType.AttackerWon, "YOU LOST:")]
    [InlineData(OutcomeType.AttackerRetreated, "")]
    [InlineData(OutcomeType.Draw, "")]
    public void An_attack_in_the_highest_league_has_cost_the_player_something_only_if_it_was_won(OutcomeType outcome, string title)
    {
        HomeVisit visit = shared.ComeHome();
        visit.Do(() =>
        {
            BattleManager.Instance.pvpBattles =
            [
                new()
                {
                    BattleId = 8, BattleType = BattleType.PVP, LeagueType = LeagueType.Legendary, OutcomeType = outcome,
                    DefendingShipId = My.Ship.ShipId, DefendingUserId = My.User.Id, WinTrophyResult = 10,
                    BattleDate = visit.Player.Now, BattleEndDate = visit.Player.Now,
                },
            ];
            LadderMenuPanel.Open(LadderMenuTab.Starlog);
        });
        visit.Game.Settle(1);
        Assert.Equal(title, visit.Game.TextOf("resultText"));
    }

    [Fact]
    public void A_battle_is_offered_first_to_those_who_wait_for_an_answer()
    {
        HomeVisit visit = shared.ComeHome();
        visit.Do(static () =>
        {
            FriendManager.Instance.userFriends =
                [new() { FriendUserId = 3, Name = "Chatty", DateUpdated = new(2026, 3, 3), lastMessageReadDate = new(2026, 3, 3) },
                    new() { FriendUserId = 4, Name = "Hasn't answered", FriendType = FriendType.Invited },
                    new() { FriendUserId = 1, Name = "Latest", DateUpdated = new(2026, 3, 2) },
                    new() { FriendUserId = 2, Name = "Waits", UnreadMessages = 1, DateUpdated = new(2026, 3, 1) }];
            ShareReplayFriendPanel.Open(new OvBattle());
        });
        visit.Game.Run(1);
        // Nobody jumps under the pointer because they write.
        visit.Do(static () => FriendManager.Instance.userFriends[0].UnreadMessages = 9);
        visit.Game.Run(0.1f);
        Assert.Equal(["Waits", "Latest", "Chatty"], Listed());
        visit.Do(() => visit.Game.Stage.Find<ShareReplayFriendsTab>()!.Object.GetAllBelow<TextField>().First().Value = "A");
        visit.Game.Run(1);
        Assert.Equal(["Chatty", "Latest", "Waits"], Listed());

        string[] Listed() => visit.Ask(() =>
            visit.Game.Stage.Find<ShareReplayFriendsTab>()!.Object.GetAllBelow<FriendCell>()
                .OrderByDescending(static cell => cell.Object.Box.WorldPosition.Y).Select(static cell => cell.Record.Name).ToArray());
    }

    [Fact]
    public void Fleets_without_a_division_are_off_the_board_in_the_finals_and_back_when_the_month_turns()
    {
        HomeVisit visit = new(shipLevel: 3);
        visit.Do(static () => LadderMenuPanel.Open(LadderMenuTab.TopAlliances));
        visit.Game.Settle(1);
        visit.Game.Skip(MonthlyTournament.EndOf(visit.Player.Now) - visit.Player.Now - TimeSpan.FromHours(1));
        visit.Game.Settle(1);
        OvAlliance first = visit.Ask(static () => AllianceManager.Instance.GetTopAlliances()[0]);
        Assert.Contains(first.AllianceId, Shown());
        first.DivisionDesignId = 0;
        visit.Game.Run(1);
        Assert.NotEmpty(Shown());
        Assert.DoesNotContain(first.AllianceId, Shown());
        // The next month has a board of its own.
        visit.Game.Skip(TimeSpan.FromHours(1));
        visit.Game.Settle(1);
        Assert.Contains(first.AllianceId, Shown());

        int[] Shown() => visit.Ask(() => visit.Game.Stage.Find<LadderMenuPanel>()!.Object.GetAllBelow<TopAlliancesMenuItem>()
            .Where(static row => row.Object.IsShown).Select(static row => row.Record.OvAlliance.AllianceId).ToArray());
    }

    [Fact]
    public void The_news_can_be_read_again()
    {
        HomeVisit visit = shared.ComeHome();
        visit.Do(static () => LadderMenuPanel.Open(LadderMenuTab.Starlog));
        visit.Game.Run(1);
        visit.Game.ClickThrough("newsButton");
        visit.Game.Run(1);
        Assert.True(visit.Ask(static () => AnnouncementsMenuPanel.Shown != null));
    }

    [Fact]
    public void The_collections_wait_until_a_category_is_chosen()
    {
        HomeVisit visit = new(shipLevel: 3);
        LadderMenuPanel panel = visit.Ask(static () => LadderMenuPanel.Open(LadderMenuTab.Tasks))!;
        visit.Game.Run(1);
        visit.Game.Click("collectionTab");
        Assert.True(visit.Game.IsShown("collectiblesDefaultText"));
        Assert.Equal(LadderMenuTab.Tasks, panel.currentTab);
        visit.Game.Click("badgesCategory");
        Assert.False(visit.Game.IsShown("collectiblesDefaultText"));
        Assert.True(visit.Game.IsShown("badgesCategoryList"));
    }

    [Fact]
    public void Every_page_opens_with_tables_and_without()
    {
        HomeVisit visit = new(shipLevel: 3);
        OpenAll();
        visit.Do(static () =>
        {
            TaskManager.Instance.Retire();
            CollectionManager.Instance.GetCollectionDesignList().Clear();
            My.User.UnlockedCharacterDesignIds = [];
        });
        visit.ComeBack();
        OpenAll();

        void OpenAll()
        {
            LadderMenuPanel panel = visit.Ask(static () => LadderMenuPanel.Open(LadderMenuTab.Starlog))!;
            foreach (LadderMenuTab tab in Enum.GetValues<LadderMenuTab>())
            {
                visit.Do(() => panel.OpenTab(tab));
                visit.Game.Run(0.2f);
                Assert.Equal(tab, panel.currentTab);
            }
            Assert.DoesNotContain(visit.Game.Log, static line => line.Level > LogLevel.Info);
        }
    }

    private static OvUser Changed(Player player, Action<OvUser> change)
    {
        OvUser user = player.Get<OvUser>();
        change(user);
        return user;
    }

    private static void FinishDailyTask(Player player)
    {
        player.Ask("/TaskService/ListTasksOfAUser");
        OvTask daily = player.All<OvTask>().Find(static task => task.TaskDesignId is > 100 and < 200)!;
        daily.ProgressValue = 1000;
        player.Save(daily);
    }
}
