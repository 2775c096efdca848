using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>What it takes to change to another hull.</summary>
public static class HullWorks
{
    /// <summary>Back to a hull that the player has had before, in seconds.</summary>
    public const int SwitchTime = 3600;

    /// <summary>How many seconds the yard takes for another hull. One of the same level takes a tenth of its time.</summary>
    public static int Duration(OvUser user, ShipDesign hull, ShipDesign goal) =>
        goal.ShipLevel != hull.ShipLevel ? goal.UpgradeTime : IsSwitch(user, hull, goal) ? SwitchTime : goal.UpgradeTime / 10;

    /// <summary>How many seconds are left until the yard hands over the hull that it works on.</summary>
    public static double TimeLeft(OvUser user, OvShip ship) =>
        End(user, ship) is { } end ? Math.Max(0, (end - Lookups.Current.Of(ship).CurrentTime).TotalSeconds) : 0;

    /// <summary>When that will be; null while the yard rests.</summary>
    public static DateTime? End(OvUser user, OvShip ship) => ship is { ShipDesign: { } hull, UpgradeShipDesign: { } goal }
        ? ship.UpgradeStartDate.AddSeconds(Duration(user, hull, goal)) : null;

    /// <summary>
    /// The wait that has to be paid for to end it. A hull that the player has had before costs all of it, however little is left.
    /// </summary>
    public static double TimeToPay(OvUser user, OvShip ship) => TimeLeft(user, ship) is > 0 and var left
        ? IsSwitch(user, ship.ShipDesign!, ship.UpgradeShipDesign!) ? SwitchTime : left : 0;

    public static OvResourceGroup[] Price(OvUser user, ShipDesign hull, ShipDesign goal) =>
        user.HasUnlockedShipDesign(goal.ShipDesignId) ? [] : IsUpgrade(user, hull, goal) ? goal.UpgradeCost : goal.UnlockCost;

    /// <summary>Hulls of the same level are bought, unless they are the refit of one that the player has.</summary>
    public static bool IsUpgrade(OvUser user, ShipDesign hull, ShipDesign goal) =>
        goal.ShipLevel != hull.ShipLevel || goal.RequiredShipDesignId != 0 && user.HasUnlockedShipDesign(goal.RequiredShipDesignId);

    /// <summary>Whether the player has what the hull asks for. One that they have had before asks for nothing.</summary>
    public static bool IsEarned(OvUser user, ShipDesign goal, IReadOnlyList<OvResearch> researches, Predicate<string> meets) =>
        user.HasUnlockedShipDesign(goal.ShipDesignId)
        || researches.Fulfill(goal.RequiredResearchDesignId) && meets(goal.RequirementString);

    /// <summary>The hull follows from the present one, or the player has it or the one that it comes from.</summary>
    public static bool IsOpen(OvUser user, ShipDesign hull, ShipDesign goal, int originalRaceId)
    {
        if (goal == hull || goal.ShipDesignId == StarbaseHulls.Sold || goal.ShipType != hull.ShipType || goal.ShipLevel < hull.ShipLevel)
            return false;
        if (goal.RaceId != originalRaceId && !goal.AllowInteracial) return false;
        if (user.HasUnlockedShipDesign(goal.ShipDesignId)) return true;
        bool follows = hull.ShipDesignId == goal.RequiredShipDesignId || hull.ShipDesignId == goal.UnlockFromShipDesignId;
        return goal.ShipLevel == hull.ShipLevel
            ? follows || user.HasUnlockedShipDesign(goal.UnlockFromShipDesignId) : follows && goal.ShipLevel == hull.ShipLevel + 1;
    }

    public static bool IsBuiltFrom(ShipDesign design, ItemDesign blueprint) => Array.Exists(design.UnlockCost,
        entry => entry.resourceType == CurrencyType.Item && entry.resourceId == blueprint.ItemDesignId);

    /// <summary>A yard turns a hull only into another one of its size.</summary>
    public static string TellSize(ShipDesign hull, ShipDesign planned) => Lookups.Current.Translate(planned.ShipLevel > hull.ShipLevel
        ? "A ship of level {1} can become the {0}. Yours has level {2}: keep the plans."
        : "A ship of level {1} can become the {0}. Yours has level {2}, but somebody else will want the plans.",
        planned.ShipDesignName, planned.ShipLevel, hull.ShipLevel);

    /// <summary>The player has that hull already.</summary>
    public static bool IsSwitch(OvUser user, ShipDesign hull, ShipDesign goal) =>
        goal.ShipLevel == hull.ShipLevel && user.HasUnlockedShipDesign(goal.ShipDesignId);
}
