using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The player's ship as a whole: its hull, its damage and what it holds.</summary>
internal static class ShipAnswers
{
    [Serves("/ShipService/UpgradeShip")]
    [Serves("/WebApi/ShipService/UpgradeShip", League = true)]
    private static Reply Upgrade(Player player, int shipDesignId) =>
        Change(player, shipDesignId, static (hull, goal) => goal.ShipLevel > hull.ShipLevel);

    [Serves("/ShipService/TransformShip")]
    [Serves("/WebApi/ShipService/TransformShip", League = true)]
    private static Reply Transform(Player player, int shipDesignId) =>
        Change(player, shipDesignId, static (hull, goal) => goal.ShipLevel == hull.ShipLevel);

    [Serves("/ShipService/SpeedUpShipUpgradeUsingCredits2", Aboard = "shipId")]
    private static Reply SpeedUp(Player player, int shipId)
    {
        Player keeper = KeeperOf(player, shipId);
        OvShip ship = keeper.Get<OvShip>(shipId);
        if (ship.UpgradeShipDesign == null) return new(ship);
        OvUser user = keeper.Get<OvUser>();
        double left = HullWorks.TimeToPay(user, ship);
        if (keeper == player) player.AtHome.PayForTime(left);
        else keeper.Pay(new(CurrencyType.Ridudiv, RidudivPrices.OfConstruction(left, player.Membership?.SpeedUpDiscountPercentage ?? 0)));
        ship.UpgradeStartDate = player.Now.AddSeconds(-HullWorks.Duration(user, ship.ShipDesign!, ship.UpgradeShipDesign!));
        return new(keeper.Save(ship));
    }

    [Serves("/ShipService/SpeedUpShipConstructionUsingBoostGauge", Aboard = "shipId")]
    private static Reply Boost(Player player, int shipId)
    {
        Player keeper = KeeperOf(player, shipId);
        OvShip ship = keeper.Get<OvShip>(shipId);
        ship.UpgradeStartDate = ship.UpgradeStartDate.AddSeconds(-player.Boost(HullWorks.TimeLeft(keeper.Get<OvUser>(), ship)));
        return new(player.Get<OvUser>(), keeper.Save(ship));
    }

    /// <summary>Whose ship that is: the player's, or the starbase of their fleet, which those of high rank hasten from afar.</summary>
    private static Player KeeperOf(Player player, int shipId)
    {
        OvUser member = player.Get<OvUser>();
        if (player.Find<OvShip>(shipId) != null || KeptFleets.StarbaseOf(player.World, member.AllianceId) is not (not 0 and int id))
            return player;
        return member.AllianceMembership >= HelmRules.RankFor(HelmDeed.RushShip)
            ? player.World.Player(id) : throw new Refusal(Members.Denied);
    }

    /// <summary>Free once a day, for members twice. Whoever pays keeps that for later: each missing point costs a ridudiv.</summary>
    [Serves("/ShipService/SpeedUpShipHp")]
    [Serves("/WebApi/ShipService/SpeedUpShipHp", League = true)]
    private static Reply Repair(Player player, bool isPaid = false)
    {
        OvMainShip whole = player.Ship;
        OvUser user = player.Today;
        int price = HullRepair.Price(whole, player.World.Fraction.TotalSeconds);
        // The last scratch may have mended itself while the player decided.
        if (price > 0)
        {
            if (isPaid) player.AtHome.Pay(new(CurrencyType.Ridudiv, price));
            else if (HullRepair.FreeOnes(user).FirstOrDefault() is not 0 and var free) user.ServerDailyRewardStatus |= (int)free;
            // A membership may have run out while the player was asked.
            else throw new Refusal("You have had this today.");
        }
        player.Save(user);
        Works.SetHull(player, whole.MaxHp / 100);
        return new(user);
    }

    [Serves("/ShipService/GetCurrentResources")]
    private static Reply GetResources(Player player) => (player.IsStarbase
        ? new Reply().With("Credits", FleetStores.OwnerOf(player).Credits).With("Supply", player.Get<OvUser>().Credits)
        : new Reply().With("Credits", player.Get<OvUser>().Credits).With("Supply", 0))
        .With("Minerals", player.Ship.TotalMinerals).With("Gas", player.Ship.TotalGas);

    private static Reply Change(Player player, int shipDesignId, Func<ShipDesign, ShipDesign, bool> isRight)
    {
        OvShip ship = player.Get<OvShip>();
        OvUser user = player.Get<OvUser>();
        ShipDesign hull = ship.ShipDesign!;
        ShipDesign goal = player.World.Get<ShipDesign>(shipDesignId);
        if (ship.UpgradeShipDesignId != 0)
            throw new Refusal("Your ship is being rebuilt for another {0}.", TimeSpan.FromSeconds(Works.Remaining(player, ship)));
        if (!isRight(hull, goal) || !HullWorks.IsOpen(user, hull, goal, ship.OriginalRaceId))
            throw new Refusal("Your ship can't become this one.");
        if (!HullWorks.IsEarned(user, goal, player.All<OvResearch>(), player.Meets))
            throw new Refusal("You don't meet the requirements of this hull yet.");
        foreach (OvResourceGroup price in HullWorks.Price(user, hull, goal)) player.AtHome.Pay(price);
        ship.UpgradeShipDesignId = shipDesignId;
        ship.UpgradeStartDate = player.Now;
        return new(player.Save(ship));
    }
}
