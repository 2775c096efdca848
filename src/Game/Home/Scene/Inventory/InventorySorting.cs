using System.Collections.Frozen;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>What each filter of the inventory bar shows, and the order of its cards.</summary>
internal static class InventorySorting
{
    private static readonly FrozenDictionary<ItemFilter, ItemSubType[]> kinds = new Dictionary<ItemFilter, ItemSubType[]>
    {
        [ItemFilter.HEA] = [ItemSubType.EquipmentHead],
        [ItemFilter.BOD] = [ItemSubType.EquipmentBody],
        [ItemFilter.LEG] = [ItemSubType.EquipmentLeg],
        [ItemFilter.WEP] = [ItemSubType.EquipmentWeapon],
        [ItemFilter.ACC] = [ItemSubType.EquipmentAccessory],
        [ItemFilter.PET] = [ItemSubType.EquipmentPet],
        [ItemFilter.MAT] = [ItemSubType.Artifact],
        [ItemFilter.IMU] = [ItemSubType.Immunity],
        [ItemFilter.ITM] =
        [
            ItemSubType.Revive, ItemSubType.Consumable, ItemSubType.Rename, ItemSubType.InstantTraining,
            ItemSubType.ReduceFatigue, ItemSubType.ReducePrestige, ItemSubType.ResetTraining, ItemSubType.SpeedUpConstruction,
            ItemSubType.IncreaseXPReward, ItemSubType.IncreaseMineralReward, ItemSubType.IncreaseGasReward,
            ItemSubType.IncreaseLootReward, ItemSubType.Rearm, ItemSubType.Situation, ItemSubType.SpeedUpResearch, ItemSubType.InstantXP,
            ItemSubType.SkipBattlePassTiers,
        ],
        [ItemFilter.PRZ] = [ItemSubType.Scratchy, ItemSubType.InstantPrize],
        [ItemFilter.MOD] = [ItemSubType.Module],
        [ItemFilter.COS] = [ItemSubType.Sticker, ItemSubType.ShipSkin],
        [ItemFilter.AI] = [ItemSubType.AIBook],
        [ItemFilter.BP] = [ItemSubType.BlueprintShip, ItemSubType.BlueprintRoom, ItemSubType.Skin],
        [ItemFilter.TIM] = [ItemSubType.BoostGauge, ItemSubType.RoomSpeedUp, ItemSubType.ResearchSpeedUp],
    }.ToFrozenDictionary();

    public static bool Shows(ItemFilter filter, ItemDesign? design) => filter switch
    {
        ItemFilter.ALL => true,
        // Where nothing takes time, this one leaves everything in the list.
        ItemFilter.TIM when !My.Place.Facilities.Produces => true,
        ItemFilter.EQP => design is { ItemSubType: >= ItemSubType.EquipmentHead and <= ItemSubType.EquipmentPet },
        ItemFilter.RES => design is { IsResourceItem: true },
        _ => design != null && kinds[filter].Contains(design.ItemSubType),
    };

    public static bool Shows(RoomFilter filter, RoomDesign? design) => filter switch
    {
        RoomFilter.ALL => true,
        RoomFilter.WPN => design?.CategoryType is CategoryType.Weapon or CategoryType.Superweapon,
        RoomFilter.DEF => design?.CategoryType == CategoryType.Defence,
        RoomFilter.SUP => design?.CategoryType == CategoryType.Support,
        _ => design?.CategoryType == CategoryType.Resources,
    };

    public static List<OvMainItem> SortInventoryItems(IEnumerable<OvMainItem> items, bool isDescending) =>
        Turned(items.OrderBy(static item =>
            item.ItemDesign is { } design
                ? (design.ItemType, design.ItemSubType, design.Rarity, design.EnhancementType, item.ItemId) : default), isDescending);

    public static List<StoredRooms> SortInventoryRooms(IEnumerable<StoredRooms> cards, bool isDescending) =>
        Turned(cards.OrderBy(static card => (card.Design.CategoryType, card.Design.RoomType)), isDescending);

    /// <summary>Among equals, names and numbers always go up.</summary>
    public static IComparer<OvCharacter> OfCrew(SortType by, bool isDescending)
    {
        Func<OvCharacter, double>[] keys = KeysOf(by);
        int side = isDescending ? -1 : 1;
        return Comparer<OvCharacter>.Create((one, other) =>
        {
            foreach (Func<OvCharacter, double> key in keys)
                if (key(one).CompareTo(key(other)) is not 0 and var order) return side * order;
            int names = string.CompareOrdinal(Names.SortKey(one.CharacterName), Names.SortKey(other.CharacterName));
            if (names == 0) return one.CharacterId.CompareTo(other.CharacterId);
            return by == SortType.ORD ? side * names : names;
        });
    }

    private static Func<OvCharacter, double>[] KeysOf(SortType by) => by switch
    {
        SortType.ORD => [],
        SortType.ID => [static member => member.CharacterId],
        SortType.LVL => [Level, Rarity],
        SortType.RAR => [Rarity, Level],
        SortType.SET => [static member => member.CharacterDesign?.CollectionDesignId ?? 0, Rarity, Level],
        _ => [member => CrewFigure.ValueOf(member, by) ?? 0, Rarity, Level],
    };

    private static double Level(OvCharacter member) => member.Level;
    private static double Rarity(OvCharacter member) => (int)(member.CharacterDesign?.Rarity ?? 0);

    private static List<T> Turned<T>(IEnumerable<T> sorted, bool isDescending) => [.. isDescending ? sorted.Reverse() : sorted];
}
