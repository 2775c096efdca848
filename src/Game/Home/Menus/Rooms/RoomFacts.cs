using Orvane.Game.Home.Rooms;
using Orvane.Game.Store.Shop;
using Orvane.Model.Rules;
using static Orvane.Model.Shared.Enums.RoomType;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>All that the menu and the card of a room tell of it. The shop knows how most of it is written.</summary>
internal static class RoomFacts
{
    public static readonly RoomFact Type = Kind("Type", static _ => true, static room => room.RoomTypeName);
    public static readonly RoomFact MinShipLevel = Amount("Min Lvl", RoomStats.MinShipLevel);
    public static readonly RoomFact Defence = Amount(static room => room.RoomType == Wall ? "Armor" : "Defense", RoomStats.Defence);
    public static readonly RoomFact UnitPrice = Amount("Unit Price", RoomStats.UnitPrice);
    public static readonly RoomFact Capacity = Amount(static room => room.GetCapacityTitleText(), RoomStats.Capacity);

    public static readonly RoomFact Range = Amount(static room => room.GetRangeTitleText(), RoomStats.Range) with
    {
        Words = static (room, amount) => RoomStats.Range.Text(room, amount) + (room.RoomType is Mineral or Gas ? "%".Translate() : ""),
    };

    public static readonly RoomFact MinRange = Amount(static room => room.GetMinRangeTitleText(), RoomStats.MinRange);
    public static readonly RoomFact ManufactureCapacity = Amount(static room => room.GetManCapacityTitleText(),
        RoomStats.ManufactureCapacity);
    public static readonly RoomFact ManufactureRate = Amount(static room => room.GetManRateTitleText(), RoomStats.ManufactureRate);
    public static readonly RoomFact ManufactureType = Kind("Man. Type", static room => room.ManufactureType != ItemType.None,
        static room => room.GetManufactureTypeText());
    public static readonly RoomFact PowerOutput = Amount("Power Output", RoomStats.PowerOutput);
    public static readonly RoomFact MaxPower = Amount(static room => room.HasFlag(RoomFlags.RequirePower) ? "Max Power" : "Max HP",
        RoomStats.MaxPower);
    public static readonly RoomFact ReloadTime = Wait("Reload Time", static room => room.ReloadTime, "0.##");
    public static readonly RoomFact CooldownTime = Wait("Cooldown Time", static room => room.CooldownTime, "0.##");
    public static readonly RoomFact ActivationDelay = Wait("Charge Time", static room => room.ActivationDelay, "0.#");

    public static readonly RoomFact EnhancementType = Kind(static room => room.GetEnhancementTypeTitleText(),
        static room => room.EnhancementType != Model.Shared.Enums.EnhancementType.None,
        static room => room.EnhancementType.ToShortString());

    public static readonly RoomFact WeaponType = Kind("Type", static _ => true, static room =>
        (room.CraftDesign != null ? "Craft" : room.MissileDesign?.MissileType == MissileType.Laser ? "Beam" : "Missile").Translate());

    public static readonly RoomFact Target = Kind("Target", static room => RoomStats.MissileOf(room) != null,
        static room => RoomStats.MissileOf(room)!.ExplosionTypeName.Translate());
    public static readonly RoomFact CraftHp = Amount("HP", RoomStats.CraftHp);
    public static readonly RoomFact CraftCount = Amount("Squad Size", RoomStats.CraftCount);
    public static readonly RoomFact CraftReload = Seconds("Attack Speed", RoomStats.CraftReload.Of, "0.#");
    public static readonly RoomFact CraftVolley = Amount("Deployed Crafts", RoomStats.CraftVolley);
    public static readonly RoomFact CraftDelay = Seconds("Deployment Delay", RoomStats.CraftDelay.Of, "0.##") with { LessIsBetter = true };
    public static readonly RoomFact CraftDistance = Amount("Attack Distance", RoomStats.CraftDistance);
    public static readonly RoomFact SystemDamage = Amount("System Dmg", RoomStats.SystemDamage);
    public static readonly RoomFact HullDamage = Amount("Hull Dmg", RoomStats.HullDamage);
    public static readonly RoomFact CrewDamage = Amount("Crew Dmg", RoomStats.CrewDamage);
    public static readonly RoomFact ShieldDamage = Amount(static room => RoomStats.ShieldDamage.Title!(room, false)!,
        RoomStats.ShieldDamage);
    public static readonly RoomFact DirectDamage = Amount("AP Dmg", RoomStats.DirectDamage);
    public static readonly RoomFact HullPercentageDamage = Amount("Hull % Dmg", RoomStats.HullPercentageDamage);
    public static readonly RoomFact Volley = Amount(static room => room.CraftDesign == null ? "Volley" : "Attack Volley", RoomStats.Volley);

    public static readonly RoomFact VolleyDelay = Seconds("", RoomStats.VolleyDelay.Of, "0.##") with
    {
        Title = static room => room.CraftDesign == null ? "V. Delay" : "Attack Delay",
        LessIsBetter = true,
    };

    public static readonly RoomFact EMPLength = Seconds("EMP", RoomStats.EMPLength.Of, "0.#");
    public static readonly RoomFact FireLength = Seconds("Incendiary", RoomStats.FireLength.Of, "0.#");
    public static readonly RoomFact StunLength = Seconds("Stun", RoomStats.StunLength.Of, "0.#");
    public static readonly RoomFact Speed = Amount(static room => room.CraftDesign == null ? "Speed" : "Move Speed", RoomStats.Speed);
    public static readonly RoomFact BreachChance = Amount("Breach", RoomStats.BreachChance);
    public static readonly RoomFact ExplosionRadius = Amount("AOE", RoomStats.ExplosionRadius);

    /// <summary>In the order of the menu.</summary>
    public static readonly RoomFact[] OfRoom =
    [
        Type, MinShipLevel, Defence, UnitPrice, Capacity, Range, MinRange, ManufactureCapacity, ManufactureRate,
        ManufactureType, PowerOutput, MaxPower, ReloadTime, CooldownTime, ActivationDelay, EnhancementType,
    ];

    public static readonly RoomFact[] OfCrafts =
    [
        WeaponType, CraftHp, CraftCount, CraftReload, CraftVolley, CraftDelay, SystemDamage, HullDamage,
        CrewDamage, ShieldDamage, DirectDamage, HullPercentageDamage, Volley, VolleyDelay, EMPLength, FireLength, StunLength, BreachChance,
        ExplosionRadius, Speed, CraftDistance,
    ];

    /// <summary>
    /// Two kinds of damage are measured by the strongest weapon of the line: its levels take turns in what they are good at.
    /// </summary>
    public static readonly RoomFact[] OfMissiles =
    [
        WeaponType, Target,
        SystemDamage with
        {
            Title = static room => room.RoomType == AntiCraft ? "Craft Dmg" : "System Dmg",
            Best = static line => RoomManager.Instance.GetHighestMissileSystemDamageByRootRoomDesignId(line.Room.RootRoomDesignId),
            IsOfLine = true,
        },
        HullDamage,
        CrewDamage with { Best = static line =>
            RoomManager.Instance.GetHighestMissileCharacterDamageByRootRoomDesignId(line.Room.RootRoomDesignId), IsOfLine = true },
        ShieldDamage, DirectDamage, HullPercentageDamage, Volley, VolleyDelay, EMPLength, FireLength, StunLength, Speed,
        BreachChance, ExplosionRadius,
    ];

    /// <summary>All that there is to tell of a room, or of what it shoots or sends out.</summary>
    /// <param name="top">The level that the room is measured by.</param>
    public static IEnumerable<StatLine> Tell(RoomDesign room, RoomDesign top, bool ofWeapon)
    {
        RoomLine line = new(room, top);
        RoomFact[] facts = !ofWeapon ? OfRoom : room.CraftDesign != null ? OfCrafts : OfMissiles;
        return facts.Where(fact => fact.IsToldOf(line)).Select(fact => fact.Tell(line));
    }

    private static string TellSeconds(double frames, string format) =>
        (frames / BattleMath.FramesPerSecond).ToString(format, null) + "secondsSymbol".Translate();

    private static RoomFact Amount(string title, RoomStat stat) => Amount(_ => title, stat);
    private static RoomFact Amount(Func<RoomDesign, string> title, RoomStat stat) => new(title, stat.Of, stat.Text);

    private static RoomFact Seconds(string title, Func<RoomDesign, double> frames, string format) =>
        new(_ => title, frames, (_, amount) => TellSeconds(amount, format));

    /// <summary>A waiting time: the shorter, the better. A line may have begun with less than it ends with.</summary>
    private static RoomFact Wait(string title, Func<RoomDesign, int> frames, string format) =>
        Seconds(title, room => frames(room), format) with
    {
        Best = line => frames(line.Root) is > 0 and var first && first < frames(line.Top) ? first : frames(line.Top),
        LessIsBetter = true,
        IsOfLine = true,
    };

    private static RoomFact Kind(string title, Func<RoomDesign, bool> hasIt, Func<RoomDesign, string> words) =>
        Kind(_ => title, hasIt, words);

    private static RoomFact Kind(Func<RoomDesign, string> title, Func<RoomDesign, bool> hasIt, Func<RoomDesign, string> words) =>
        new(title, room => hasIt(room) ? 1 : 0, (room, _) => words(room)) { HasBar = false };
}
