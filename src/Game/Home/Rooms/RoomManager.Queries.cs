using Orvane.Model.Rules;

namespace Orvane.Game.Home.Rooms;

/// <summary>
/// Questions about what can be bought and upgraded. Rooms of one root are a line; within it, those of one name without
/// its level are a tree.
/// </summary>
public sealed partial class RoomManager
{
    /// <summary>The highest row that a ship may use now, requirements included.</summary>
    public OvRoomDesignPurchase? GetValidRoomDesignPurchaseByRootRoomDesignIdForShipLevel(int rootRoomDesignId, OvShip ship) =>
        Pending.Noted<OvRoomDesignPurchase?>(null);

    /// <summary>The row of the lowest ship level, for the kind of account that plays.</summary>
    public OvRoomDesignPurchase? GetRootRoomDesignPurchaseForRoomDesign(int rootRoomDesignId) => Pending.Noted<OvRoomDesignPurchase?>(null);

    public bool IsRoomBuildable(RoomDesign roomDesign) => Pending.Noted(false);

    /// <summary>Takes the first design of a line.</summary>
    public bool IsRoomUpgradableToLevel(RoomDesign roomDesign, int level) => Pending.Noted(false);

    /// <summary>The player's ship has fewer rooms of that line than the maximum.</summary>
    public bool CanPurchaseRoom(int roomDesignId, int maxQuantity) =>
        ShipManager.Instance.playerOvShip is { } ship && GetRoomDesignById(roomDesignId) is { } design && PurchaseLimits.AllowRoom(ship, design, maxQuantity);

    /// <summary>None, not an empty list, when no design is of that type.</summary>
    public List<RoomDesign>? GetRoomDesignByType(int roomDesignType) =>
        roomDesignList.FindAll(design => (int)design.RoomType == roomDesignType) is { Count: > 0 } found ? found : null;

    /// <summary>Where the upgrades of a design end; the design itself when it has none.</summary>
    public RoomDesign GetMaxLevelRoomDesignRecursively(RoomDesign roomDesign) => Pending.Noted(roomDesign);

    public RoomDesign? GetMaxLevelRoomDesign(int rootRoomDesignID) =>
        roomDesignList.Where(design => design.RootRoomDesignId == rootRoomDesignID).MaxBy(design => design.Level);

    /// <summary>Whether the design is on the way to the other one, or is the other one.</summary>
    public bool CheckIfRoomDesignIsAParent(int checkingRoomDesignId, RoomDesign? comparisonRoomDesign) =>
        comparisonRoomDesign != null && Chains.From(comparisonRoomDesign, design => design.UpgradeFromRoomDesign).Any(design => design.RoomDesignId == checkingRoomDesignId);

    public int GetHighestCraftHPByRootRoomDesignId(int rootRoomDesignId) => Pending.Noted(0);
    public double GetHighestMissileSystemDamageByRootRoomDesignId(int rootRoomDesignId) => Pending.Noted(0.0);
    public double GetHighestMissileCharacterDamageByRootRoomDesignId(int rootRoomDesignId) => Pending.Noted(0.0);

    public List<RoomDesign> GetNextLevelRoomDesigns(int roomDesignID) =>
        roomDesignList.FindAll(design => design.UpgradeFromRoomDesignId == roomDesignID);

    /// <summary>How many more rooms of a shop category the ship may buy.</summary>
    public int GetNumberOfRoomsAvailableToPurchase(int category, OvShip ovShip) => Pending.Noted(0);

    /// <summary>The player's rooms of a kind, from a level on.</summary>
    public List<OvRoom> GetNumberOfRoomPlayerHaveWith(int roomType, int manufactureType, int levelChecked) => Pending.Noted<List<OvRoom>>([]);

    public int GetHighestLevelForRoomInCurrentTechtree(RoomDesign roomDesign) => Pending.Noted(0);

    /// <summary>The given design when its tree has none of that level.</summary>
    public RoomDesign GetRoomDesignOfLevelInSameTechtree(RoomDesign roomDesign, int level) => Pending.Noted(roomDesign);

    /// <summary>The highest level of the player's rooms of a kind; 0 without one.</summary>
    public int GetCurrentMaximumLevelOfRoomWith(int roomType, int manufactureType) => Pending.Noted(0);

    public bool IsRoomDesignMaxLevel(RoomDesign roomDesign) =>
        !roomDesignList.Exists(design => design.RootRoomDesignId == roomDesign.RootRoomDesignId && design.Level > roomDesign.Level);
}
