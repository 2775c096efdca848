using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>Which ammunition an order means. Battles go by these answers, so among equals the lowest design id always wins.</summary>
public partial class OvShip
{
    /// <summary>
    /// The kinds of ammunition that orders count, in their order, whether there is some or not. What was given before its research lies
    /// beside the simpler step, but is no kind of its own: it would change what each order means.
    /// </summary>
    public List<OvItem> AmmunitionKinds(ItemType type, int rank) =>
        [.. GetItemsByTypeAndRank(type, rank, getAvailableOnly: false).GroupBy(static item => item.ItemDesign!.RootItemDesignId)
            .Select(static line => line.MinBy(static item => item.ItemDesignId)!)];

    /// <summary>All ammunition of a kind, the best first; also what has run out.</summary>
    public List<OvItem> AmmunitionByPreference(ItemType type, int rank, ConditionTypeParameter key, int argument, bool highest) =>
        [.. GetItemsByTypeAndRank(type, rank, getAvailableOnly: false)
            .Select(item => (Item: item, Value: ValueOf(item.ItemDesign!, key, argument)))
            .OrderBy(choice => highest ? -choice.Value : choice.Value).ThenBy(static choice => choice.Item.ItemDesignId)
            .Select(static choice => choice.Item)];

    /// <summary>The room is out of charges, or wants ammunition of which there is none aboard, and doesn't shoot without.</summary>
    public bool HasNothingFor(OvRoom room) => room.RoomDesign is { UsesCharges: true } or { MissileDesignId: 0 } && LacksAmmunition(room);

    /// <summary>Also true for a room that then shoots with its own, which is much weaker.</summary>
    public bool LacksAmmunition(OvRoom room)
    {
        if (room.RoomDesign is not { } design) return false;
        if (design.UsesCharges) return room.CapacityUsed < 1;
        if (!design.HasFlag(RoomFlags.RequireItem)) return false;
        foreach (OvItem item in ItemsBelongingToShip)
            if (item is { Quantity: > 0, ItemDesign: { } ammo } && ammo.ItemType == design.ManufactureType && ammo.Rank == design.ItemRank)
                return false;
        return true;
    }

    private static double ValueOf(ItemDesign design, ConditionTypeParameter key, int argument) => design.ItemType switch
    {
        _ when key == ConditionTypeParameter.Cost => design.GasCost + design.MineralCost,
        ItemType.Craft => ValueOf(Lookups.Current.Find<CraftDesign>(design.CraftDesignId), key),
        ItemType.Android => ValueOf(Lookups.Current.Find<CharacterDesign>(design.CharacterDesignId), key, argument),
        _ => ValueOf(Lookups.Current.Find<MissileDesign>(design.MissileDesignId), key),
    };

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
