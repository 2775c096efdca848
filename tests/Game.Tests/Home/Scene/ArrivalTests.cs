using Orvane.Game.Adventure.Story;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Novice.Offers;

namespace Orvane.Game.Tests.Home.Scene;

public sealed class ArrivalTests
{
    private const int Minerals = 3;

    private HomeVisit Visit => field ??= new();

    private Bench Game => Visit.Game;

    [Fact]
    public void After_a_jump_the_player_stands_before_their_open_ship_and_can_act()
    {
        Assert.True(Visit.Home.playerShipEntity!.Object!.IsShown);
        Assert.Equal(1, Visit.Home.playerShipEntity.Object.Alpha);
        Assert.Equal(0, Visit.Home.playerShipEntity.Figure!.shipExterior!.Alpha);
        Assert.Equal(["warp_travel.ogg", "warp_transition.ogg", "warp_cooldown.ogg"],
            Game.Sounds.Played.Where(sound => sound.StartsWith("warp", StringComparison.Ordinal)).Take(3));
        Assert.False(Visit.Ask(() => AlertController.IsAnyAlertOpen));
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void The_first_flight_with_another_hull_has_a_fanfare()
    {
        string hull = $"LastHull{Visit.Ask(static () => My.Ship.ShipId)}";
        Assert.True(Game.Stage.Platform.Prefs.GetInt(hull) > 0);
        Game.Stage.Platform.Prefs.Set(hull, 1);
        Game.Show("MainScene");
        Game.Show("MainScene");
        Assert.Single(Game.Sounds.Played, "interface/new-hull");
    }

    [Fact]
    public void A_quiz_that_is_due_meets_the_player_at_home_and_nothing_else_can_be_done()
    {
        Bench game = Player.AtHome(3).PlayAboard();
        game.Do(static () => UserManager.currentQuiz = new());
        game.LoadScene("MainScene");
        game.Run(8);
        Assert.False(game.Stage.Find<MainSceneController>()!.gameReady);
        game.Do(static () => Assert.True(AlertController.IsAnyAlertOpen));
        // The next heartbeat brings it again.
        game.Do(AlertController.TriggerUserAuthenticationSequence);
        game.Run(5);
        game.Click("AlertPanel(Clone)/button");
        game.Run(3);
        Assert.NotNull(game.Stage.Find<QuizSceneController>());
        game.Do(static () => Assert.False(AlertController.IsAnyAlertOpen));
    }

    [Fact]
    public void Whoever_calls_for_the_quiz_twice_is_led_to_it_once()
    {
        for (int i = 0; i < 2; i++)
        {
            Game.Do(AlertController.TriggerUserAuthenticationSequence);
            Game.Run(1);
        }
        Game.Run(4);
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(1);
        Assert.False(Game.IsShown("AlertPanel(Clone)"));
    }

    [Theory]
    [InlineData(5, false)]
    [InlineData(100, true)]
    public void What_somebody_gets_for_coming_back_is_shown_at_once_and_after_long_what_the_bank_has_for_them(int days, bool tellsOfBank)
    {
        Player player = Player.AtHome(6);
        player.Clock.Move(TimeSpan.FromDays(days));
        Bench game = player.Start();
        game.RunUntilShown("RewardsAlertPanel(Clone)");
        Assert.Equal("Rewards Claimed!", game.TextOf("RewardsAlertPanel(Clone)/title"));
        Assert.Equal(tellsOfBank, game.TextOf("RewardsAlertPanel(Clone)/message").Contains("2,220 Ridudiv wait there"));
        game.Click("RewardsAlertPanel(Clone)/button");
        game.Run(2);
        Assert.False(game.Ask(static () => AlertController.CoversScreen));
    }

    /// <summary>They come three times on a day, which brings one gift. Only the last time nobody was there before them.</summary>
    [Fact]
    public void Whoever_was_beaten_since_their_last_visit_reads_it_once_also_on_the_same_day()
    {
        Player player = Player.AtHome(2);
        player.Clock.Move(player.Now.Date.AddDays(1) - player.Now);
        foreach (string? panel in new[] { "RewardsAlertPanel(Clone)", "AlertPanel(Clone)", null })
        {
            player.Clock.Move(TimeSpan.FromHours(1));
            if (panel != null) player.Save(new OvBattle
            {
                DefendingUserId = player.Id, OutcomeType = OutcomeType.AttackerWon, BattleDate = player.Now, BattleEndDate = player.Now,
            });
            Bench game = player.Start();
            if (panel != null)
            {
                game.RunUntilShown(panel);
                Assert.StartsWith("Your ship has been beaten once since your last login.", game.TextOf($"{panel}/message"),
                    StringComparison.Ordinal);
                game.Do(AlertController.HideRewardsAlert);
                game.Do(AlertController.HideAlert);
            }
            game.RunUntil(() => game.Ask(static () => UserManager.Instance.isGreeted), 30);
            game.Settle();
        }
    }

    [Fact]
    public void Whoever_has_bought_something_is_shown_the_next_offer_once()
    {
        Player player = Player.AtHome(5);
        player.Change<OvUser>(static user => user.PurchaseRewardPoints = 5);
        Bench game = player.Start();
        game.RunUntilShown("ChinaPromoMenuPanel(Clone)");
        game.Press(Key.Escape);
        game.Run(1);
        game.Show("MainScene");
        game.Run(5);
        Assert.Null(game.Ask(static () => ChinaPromoMenuPanel.Shown));
    }

    [Fact]
    public void Escape_asks_whether_to_quit_and_the_next_press_takes_the_question_away()
    {
        Game.Press(Key.Escape);
        Game.Run(1);
        Assert.True(Visit.Ask(() => AlertController.IsAnyAlertOpen));
        Game.Press(Key.Escape);
        Game.Run(1);
        Assert.False(Visit.Ask(() => AlertController.IsAnyAlertOpen));
    }

    [Fact]
    public void Every_button_of_the_display_answers_and_leaves_the_scene_usable()
    {
        string[] buttons = [.. Game.Named("uiLayer").GetAllBelow<Button>()
            .Where(button => button is { Object.IsShown: true, IsUsable: true }).Select(button => button.Object.Name)
            .Where(name => name is not ("indicatorButton" or "hintButton")) // whoever they lead to flies on
            .OrderByDescending(name => name == "newTasksPanel")]; // it slides away after a while
        Assert.True(buttons.Length >= 12, string.Join(", ", buttons));
        foreach (string button in buttons)
        {
            Game.Click(button);
            Game.Run(0.6f);
            if (Game.IsShown("returnToShipButton"))
            {
                Game.Run(1.5f);
                Game.Press(Key.Escape);
                Game.Run(1);
            }
            for (int tries = 0; IsCovered; tries++)
            {
                Assert.True(tries < 3, $"What {button} opened does not close.");
                if (Game.IsShown("uiInvisibleScreen")) Game.Click("closeMenuButton");
                else Game.Press(Key.Escape);
                Game.Run(0.8f);
            }
        }
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
        float scale = Visit.Home.currentScale;
        Game.Stage.Pointer.Set(new(640, 360), isDown: false, 1);
        Game.Run(0.05f);
        Assert.True(Visit.Home.currentScale < scale);
    }

    [Fact]
    public void What_a_drill_has_brought_up_flies_to_its_bar_and_the_server_has_booked_it()
    {
        RoomMainEntity drill = Visit.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .First(room => room.Pickup?.type == ItemType.Mineral);
        int before = Stored;
        Game.Click(drill.resourceObject!.Name);
        Game.Run(0.5f);
        Assert.True(Visit.Ask(() => MainSceneUIManager.Instance!.animatingResources) > 0);
        Game.Run(3);
        Assert.True(Stored > before);
        Assert.Equal(0, Visit.Ask(() => MainSceneUIManager.Instance!.animatingResources));
        Assert.Equal(Stored, Visit.Player.All<OvMainItem>().First(item => item.ItemDesignId == Minerals).Quantity);
    }

    private bool IsCovered =>
        Visit.Ask(() => AlertController.IsAnyAlertOpen || MenuPanelController.IsMenuPanelOpen) || Game.IsShown("uiInvisibleScreen");

    private int Stored => Visit.Ask(() => My.Ship.TotalMinerals);

    [Fact]
    public void A_room_that_was_finished_while_the_player_was_elsewhere_is_what_it_was_to_become()
    {
        HomeVisit visit = new(shipLevel: 3, minerals: 10_000);
        OvMainRoom room = visit.Ask(static () =>
            My.Ship.OvMainRooms.First(static room => room.RoomType == RoomType.Shield));
        RoomDesign goal = visit.Ask(() => room.RoomDesign!.UpgradedRoomDesigns)[0];
        visit.Do(() =>
        {
            ShipMainEntity ship = visit.Home.playerShipEntity!;
            RoomMainEntity site = ship.roomEntities.OfType<RoomMainEntity>().Single(entity => entity.Id == room.RoomId);
            RoomManager.Instance.ReplaceRoomNew(ship.OvShip!, site, goal, constructing: true, isMainSceneEntity: true, skinId: 0);
            RoomManager.Instance.UpgradeRoom(room.RoomId, goal.RoomDesignId, null);
        });
        visit.Game.Settle(1);
        visit.Game.LoadScene("LotteryScene");
        visit.Game.Skip(TimeSpan.FromSeconds(goal.ConstructionTime));
        visit.Do(static () => HomeScene.Return());
        visit.Game.RunUntilHome();
        visit.Game.Settle(1);
        Assert.Equal(goal.RoomDesignId, room.RoomDesignId);
    }
}
