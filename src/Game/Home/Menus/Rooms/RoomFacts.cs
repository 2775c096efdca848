using Orvane.Game.Home.Rooms;
using Orvane.Game.Store.Shop;
using static Orvane.Model.Shared.Enums.RoomType;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>All that the menu and the card of a room tell of it. The shop knows how most of it is written.</summary>
internal static class RoomFacts
{
    /// <summary>In the order of the menu.</summary>
    public static readonly RoomFact[] OfRoom =
    [
        KindFact(static _ => "Type", static _ => true, static room => room.RoomTypeName),
        Amount(RoomStats.MinShipLevel), Amount(RoomStats.Defence), Amount(RoomStats.UnitPrice), Amount(RoomStats.Capacity),
        Amount(RoomStats.Range) with
        {
            Words = static (room, amount) => RoomStats.Range.Text(room, amount) + (room.RoomType is Mineral or Gas ? "%".Translate() : ""),
        },
        Amount(RoomStats.MinRange), Amount(RoomStats.ManufactureCapacity), Amount(RoomStats.ManufactureRate),
        KindFact(static _ => "Makes", static room => room.ManufactureType != ItemType.None, static room => room.GetManufactureTypeText()),
        Amount(RoomStats.PowerOutput), Amount(RoomStats.MaxPower),
        Wait(RoomStats.ReloadTime), Wait(RoomStats.CooldownTime), Wait(RoomStats.ActivationDelay),
        KindFact(static room => room.GetEnhancementTypeTitleText(), static room => room.EnhancementType != EnhancementType.None,
            static room => room.EnhancementType.ToShortString()),
    ];

    private static readonly RoomFact weaponType = KindFact(static _ => "Type", static _ => true,
        static room => RoomStats.WeaponTypeOf(room));

    public static readonly RoomFact[] OfCrafts =
    [
        weaponType, Amount(RoomStats.CraftHp), Amount(RoomStats.CraftCount), Amount(RoomStats.CraftReload), Amount(RoomStats.CraftVolley),
        Amount(RoomStats.CraftDelay), Amount(RoomStats.SystemDamage), Amount(RoomStats.HullDamage), Amount(RoomStats.CrewDamage),
        Amount(RoomStats.ShieldDamage), Amount(RoomStats.DirectDamage), Amount(RoomStats.HullPercentageDamage), Amount(RoomStats.Volley),
        Amount(RoomStats.VolleyDelay), Amount(RoomStats.EMPLength), Amount(RoomStats.FireLength), Amount(RoomStats.StunLength),
        Amount(RoomStats.BreachChance), Amount(RoomStats.ExplosionRadius), Amount(RoomStats.Speed), Amount(RoomStats.CraftDistance),
    ];

    /// <summary>
    /// Two kinds of damage are measured by the strongest weapon of the line: its levels take turns in what they are good at.
    /// </summary>
    public static readonly RoomFact[] OfMissiles =
    [
        weaponType,
        KindFact(static _ => "Target", static room => RoomStats.MissileOf(room) != null,
            static room => RoomStats.MissileOf(room)!.ExplosionTypeName.Translate()),
        Amount(RoomStats.SystemDamage) with
        {
            Best = static line => RoomManager.Instance.GetHighestMissileSystemDamageByRootRoomDesignId(line.Room.RootRoomDesignId),
            IsOfLine = true,
        },
        Amount(RoomStats.HullDamage),
        Amount(RoomStats.CrewDamage) with
        {
            Best = static line => RoomManager.Instance.GetHighestMissileCharacterDamageByRootRoomDesignId(line.Room.RootRoomDesignId),
            IsOfLine = true,
        },
        Amount(RoomStats.ShieldDamage), Amount(RoomStats.DirectDamage), Amount(RoomStats.HullPercentageDamage), Amount(RoomStats.Volley),
        Amount(RoomStats.VolleyDelay), Amount(RoomStats.EMPLength), Amount(RoomStats.FireLength), Amount(RoomStats.StunLength),
        Amount(RoomStats.Speed), Amount(RoomStats.BreachChance), Amount(RoomStats.ExplosionRadius),
    ];

    /// <summary>All that there is to tell of a room, or of what it shoots or sends out.</summary>
    /// <param name="top">The level that the room is measured by.</param>
    public static IEnumerable<StatLine> Describe(RoomDesign room, RoomDesign top, bool ofWeapon)
    {
        RoomLine line = new(room, top);
        RoomFact[] facts = !ofWeapon ? OfRoom : room.CraftDesign != null ? OfCrafts : OfMissiles;
        return facts.Where(fact => fact.IsToldOf(line)).Select(fact => fact.Describe(line));
    }

    private static RoomFact Amount(RoomStat stat) => new(stat.Title, stat.Of, stat.Text) { LessIsBetter = stat.LessIsBetter };

    /// <summary>A waiting time. A line may have begun with less than it ends with.</summary>
    private static RoomFact Wait(RoomStat stat) => Amount(stat) with
    {
        Best = line => stat.Of(line.Root) is > 0 and var first && first < stat.Of(line.Top) ? first : stat.Of(line.Top),
        IsOfLine = true,
    };

    private static RoomFact KindFact(Func<RoomDesign, string> title, Func<RoomDesign, bool> hasIt, Func<RoomDesign, string> words) =>
        new(title, room => hasIt(room) ? 1 : 0, (room, _) => words(room)) { HasBar = false };
}
