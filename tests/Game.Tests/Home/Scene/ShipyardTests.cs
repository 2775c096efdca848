using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Store;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Tests.Home.Scene;

public sealed class ShipyardTests
{
    private const int SecondHand = 402;

    /// <summary>Back to an old hull takes an hour, which is paid whole, however little of it is left.</summary>
    [Fact]
    public void Hurrying_an_old_hull_costs_what_the_question_says()
    {
        HomeVisit visit = new(shipLevel: 4, prepare: static player => player.Do(own =>
        {
            own.Change(user =>
            {
                user.UnlockedShipDesignIds = $"{SecondHand}";
                // Nothing is in the gauge, which would be offered first.
                user.LastBoostDate = own.Now.AddDays(1);
            });
            OvShip ship = own.Get<OvShip>();
            (ship.UpgradeShipDesignId, ship.UpgradeStartDate) = (SecondHand, own.Now.AddMinutes(-50));
            own.Save(ship);
        }));
        int ridudiv = visit.Player.Get<OvUser>().Credits, price = visit.Ask(static () => Prices.GetSpeedUpCostWithConstructionTime(3600));
        Assert.StartsWith("9m", visit.Game.TextOf("ShipUpgradeSign(Clone)/text"), StringComparison.Ordinal);
        visit.Game.ClickThrough("speedUpButton");
        Assert.Contains($"for {price} Ridudiv", visit.Game.TextOf("OptionPanel(Clone)/content"), StringComparison.Ordinal);
        visit.Game.ClickThrough("okButton");
        Assert.Equal(ridudiv - price, visit.Player.Get<OvUser>().Credits);
    }

    /// <summary>Its last minutes aren't called free, since they have a price in ridudiv.</summary>
    [Fact]
    public void The_gauge_hurries_an_old_hull_by_what_is_left()
    {
        HomeVisit visit = new(shipLevel: 4, prepare: static player => player.Do(static own =>
        {
            own.Change(static user => user.UnlockedShipDesignIds = $"{SecondHand}");
            OvShip ship = own.Get<OvShip>();
            (ship.UpgradeShipDesignId, ship.UpgradeStartDate) = (SecondHand, own.Now.AddMinutes(-56));
            own.Save(ship);
        }));
        visit.Game.ClickThrough("speedUpButton");
        Assert.StartsWith("Speed up ship upgrade by 4 minutes", visit.Game.TextOf("OptionPanel(Clone)/content"), StringComparison.Ordinal);
    }

    /// <summary>
    /// The server hands it over with whatever it is asked next. From then on it has it, and rooms stand elsewhere on a larger one.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hull_that_is_ready_waits_until_nobody_is_torn_out_of_a_menu(bool isLarger)
    {
        int next = SecondHand;
        HomeVisit visit = new(shipLevel: 4, prepare: player => player.Do(own =>
        {
            OvShip ship = own.Get<OvShip>();
            ShipDesign hull = ship.ShipDesign!;
            if (isLarger) next = own.World.Tables.All<ShipDesign>()
                .First(goal => goal.RequiredShipDesignId == hull.ShipDesignId && goal.ShipLevel > hull.ShipLevel).ShipDesignId;
            ship.UpgradeShipDesignId = next;
            ship.UpgradeStartDate = own.Now.AddSeconds(60 - HullWorks.Duration(own.Get<OvUser>(), hull, ship.UpgradeShipDesign!));
            own.Save(ship);
        }));
        SceneObject home = visit.Game.Stage.Scenes.Active;
        visit.Game.ShowPanel("ShipShopMenuPanel");
        visit.Game.Skip(TimeSpan.FromMinutes(2));
        visit.Do(() =>
        {
            if (!isLarger) ResearchManager.Instance.DownloadResearches(null);
            else RoomManager.Instance.SetTargetManufactureString(
                My.Ship.OvMainRooms.First(static room => room.RoomType == RoomType.Missile).RoomId, "", null);
        });
        visit.Game.Settle(2);
        Assert.Same(home, visit.Game.Stage.Scenes.Active);
        visit.Do(() => Assert.NotEqual(next, My.Ship.ShipDesignId));
        Assert.Equal("Your new hull is ready: leave the shop.", visit.Game.TextOf("shipsSubMenuRequirementText"));
        visit.Do(static () => MenuPanelController.CloseAllMenuPanels());
        visit.Game.RunUntil(() => visit.Game.Stage.Scenes.Active != home);
        visit.Game.RunUntilHome();
        visit.Do(() => Assert.Equal(next, My.Ship.ShipDesignId));
    }

    [Fact]
    public void Whoever_sets_off_when_a_hull_is_ready_gets_there()
    {
        const string Goal = "ShipGalleryScene";
        HomeVisit visit = new(shipLevel: 4, prepare: static player => player.Do(static own =>
        {
            OvShip ship = own.Get<OvShip>();
            (ship.UpgradeShipDesignId, ship.UpgradeStartDate) = (SecondHand, own.Now);
            own.Save(ship);
        }));
        visit.Game.ShowPanel("CrewDrawShopMenuPanel");
        visit.Game.Skip(TimeSpan.FromHours(1));
        SceneObject home = visit.Game.Stage.Scenes.Active;
        visit.Do(() => visit.Home.GoToScene(Goal, ""));
        visit.Game.RunUntil(() => visit.Game.Stage.Scenes.Active != home);
        Assert.Equal(Goal, visit.Game.Stage.Scenes.Active.Name);
        visit.Game.Run(3);
        Assert.Equal(Goal, visit.Game.Stage.Scenes.Active.Name);
    }
}
