using Orvane.Model.Rules;
using static Orvane.Model.Shared.Enums.RoomType;

namespace Orvane.Game.Store.Shop;

/// <summary>All values that the shop tells of a room, of what it shoots, and of the crafts that it sends out.</summary>
internal static class RoomStats
{
    public static readonly RoomStat MinShipLevel = new("Ship Level", static room => room.MinShipLevel);

    public static readonly RoomStat Defence = new(static room => room.RoomType == Wall ? "Armor" : "Defense",
        static room => room.DefaultDefenceBonus);

    public static readonly RoomStat UnitPrice = new("Unit Price", static room => room.RefillCost.FirstOrDefault()?.quantity ?? 0);

    public static readonly RoomStat Capacity = new(static room => room.GetCapacityTitleText(), static room => room.Capacity)
    {
        Text = TellCapacity,
        Change = TellCapacity,
    };

    public static readonly RoomStat Range = new(static room => room.GetRangeTitleText(), static room => room.Range)
    {
        Text = TellRange,
        Change = TellRange,
    };

    public static readonly RoomStat MinRange = new(static room => room.GetMinRangeTitleText(), static room => room.MinRange)
        { LessIsBetter = true };

    public static readonly RoomStat ManufactureCapacity = new(static room => room.GetManCapacityTitleText(),
        static room => room.ManufactureCapacity)
    {
        Text = TellRefill,
        Change = TellRefill,
    };

    public static readonly RoomStat ManufactureRate = new(static room => room.GetManRateTitleText(), static room => room.ManufactureRate)
    {
        Text = static (room, amount) => TellRate(room, (float)amount),
        Change = static (room, amount) => $"{amount * (room.RoomType == Recycling ? 1 : 3600):#,0.#}",
    };

    public static readonly RoomStat PowerOutput = Power(static _ => "Power Output", static room => room.MaxPowerGenerated);

    public static readonly RoomStat MaxPower = Power(static room => room.HasFlag(RoomFlags.RequirePower) ? "Max Power" : "Max HP",
        static room => room.MaxSystemPower);

    public static readonly RoomStat ReloadTime = TimeStat("Reload Time", static room => room.ReloadTime, anyIsBetterThanNone: true);
    public static readonly RoomStat CooldownTime = TimeStat("Cooldown", static room => room.CooldownTime);
    public static readonly RoomStat ActivationDelay = TimeStat("Start Delay", static room => room.ActivationDelay);

    public static readonly RoomStat CraftHp = new("HP", static room => room.CraftDesign?.Hp ?? 0);
    public static readonly RoomStat CraftReload = TimeStat("Attack Speed", static room => room.CraftDesign?.Reload ?? 0,
        anyIsBetterThanNone: true);
    public static readonly RoomStat CraftVolley = new("Crafts", static room => room.CraftDesign?.Volley ?? 0);
    public static readonly RoomStat CraftDelay = TimeStat("Craft Delay", static room => room.CraftDesign?.VolleyDelay ?? 0);
    public static readonly RoomStat CraftCount = new("In a Flight", static room => room.CraftDesign?.EntityCount ?? 0);
    public static readonly RoomStat CraftDistance = new("Attack Distance", static room => room.CraftDesign?.AttackDistance ?? 0);

    public static readonly RoomStat Speed = new(static room => room.CraftDesign == null ? "M. Speed" : "Speed",
        static room => room.CraftDesign?.FlightSpeed ?? room.MissileDesign?.Speed ?? 0);

    public static readonly RoomStat SystemDamage = OfMissile(static room => room.RoomType == AntiCraft ? "Craft Dmg" : "System Dmg",
        static missile => missile.SystemDamage);

    public static readonly RoomStat CrewDamage = OfMissile(static _ => "Crew Dmg", static missile => missile.CharacterDamage);
    public static readonly RoomStat HullDamage = OfMissile(static _ => "Hull Dmg", static missile => missile.HullDamage);
    public static readonly RoomStat HullPercentageDamage = OfMissile(static _ => "Hull Dmg (%)",
        static missile => missile.HullPercentageDamage);

    public static readonly RoomStat ShieldDamage = OfMissile(static room => IsTracking(room) ? "Tracking" : "Shield Dmg",
        static missile => missile.ShieldDamage, static (room, amount) => IsTracking(room) ? $"{amount:0.##}%" : $"{amount:0.##}");

    public static readonly RoomStat DirectDamage = OfMissile(static _ => "Piercing Dmg", static missile => missile.DirectSystemDamage);

    public static readonly RoomStat Volley = OfMissile(static room => room.CraftDesign == null ? "Volley" : "Attack Volley",
        static missile => missile.Volley);

    public static readonly RoomStat VolleyDelay = TimeStat(static room => room.CraftDesign == null ? "V. Delay" : "Dep. Delay",
        static room => MissileOf(room)?.VolleyDelay ?? 0);

    public static readonly RoomStat EMPLength = Effect("EMP", static missile => missile.EMPLength);
    public static readonly RoomStat FireLength = Effect("Fire", static missile => missile.FireLength);
    public static readonly RoomStat StunLength = Effect("Stun", static missile => missile.StunLength);
    public static readonly RoomStat BreachChance = OfMissile(static _ => "Breach (%)", static missile => missile.BreachChance);

    public static readonly RoomStat ExplosionRadius = new("Blast Radius", static room => MissileOf(room)?.ExplosionRadius ?? 0)
    {
        Text = static (_, amount) => $"{amount / 100:0.#}",
        Change = static (_, amount) => $"{amount / 100:0.#}",
    };

    /// <summary>In the order of the card.</summary>
    public static readonly RoomStat[] OfRoom =
    [
        MinShipLevel, Defence, MaxPower, PowerOutput, Capacity, ManufactureCapacity, ManufactureRate, Range, MinRange, ReloadTime,
        CooldownTime, ActivationDelay, UnitPrice,
    ];

    public static readonly RoomStat[] OfWeapon =
    [
        SystemDamage, HullDamage, ShieldDamage, CrewDamage, DirectDamage, HullPercentageDamage, Volley, VolleyDelay, Speed, CraftHp,
        CraftReload, CraftDistance, CraftVolley, CraftDelay, CraftCount, EMPLength, FireLength, StunLength, BreachChance, ExplosionRadius,
    ];

    /// <summary>What the room shoots, or its crafts.</summary>
    public static MissileDesign? MissileOf(RoomDesign room) => room.CraftDesign is { } craft ? craft.MissileDesign : room.MissileDesign;

    public static string WeaponTypeOf(RoomDesign room) =>
        (room.CraftDesign != null ? "Craft" : room.MissileDesign?.MissileType == MissileType.Laser ? "Beam" : "Missile").Translate();

    private static bool IsTracking(RoomDesign room) => MissileOf(room) is { IsTracking: true };

    private static RoomStat OfMissile(Func<RoomDesign, string> title, Func<MissileDesign, double> value,
        Func<RoomDesign, double, string>? text = null)
    {
        text ??= static (_, amount) => $"{amount:#,0.##}";
        return new(title, room => MissileOf(room) is { } missile ? value(missile) : 0) { Text = text, Change = text };
    }

    /// <summary>In whole units.</summary>
    private static RoomStat Power(Func<RoomDesign, string> title, Func<RoomDesign, int> value) => new(title, room => value(room))
    {
        Text = static (_, amount) => $"{(int)amount / 100}",
        Change = static (_, amount) => $"{(int)amount / 100}",
    };

    private static RoomStat TimeStat(string title, Func<RoomDesign, int> value, bool anyIsBetterThanNone = false) =>
        TimeStat(_ => title, value, anyIsBetterThanNone);

    /// <summary>Counted in frames of a battle, told in seconds.</summary>
    private static RoomStat TimeStat(Func<RoomDesign, string> title, Func<RoomDesign, int> value, bool anyIsBetterThanNone = false) =>
        new(title, room => value(room))
    {
        Text = TellSeconds,
        Change = static (_, amount) => $"{amount / BattleMath.FramesPerSecond:0.#}",
        LessIsBetter = true,
        AnyIsBetterThanNone = anyIsBetterThanNone,
    };

    /// <summary>What somebody suffers for a time: the longer, the better.</summary>
    private static RoomStat Effect(string title, Func<MissileDesign, int> value) =>
        new(title, room => MissileOf(room) is { } missile ? value(missile) : 0)
    {
        Text = TellSeconds,
        Change = static (_, amount) => $"{amount / BattleMath.FramesPerSecond:0.#}",
    };

    private static string TellSeconds(RoomDesign room, double frames) =>
        $"{frames / BattleMath.FramesPerSecond:0.##}{"secondsSymbol".Translate()}";

    private static string TellCapacity(RoomDesign room, double amount) => room.RoomType switch
    {
        RoomType.Engine or Booster or Debuffer => $"{amount:0}%",
        Lift or Medical => $"{amount / 100:0.##}",
        Mineral or Gas => $"{amount}{"%".Translate()}",
        // How long they hide a ship, take of that, or hold somebody.
        Stealth or Radar or AntiTeleport => TellSeconds(room, amount),
        _ => $"{amount:#,0.##}",
    };

    /// <summary>A range. Shields are overcharged by hundredths of a point.</summary>
    private static string TellRange(RoomDesign room, double amount) =>
        room.RoomType == Shield ? $"{amount / 100:0.##}" : $"{amount:#,0.##}";

    private static string TellRefill(RoomDesign room, double amount) => room.RoomType switch
    {
        RoomType.Engine => $"{room.Capacity * amount / 10_000:0.##}%",
        Shield => $"{amount / 100:0.#}",
        _ => $"{amount:#,0.##}",
    };

    private static string TellRate(RoomDesign room, float rate)
    {
        if (room.RoomType == Recycling) return $"{rate}";
        float anHour = rate * 3600;
        if (room.RoomType != Printer) return $"{MathF.Ceiling(anHour):#,0}/{"hr".Translate()}";
        return anHour < 0.1f ? $"{anHour * 24:0.#}/{"daysSymbol".Translate()}" : $"{anHour:0.#}/{"hr".Translate()}";
    }
}
