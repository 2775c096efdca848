/*
 * Lists what a research improves or unlocks; GameJson writes the position, Normal 0 to
 * StorageIncrease 13, so new members belong at the end.
 */
namespace Orvane.Model.Shared.Enums;

public enum ResearchDesignType
{
    Normal,
    CrewLevelUpCost,
    ConcurrentConstruction,
    Paint,
    TradeCapacity,
    ModuleCapacity,
    StickerCapacity,
    AmmoSalvageCapacity,
    CollectAll,
    Blender,
    ItemRecycling,
    BoostGauge,
    StorageModifier,
    StorageIncrease,
}
