using System.Collections.Frozen;
using static Orvane.Model.Shared.Enums.ItemSubType;

namespace Orvane.Game.Home.Items;

/// <summary>What kinds of items are called: their names for the server, or for the player to read.</summary>
public sealed partial class ItemManager
{
    /// <summary>Kinds that have no row are nameless.</summary>
    private static readonly FrozenDictionary<ItemSubType, string> subTypeTitles = new Dictionary<ItemSubType, string>
    {
        [None] = "None", [EquipmentHead] = "Head", [EquipmentBody] = "Body", [EquipmentLeg] = "Legs", [EquipmentWeapon] = "Weapon",
        [EquipmentAccessory] = "Accessory", [EquipmentPet] = "Pet", [GasPack] = "Gas", [MineralPack] = "Mineral", [Immunity] = "Immunity",
        [Artifact] = "Material", [Revive] = "Revive", [Scratchy] = "Scratchy", [Consumable] = "Consumable",
        [InstantPrize] = "Instant Prize", [Module] = "Module", [Rename] = "Rename", [Sticker] = "Sticker", [ShipSkin] = "Ship Wrap",
        [InstantTraining] = "Instant Training", [ReduceFatigue] = "Reduce Fatigue", [ReducePrestige] = "Instant Prestige",
        [ResetTraining] = "Reset Training", [AIBook] = "AI Book", [ItemSubType.Situation] = "Situation", [BlueprintShip] = "Ship Blueprint",
        [BlueprintRoom] = "Room Blueprint", [SpeedUpResearch] = "Boost Research", [ItemSubType.Skin] = "Skin", [InstantXP] = "Instant XP",
        [SkipBattlePassTiers] = "Skip Season Tier",
    }.ToFrozenDictionary();

    /// <summary>The market's filters, where they are called otherwise than the kind of item that they stand for.</summary>
    private static readonly FrozenDictionary<MarketFilterItemType, ItemSubType> filterKinds
        = new Dictionary<MarketFilterItemType, ItemSubType>
    {
        [MarketFilterItemType.ShipWrap] = ShipSkin, [MarketFilterItemType.SituationItem] = ItemSubType.Situation,
    }.ToFrozenDictionary();

    /// <summary>
    /// The words on the button that gives somebody a thing, or takes it back. Pets are equipment, too, but nobody puts on a snail.
    /// </summary>
    public static string WearTitle(ItemSubType kind, bool isWorn) =>
        (isWorn ? "Remove" : kind == EquipmentPet ? "Equip pet" : "Equip").Translate();

    /// <summary>In a form for players, the name has the rarity's color.</summary>
    public string RarityEnumString(Rarity rarity, bool userReadable)
    {
        string name = Enum.IsDefined(rarity) ? $"{rarity}" : "";
        return userReadable ? $"<color=#{rarity.RarityColor().ToHex()}>{name.Translate()}</color>" : name;
    }

    public string SubTypeEnumString(ItemSubType subType, bool userReadable) =>
        subTypeTitles.TryGetValue(subType, out string? title) ? userReadable ? title.Translate() : $"{subType}" : "";

    /// <summary>Takes a number of the enumeration that belongs to the category.</summary>
    public string MarketFilterItemTypeEnumString(MarketFilterItemCategory category, int type, bool userReadable)
    {
        string name = category switch
        {
            MarketFilterItemCategory.Equipment => $"{(MarketFilterEquipmentType)type}",
            MarketFilterItemCategory.Resources => $"{(MarketFilterResourceType)type}",
            MarketFilterItemCategory.Consumables => $"{(MarketFilterConsumableType)type}",
            MarketFilterItemCategory.Rewards => $"{(MarketFilterRewardType)type}",
            MarketFilterItemCategory.Modules => $"{(MarketFilterModuleType)type}",
            MarketFilterItemCategory.Cosmetics => $"{(MarketFilterCosmeticType)type}",
            MarketFilterItemCategory.Blueprints => $"{(MarketFilterBlueprintType)type}",
            _ => "All",
        };
        return userReadable && name == nameof(MarketFilterConsumableType.SpeedUps) ? "Speed Ups".Translate() : Named(name, userReadable);
    }

    public string MarketFilterItemTypeEnumString(MarketFilterItemType subType, bool userReadable) => subType switch
    {
        MarketFilterItemType.All => Named("All", userReadable),
        MarketFilterItemType.SituationItem => userReadable ? "Situation Item".Translate() : "SituationItem",
        MarketFilterItemType.SkipBattlePassTiers => "",
        _ => SubTypeEnumString(ConvertMarketFilterItemTypeToItemSubType((int)subType), userReadable),
    };

    public static ItemSubType ConvertMarketFilterItemTypeToItemSubType(int filter) =>
        filterKinds.TryGetValue((MarketFilterItemType)filter, out ItemSubType kind)
            || Enum.TryParse($"{(MarketFilterItemType)filter}", out kind) ? kind : None;

    private static string Named(string name, bool userReadable) => userReadable ? name.Translate() : name;
}
