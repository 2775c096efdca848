using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Rooms;

/// <summary>
/// Questions about what can be bought and upgraded. Rooms of one root are a line; within it, those of one name without
/// its level are a tree.
/// </summary>
public sealed partial class RoomManager
{
    /// <summary>The highest row that a ship may use now, requirements included.</summary>
    public OvRoomDesignPurchase? GetValidRoomDesignPurchaseByRootRoomDesignIdForShipLevel(int rootRoomDesignId, OvShip ship) =>
        PurchaseLimits.StepOf(roomDesignPurchaseList, rootRoomDesignId, ship.ShipDesign?.ShipLevel ?? 0, My.User.UserType,
            requirement => ExpressionHelper.EvaluateExpression(ship, My.User, requirement));

    /// <summary>The row of the lowest ship level, for the kind of account that plays.</summary>
    public OvRoomDesignPurchase? GetRootRoomDesignPurchaseForRoomDesign(int rootRoomDesignId) =>
        roomDesignPurchaseList.Where(row => row.RoomDesignId == rootRoomDesignId && PurchaseLimits.IsFor(row, My.User.UserType))
            .MinBy(row => row.Level);

    public bool IsRoomBuildable(RoomDesign roomDesign) => roomDesignPurchaseList.Exists(row => row.Level <= My.ShipLevel
        && row.RoomDesign?.RoomDesignId == roomDesign.RoomDesignId && PurchaseLimits.IsFor(row, My.User.UserType));

    /// <summary>What a captain without a single room that digs for minerals should build first; null for all others.</summary>
    public RoomDesign? FirstMine => Array.Exists(My.Ship.Rooms, static room => IsMine(room.RoomDesign)) ? null
        : roomDesignList.Find(design => IsMine(design) && IsRoomBuildable(design));

    private static bool IsMine(RoomDesign? design) => design is { ManufactureType: ItemType.Mineral, ManufactureRate: > 0 };

    /// <summary>Takes the first design of a line.</summary>
    public bool IsRoomUpgradableToLevel(RoomDesign roomDesign, int level) =>
        roomDesignList.Exists(design => design.MinShipLevel <= My.ShipLevel
            && design.Level == level && design.RootRoomDesignId == roomDesign.RoomDesignId && !design.HasFlag(RoomFlags.DontAllowUpgrade));

    /// <summary>Where the upgrades of a design end; the design itself when it has none.</summary>
    public RoomDesign GetMaxLevelRoomDesignRecursively(RoomDesign roomDesign) =>
        Chains.From(roomDesign, from => roomDesignList.Find(design =>
            design.RootRoomDesignId == from.RootRoomDesignId && design.UpgradeFromRoomDesignId == from.RoomDesignId
            && design.Level > from.Level)).Last();

    public RoomDesign? GetMaxLevelRoomDesign(int rootRoomDesignID) => LineOf(rootRoomDesignID).MaxBy(design => design.Level);

    /// <summary>Whether the design is on the way to the other one, or is the other one.</summary>
    public bool CheckIfRoomDesignIsAParent(int checkingRoomDesignId, RoomDesign? comparisonRoomDesign) =>
        comparisonRoomDesign != null
        && Chains.From(comparisonRoomDesign, design => design.UpgradeFromRoomDesign)
            .Any(design => design.RoomDesignId == checkingRoomDesignId);

    public double GetHighestMissileSystemDamageByRootRoomDesignId(int rootRoomDesignId) =>
        LineOf(rootRoomDesignId).Select(design => design.MissileDesign?.SystemDamage ?? 0).Append(0).Max();

    public double GetHighestMissileCharacterDamageByRootRoomDesignId(int rootRoomDesignId) =>
        LineOf(rootRoomDesignId).Select(design => design.MissileDesign?.CharacterDamage ?? 0).Append(0).Max();

    /// <summary>How many more rooms of a shop category the ship may buy.</summary>
    public int GetNumberOfRoomsAvailableToPurchase(int category, OvShip ovShip, Func<RoomDesign, bool>? counts = null) =>
        roomDesignPurchaseList.Where(row => row.RoomDesign is { } room && (int)room.CategoryType == category)
            .Select(row => row.RoomDesignId).Distinct()
            .Select(root => GetValidRoomDesignPurchaseByRootRoomDesignIdForShipLevel(root, ovShip)).OfType<OvRoomDesignPurchase>()
            .Select(row => (Room: row.RoomDesign!, More: row.TotalQuantity - ovShip.GetTotalRoomsWithRootRoomDesignId(row.RoomDesignId)))
            .Where(line => line.More > 0 && counts?.Invoke(line.Room) != false)
            .Sum(line => line.More);

    /// <summary>While this stays the same, so does how many rooms the player's ship may get.</summary>
    public static (int, int, int) Reach => (My.ShipLevel, My.Ship.Rooms.Length, ResearchManager.Instance.GetAllResearches().Count);

    public int GetHighestLevelForRoomInCurrentTechtree(RoomDesign roomDesign) =>
        TreeOf(roomDesign).Select(design => design.Level).Append(0).Max();

    /// <summary>The given design when its tree has none of that level.</summary>
    public RoomDesign GetRoomDesignOfLevelInSameTechtree(RoomDesign roomDesign, int level) =>
        TreeOf(roomDesign).FirstOrDefault(design => design.Level == level) ?? roomDesign;

    private IEnumerable<RoomDesign> LineOf(int rootRoomDesignId) =>
        roomDesignList.Where(design => design.RootRoomDesignId == rootRoomDesignId);

    private IEnumerable<RoomDesign> TreeOf(RoomDesign roomDesign) =>
        LineOf(roomDesign.RootRoomDesignId).Where(design => design.RoomNameWithoutLevel == roomDesign.RoomNameWithoutLevel);
}
