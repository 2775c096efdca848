using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Tests.Home.Scene.Building;

public sealed class BuildersTests
{
    private const int Minute = 60, Shield = 5;

    private readonly HomeVisit visit = new(minerals: 0, prepare: static player => player.See(static own =>
    {
        foreach (OvMainRoom room in own.All<OvMainRoom>().Where(static room => room.RoomDesign!.ConstructionTime > 10 * Minute).Take(2))
        {
            RoomWorks.Begin(room, room.RoomDesign!, own.Now);
            own.Save(room);
        }
        return true;
    }));

    [Fact]
    public void With_everybody_at_work_not_even_a_plate_of_armor_can_be_built()
    {
        bool hasBegun = false;
        visit.Do(() => Builders.WhenFree(visit.Home, default, () => hasBegun = true));
        Assert.False(hasBegun);
        Assert.False(visit.Player.See(static own => RoomWorks.HasFreeBuilder(own.Ship)));
    }

    [Fact]
    public void Whoever_lacks_a_builder_and_minerals_reads_of_both_before_they_pay_for_one()
    {
        int before = visit.Ridudiv;
        visit.Do(() => visit.Game.Stage.Find<RoomPurchase>()!
            .ConfirmBuildRoom(Design(Shield), visit.Home.playerShipEntity!.gridMap!.grid[0, 0]));
        visit.Game.Run(1);
        Assert.Equal("Construction Limit Reached", visit.Game.TextOf("OptionPanel(Clone)/title"));
        visit.Game.ClickThrough("okButton");
        visit.Game.Run(1);
        Assert.Equal(("Not enough resources", before), (visit.Game.TextOf("OptionPanel(Clone)/title"), visit.Ridudiv));
        // The ridudiv don't reach for both.
        int minerals = visit.Ask(static () => Prices.GetRidudivRequiredToPurchaseResources(RoomPrice.Of(Design(Shield)).Minerals));
        visit.Do(() => My.User.Credits = minerals);
        visit.Game.ClickThrough("okPurchaseButton");
        visit.Game.Run(1);
        Assert.Equal(("Not enough Ridudiv", minerals), (visit.Game.TextOf("OptionPanel(Clone)/title"), visit.Ridudiv));
    }

    [Fact]
    public void A_player_who_answers_late_pays_nothing_for_the_last_minutes_of_a_wait()
    {
        int before = visit.Ridudiv;
        bool hasBegun = false;
        visit.Do(() => Builders.WhenFree(visit.Home, default, () => hasBegun = true));
        visit.Game.Run(1);
        OvRoom next = visit.Ask(() => visit.Home.playerShipEntity!.GetRoomWithShortestConstructionTime()!.Room!);
        double wait = visit.Ask(() => next.ConstructionTimeRemaining);
        visit.Do(() => RoomWorksite.RemindOfRoom(next));
        visit.Game.Skip(TimeSpan.FromSeconds(wait - 4 * Minute));
        visit.Game.Run(1);
        visit.Game.ClickThrough("okButton");
        visit.Game.Settle(1);
        Assert.Equal((true, before, before), (hasBegun, visit.Ridudiv, visit.Player.Get<OvUser>().Credits));
        // Nobody hears of its end hours later.
        visit.Do(() => Assert.DoesNotContain((NotificationType.UpgradeRoom, next.RoomId), Reminders));
    }

    [Fact]
    public void The_question_about_builders_tells_when_the_boost_gauge_ends_the_work_for_nothing_and_that_is_true()
    {
        int before = visit.Ridudiv;
        RoomMainEntity next = visit.Ask(() => visit.Home.playerShipEntity!.GetRoomWithShortestConstructionTime()!);
        int left = visit.Ask(() => (int)next.Room!.ConstructionTimeRemaining);
        visit.Do(() => Builders.WhenFree(visit.Home, default, static () => { }));
        // The last five minutes are free.
        Assert.EndsWith($"{next.Room!.NameWhenReady}?", QuestionWith(left - 6 * Minute), StringComparison.Ordinal);
        const string Way = "?\nIt can be ended for nothing: CLICK the room, then \"Rush\".";
        Assert.EndsWith(Way, QuestionWith(left - 4 * Minute), StringComparison.Ordinal);
        Assert.EndsWith(Way, QuestionWith(2 * 60 * Minute), StringComparison.Ordinal);
        visit.Game.ClickThrough("noButton");
        visit.Do(() => MainSceneUIManager.Instance!.RoomSelected(next));
        visit.Game.Run(1);
        visit.Game.ClickThrough("roomRushFreeButton");
        visit.Game.ClickThrough("okButton");
        visit.Game.Settle(1);
        Assert.Equal((RoomStatus.Normal, before, before), (next.Room.RoomStatus, visit.Ridudiv, visit.Player.Get<OvUser>().Credits));

        string QuestionWith(int gauge)
        {
            visit.Do(() => SettingsManager.Instance.settings.BoostGaugeMobile = gauge);
            visit.Game.Run(1);
            return visit.Game.TextOf("OptionPanel(Clone)/content");
        }
    }

    /// <summary>New looks are begun also while everybody is at work.</summary>
    [Fact]
    public void Whoever_has_begun_more_than_the_limit_reads_of_all_that_has_to_end_before_they_pay_and_then_builds()
    {
        int before = visit.Ridudiv;
        bool hasBegun = false;
        visit.Do(() =>
        {
            OvMainRoom dressed = My.Ship.OvMainRooms
                .First(static room => room is { RoomStatus: RoomStatus.Normal, RoomDesign.ConstructionTime: > 10 * Minute });
            RoomWorks.Begin(dressed, dressed.RoomDesign!, My.Now);
            visit.Player.Save(dressed);
            Builders.WhenFree(visit.Home, default, () => hasBegun = visit.Player.See(static own => RoomWorks.HasFreeBuilder(own.Ship)));
        });
        visit.Game.Run(1);
        OvRoom[] ending = visit.Ask(() => visit.Home.playerShipEntity!.Sites.Select(static site => site.Room!).Take(2).ToArray());
        int price = visit.Ask(() => ending.Sum(static site => Prices.GetSpeedUpCostWithConstructionTime(site.ConstructionTimeRemaining)));
        Assert.EndsWith($"spend {price} Ridudiv to complete the construction of {ending[0].NameWhenReady}, {ending[1].NameWhenReady}?",
            visit.Game.TextOf("OptionPanel(Clone)/content"));
        visit.Game.ClickThrough("okButton");
        visit.Game.Settle(1);
        Assert.Equal((true, before - price, before - price), (hasBegun, visit.Ridudiv, visit.Player.Get<OvUser>().Credits));
    }

    [Fact]
    public void The_player_is_told_when_a_new_room_is_ready()
    {
        const int MiningLaser = 6;
        HomeVisit owner = new(Player.AtHome(), minerals: 4820);
        owner.Do(() =>
        {
            ShipMainEntity ship = owner.Home.playerShipEntity!;
            Grid place = ship.gridMap!.grid.Cast<Grid>()
                .First(cell => !cell.IsAreaInvalid(null, Design(MiningLaser), ship, out bool swaps, out _) && !swaps);
            owner.Game.Stage.Find<RoomPurchase>()!.ConfirmBuildRoom(Design(MiningLaser), place);
        });
        owner.Game.Settle();
        OvRoom room = owner.Ask(static () => My.Ship.OvMainRooms.Single(static room => room.RoomStatus == RoomStatus.Building));
        owner.Do(() => Assert.Contains((NotificationType.UpgradeRoom, room.RoomId), Reminders));
    }

    [Theory]
    [InlineData(300.5, true)]
    [InlineData(301.5, false)]
    public void A_wait_is_paid_for_by_what_its_clock_reads(double left, bool isFree)
    {
        int before = visit.Ridudiv;
        RoomMainEntity room = visit.Ask(() => visit.Home.playerShipEntity!.GetRoomWithShortestConstructionTime()!);
        visit.Do(static () => SettingsManager.Instance.settings.BoostGaugeMobile = 0);
        visit.Game.Skip(TimeSpan.FromSeconds(visit.Ask(() => room.Room!.ConstructionTimeRemaining) - left));
        visit.Do(() =>
        {
            MainSceneUIManager.Instance!.RoomSelected(room);
            RoomWorksite.Instance!.SelectionMenuRush(withAd: false);
        });
        visit.Game.Settle(0.2f);
        Assert.Equal((isFree, !isFree), (room.Room!.RoomStatus == RoomStatus.Normal, visit.Game.IsShown("OptionPanel(Clone)/content")));
        Assert.Equal(before, visit.Player.Get<OvUser>().Credits);
    }

    [Fact]
    public void A_room_that_was_hurried_hears_its_captain_again_also_when_they_have_left_home_at_once()
    {
        RoomMainEntity room = visit.Ask(() => visit.Home.playerShipEntity!.GetRoomWithShortestConstructionTime()!);
        visit.Do(static () => SettingsManager.Instance.settings.BoostGaugeMobile = 0);
        visit.Game.Skip(TimeSpan.FromSeconds(visit.Ask(() => room.Room!.ConstructionTimeRemaining) - Minute));
        RoomWorksite left = visit.Ask(static () => RoomWorksite.Instance!);
        visit.Do(() =>
        {
            MainSceneUIManager.Instance!.RoomSelected(room);
            left.Object.Destroy();
        });
        visit.Game.Run(0.1f);
        visit.Do(() =>
        {
            left.SelectionMenuRush(withAd: false);
            Assert.True(room.Room!.Locked);
        });
        visit.Game.Settle();
        Assert.Equal((false, RoomStatus.Normal), (room.Room!.Locked, room.Room.RoomStatus));
    }

    private static IEnumerable<(NotificationType, int)> Reminders =>
        ((NotificationSchedule)NotificationController.Instance().currentNotificationHandler!).Reminders.Keys;

    private static RoomDesign Design(int id) => RoomManager.Instance.GetRoomDesignById(id)!;
}
