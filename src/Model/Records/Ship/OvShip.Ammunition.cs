using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Enums;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>Which ammunition an AI line means. Battles go by these answers, so among equals the lowest design id always wins.</summary>
public partial class OvShip
{
    public OvItem? FindItemByValue(bool cheapest, ItemType itemType, int itemRank) =>
        First(GetItemsByTypeAndRank(itemType, itemRank, true), design => design.GasCost + design.MineralCost, !cheapest);

    public OvItem? FindMissileItemByConditionTypeParameter(ConditionTypeParameter key, bool highest, int itemRank, int parameterArgument) =>
        First(GetItemsByTypeAndRank(ItemType.Missile, itemRank, true), design => ValueOf(Lookups.Current.Find<MissileDesign>(design.MissileDesignId), key), highest);

    public OvItem? FindCraftItemByConditionTypeParameter(ConditionTypeParameter key, bool highest, int itemRank, int parameterArgument) =>
        First(GetItemsByTypeAndRank(ItemType.Craft, itemRank, true), design => ValueOf(Lookups.Current.Find<CraftDesign>(design.CraftDesignId), key), highest);

    public OvItem? FindAndroidItemByConditionTypeParameter(ConditionTypeParameter key, bool highest, int itemRank, int parameterArgument) =>
        First(GetItemsByTypeAndRank(ItemType.Android, itemRank, true),
            design => ValueOf(Lookups.Current.Find<CharacterDesign>(design.CharacterDesignId), key, parameterArgument), highest);

    private static OvItem? First(List<OvItem> items, Func<ItemDesign, double> valueOf, bool highest)
    {
        IOrderedEnumerable<OvItem> sorted = highest
            ? items.OrderByDescending(item => valueOf(item.ItemDesign!))
            : items.OrderBy(item => valueOf(item.ItemDesign!));
        return sorted.ThenBy(item => item.ItemDesignId).FirstOrDefault();
    }

    private static double ValueOf(MissileDesign? missile, ConditionTypeParameter key) => missile?.GetProperty(key) ?? 0;

    private static double ValueOf(CraftDesign? craft, ConditionTypeParameter key) => craft is null ? 0 : key switch
    {
        ConditionTypeParameter.Hp or ConditionTypeParameter.MaxHp => craft.Hp,
        ConditionTypeParameter.Speed => craft.FlightSpeed,
        ConditionTypeParameter.MinRange => craft.AttackDistance,
        ConditionTypeParameter.MaxRange => craft.AttackRange,
        _ => ValueOf(Lookups.Current.Find<MissileDesign>(craft.MissileDesignId), key),
    };

    private static double ValueOf(CharacterDesign? android, ConditionTypeParameter key, int argument) => android is null ? 0 : key switch
    {
        ConditionTypeParameter.Hp or ConditionTypeParameter.MaxHp => android.FinalHp,
        ConditionTypeParameter.Speed => argument == 0 ? android.WalkingSpeed : android.RunSpeed,
        ConditionTypeParameter.Stats => (CharacterStatsType)argument switch
        {
            CharacterStatsType.Pilot => android.FinalPilot,
            CharacterStatsType.Attack => android.FinalAttack,
            CharacterStatsType.FireResist => android.FireResistance,
            CharacterStatsType.Repair => android.FinalRepair,
            CharacterStatsType.Weapon => android.FinalWeapon,
            CharacterStatsType.Science => android.FinalScience,
            CharacterStatsType.Engine => android.FinalEngine,
            _ => android.FinalHp,
        },
        _ => 0,
    };
}
