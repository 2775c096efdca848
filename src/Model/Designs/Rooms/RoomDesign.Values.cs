using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

public sealed partial class RoomDesign
{
    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Parsed<OvResourceGroup[]> price = new(""), refillCost = new("");
    private Link<MissileDesign> missile;
    private Link<CraftDesign> craft;
    private Link<RoomDesign> upgradedFrom;
    private Link<SpriteDesign> interior, construction, logo;
    private List<RoomDesign>? upgrades;
    private List<RoomDesignSprite>? looks;

    public MissileDesign? MissileDesign => missile.Get(MissileDesignId);
    public CraftDesign? CraftDesign => craft.Get(CraftDesignId);

    /// <summary>For when nothing better is loaded. They never run out.</summary>
    public bool HasOwnShots => MissileDesignId != 0 || CraftDesignId != 0;
    public RoomDesign? UpgradeFromRoomDesign => upgradedFrom.Get(UpgradeFromRoomDesignId);

    /// <summary>The rooms that it can become next.</summary>
    public List<RoomDesign> UpgradedRoomDesigns =>
        upgrades ??= [.. Lookups.Current.ListOf<RoomDesign>().Where(design => design.UpgradeFromRoomDesignId == RoomDesignId)];

    public SpriteDesign? InteriorSprite => interior.Get(ImageSpriteId);
    public SpriteDesign? ConstructionSprite => construction.Get(ConstructionSpriteId);
    /// <summary>It takes power in battle. Whatever doesn't, does its work there by itself or none at all.</summary>
    public bool FollowsOrders => HasFlag(RoomFlags.RequirePower) && RoomType != RoomType.Reactor
        && !(RoomType == RoomType.Shield && ManufactureCapacity < 1);

    public SpriteDesign? LogoSprite => logo.Get(LogoSpriteId);

    /// <summary>The room's own look inside the ship.</summary>
    public RoomDesignSprite? FirstInterior => Looks.Find(sprite => sprite.RoomSpriteType == RoomSpriteType.Interior);

    /// <summary>A part of it is seen on the closed hull.</summary>
    public bool HasExterior => Looks.Exists(static sprite => sprite.RoomSpriteType == RoomSpriteType.Exterior);

    /// <summary>In hundredths, as are all hit points of rooms.</summary>
    public int MaxSystemPower => ServerMaxSystemPower * 100;

    /// <summary>The power that the room takes from the reactors, in whole units.</summary>
    public int PowerWanted => HasFlag(RoomFlags.RequirePower) ? ServerMaxSystemPower : 0;

    public int MaxPowerGenerated => ServerMaxPowerGenerated * 100;

    public OvResourceGroup[] Price => price.Get(OvResourceGroup.ParseAll);
    public int MineralCost => CostIn(CurrencyType.Mineral);
    public int GasCost => CostIn(CurrencyType.Gas);
    public int SupplyCost => CostIn(CurrencyType.Supply);
    public int RidudivCost => CostIn(CurrencyType.Ridudiv);

    /// <summary>The price of one charge; empty where a room needs none.</summary>
    public OvResourceGroup[] RefillCost => refillCost.Get(OvResourceGroup.ParseAll);

    /// <summary>It is filled with charges, not loaded with items.</summary>
    public bool UsesCharges => RefillCost.Length > 0 || ManufactureType == ItemType.Capacity;

    /// <summary>What it holds as it leaves the yard.</summary>
    public int FirstCharges => UsesCharges ? Capacity : 0;

    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);

    /// <summary>The player may build the room.</summary>
    public bool RequirementsMet => ExpressionHelper.EvaluateForPlayer(RequirementString);

    public string RoomNameWithoutLevel =>
        RoomName.IndexOf(Lookups.Current.Translate("Lv"), StringComparison.Ordinal) is >= 0 and var end ? RoomName[..end].Trim() : RoomName;

    /// <summary>The room makes such things, or keeps them. All that do so on a ship share one store.</summary>
    public bool Makes(ItemType type, int rank) => ManufactureType == type && ItemRank == rank;

    public bool IsAmmoRoom => ManufactureType is ItemType.Missile or ItemType.Craft or ItemType.Android;

    /// <summary>Somebody who stands there makes it work faster, the better they are at it.</summary>
    public bool IsStation => EnhancementType != EnhancementType.None;

    /// <summary>It finds no place inside the hull.</summary>
    public bool IsForMounts => SupportedGridTypes == 2;

    public bool IsSingleGrid => Rows == 1 && Columns == 1;

    public bool HasFlag(RoomFlags flag) => (Flags & (int)flag) != 0;

    /// <summary>Whether the shop shows it there.</summary>
    public bool CheckPurchaseCategory(CategoryType category) => category.Includes(CategoryType);

    public bool IsWeapon => CategoryType.Weapon.Includes(CategoryType);

    /// <summary>Whether an order for a category and a type means it. None of either stands for all.</summary>
    public bool IsMeantBy(CategoryType category, RoomType type) =>
        (type == RoomType.None || type == RoomType) && (category == CategoryType.None || category == CategoryType);

    private int CostIn(CurrencyType type) =>
        Price.Where(entry => entry.resourceType == type).Sum(entry => entry.quantity);

    /// <summary>The looks without a skin, and of them those for one race first.</summary>
    private List<RoomDesignSprite> Looks =>
        looks ??= [.. Lookups.Current.ListOf<RoomDesignSprite>()
            .Where(sprite => sprite.RoomDesignId == RoomDesignId && sprite.SkinKey == 0).OrderByDescending(sprite => sprite.RaceId)];
}
