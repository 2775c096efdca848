using System.Collections.Frozen;
using Orvane.Model.Designs.Items;
using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Enums.ItemSubType;

namespace Orvane.Model.Rules.Items;

/// <summary>Where things lie on the market: a few shelves, each with its kinds.</summary>
public static class MarketShelves
{
    /// <summary>By shelf and kind, as the filters number them. A shelf holds all of its kinds.</summary>
    private static readonly FrozenDictionary<MarketFilterItemCategory, ItemSubType[][]> shelves
        = new Dictionary<MarketFilterItemCategory, ItemSubType[][]>
        {
            [MarketFilterItemCategory.Equipment] =
                [[EquipmentHead], [EquipmentBody], [EquipmentLeg], [EquipmentWeapon], [EquipmentAccessory], [EquipmentPet]],
            [MarketFilterItemCategory.Resources] =
                [[MineralPack, FillMineralStorage, BoostMineralPercentage], [GasPack, FillGasStorage, BoostGasPercentage], [Artifact]],
            [MarketFilterItemCategory.Consumables] =
            [
                [Revive, SpeedUpConstruction, Rearm, SpeedUpResearch, SkipBattlePassTiers, BoostGauge, RoomSpeedUp, ResearchSpeedUp],
                [Immunity],
                [InstantTraining, ResetTraining], [InstantXP],
                [Situation, IncreaseXPReward, IncreaseMineralReward, IncreaseGasReward, IncreaseLootReward],
                [Rename, ReduceFatigue, ReducePrestige],
            ],
            [MarketFilterItemCategory.Rewards] = [[Scratchy, Consumable], [InstantPrize]],
            [MarketFilterItemCategory.Cosmetics] = [[Sticker], [Skin], [ShipSkin]],
            [MarketFilterItemCategory.Blueprints] = [[BlueprintRoom], [BlueprintShip], [AIBook]],
        }.ToFrozenDictionary();

    private static readonly ModuleType[] modules = [ModuleType.Trap, ModuleType.Sandbag, ModuleType.WaterSprinkler, ModuleType.Turret];

    /// <summary>Kind 0, or one that the shelf doesn't have, is the whole shelf.</summary>
    public static bool Holds(MarketFilterItemCategory category, int kind, ItemDesign design)
    {
        if (category == MarketFilterItemCategory.Modules)
            return design.ItemSubType == Module
                && (modules.ElementAtOrDefault(kind - 1) is ModuleType.None || modules[kind - 1] == design.ModuleType);
        if (!shelves.TryGetValue(category, out ItemSubType[][]? kinds)) return design.ItemSubType != None;
        return (kinds.ElementAtOrDefault(kind - 1) ?? kinds.SelectMany(static all => all)).Contains(design.ItemSubType);
    }
}
