using Orvane.Model.Rules;
using static Orvane.Model.Shared.Enums.RoomType;

namespace Orvane.Game.Store.Shop;

/// <summary>All values that the shop tells of a room, of what it shoots, and of the crafts that it sends out.</summary>
internal static class RoomStats
{
    public static readonly RoomStat MinShipLevel = new(static room => room.MinShipLevel);

    public static readonly RoomStat Defence = new(static room => room.DefaultDefenceBonus)
    {
        Title = static (room, isCompared) => isCompared ? (room.RoomType == Wall ? "Armor" : "Defense").Translate() : null,
    };

    public static readonly RoomStat UnitPrice = new(static room => room.RefillCost.FirstOrDefault()?.quantity ?? 0);

    public static readonly RoomStat Capacity = new(static room => room.Capacity)
    {
        Title = static (room, _) => room.GetCapacityTitleText(),
        Text = TellCapacity,
        Change = TellCapacity,
    };

    public static readonly RoomStat Range = new(static room => room.Range)
    {
        Title = static (room, _) => room.GetRangeTitleText(),
        Text = TellRange,
        Change = TellRange,
    };

    public static readonly RoomStat MinRange = new(static room => room.MinRange)
        { Title = static (room, _) => room.GetMinRangeTitleText(), LessIsBetter = true };

    public static readonly RoomStat ManufactureCapacity = new(static room => room.ManufactureCapacity)
    {
        Title = static (room, _) => room.GetManCapacityTitleText(),
        Text = TellRefill,
        Change = TellRefill,
    };

    public static readonly RoomStat ManufactureRate = new(static room => room.ManufactureRate)
    {
        Title = static (room, _) => room.GetManRateTitleText(),
        Text = static (room, amount) => TellRate(room, (float)amount),
        Change = static (room, amount) => $"{amount * (room.RoomType == Recycling ? 1 : 3600):#,0.#}",
    };

    public static readonly RoomStat PowerOutput = Power(static room => room.MaxPowerGenerated);

    public static readonly RoomStat MaxPower = Power(static room => room.MaxSystemPower,
        static (room, _) => (room.HasFlag(RoomFlags.RequirePower) ? "Max Power" : "Max HP").Translate());

    public static readonly RoomStat ReloadTime = Time(static room => room.ReloadTime, anyIsBetterThanNone: true);
    public static readonly RoomStat CooldownTime = Time(static room => room.CooldownTime);
    public static readonly RoomStat ActivationDelay = Time(static room => room.ActivationDelay);

    public static readonly RoomStat CraftHp = new(static room => room.CraftDesign?.Hp ?? 0);
    public static readonly RoomStat CraftReload = Time(static room => room.CraftDesign?.Reload ?? 0, anyIsBetterThanNone: true);
    public static readonly RoomStat CraftVolley = new(static room => room.CraftDesign?.Volley ?? 0);
    public static readonly RoomStat CraftDelay = Time(static room => room.CraftDesign?.VolleyDelay ?? 0);
    public static readonly RoomStat CraftCount = new(static room => room.CraftDesign?.EntityCount ?? 0);
    public static readonly RoomStat CraftDistance = new(static room => room.CraftDesign?.AttackDistance ?? 0);

    public static readonly RoomStat Speed = new(static room => room.CraftDesign?.FlightSpeed ?? room.MissileDesign?.Speed ?? 0)
    {
        Title = static (room, _) => (room.CraftDesign == null ? "M. Speed" : "Speed").Translate(),
    };

    public static readonly RoomStat SystemDamage = OfMissile(static missile => missile.SystemDamage,
        static (room, isCompared) => isCompared && room.RoomType == AntiCraft ? "Craft Dmg".Translate() : null);

    public static readonly RoomStat CrewDamage = OfMissile(static missile => missile.CharacterDamage);
    public static readonly RoomStat HullDamage = OfMissile(static missile => missile.HullDamage);
    public static readonly RoomStat HullPercentageDamage = OfMissile(static missile => missile.HullPercentageDamage);

    public static readonly RoomStat ShieldDamage = new(static room => MissileOf(room)?.ShieldDamage ?? 0)
    {
        Title = static (room, _) => (IsTracking(room) ? "Tracking" : "Shield Dmg").Translate(),
        Text = static (room, amount) => IsTracking(room) ? $"{amount}%" : $"{amount}",
        Change = static (room, amount) => IsTracking(room) ? $"{amount:0.##}%" : $"{amount:0.##}",
    };

    public static readonly RoomStat DirectDamage = OfMissile(static missile => missile.DirectSystemDamage);

    public static readonly RoomStat Volley = OfMissile(static missile => missile.Volley,
        static (room, isCompared) => isCompared ? null : (room.CraftDesign == null ? "Volley" : "Attack Volley").Translate());

    public static readonly RoomStat VolleyDelay = Time(static room => MissileOf(room)?.VolleyDelay ?? 0,
        title: static (room, isCompared) => isCompared ? null : (room.CraftDesign == null ? "V. Delay" : "Dep. Delay").Translate());

    public static readonly RoomStat EMPLength = Effect(static missile => missile.EMPLength);
    public static readonly RoomStat FireLength = Effect(static missile => missile.FireLength);
    public static readonly RoomStat StunLength = Effect(static missile => missile.StunLength);
    public static readonly RoomStat BreachChance = OfMissile(static missile => missile.BreachChance);

    public static readonly RoomStat ExplosionRadius = new(static room => MissileOf(room)?.ExplosionRadius ?? 0)
    {
        Text = static (_, amount) => $"{amount / 100:0.#}",
        Change = static (_, amount) => $"{amount / 100:0.#}",
    };

    /// <summary>What the room shoots, or its crafts.</summary>
    public static MissileDesign? MissileOf(RoomDesign room) => room.CraftDesign is { } craft ? craft.MissileDesign : room.MissileDesign;

    private static bool IsTracking(RoomDesign room) =>
        MissileOf(room) is { MissileType: not MissileType.Laser, FlightType: FlightType.Linear or FlightType.Homing };

    private static RoomStat OfMissile(Func<MissileDesign, double> value, Func<RoomDesign, bool, string?>? title = null) =>
        new(room => MissileOf(room) is { } missile ? value(missile) : 0) { Title = title };

    /// <summary>In whole units.</summary>
    private static RoomStat Power(Func<RoomDesign, int> value, Func<RoomDesign, bool, string?>? title = null) => new(room => value(room))
    {
        Title = title,
        Text = static (_, amount) => $"{(int)amount / 100}",
        Change = static (_, amount) => $"{(int)amount / 100}",
    };

    /// <summary>Counted in frames of a battle, told in seconds.</summary>
    private static RoomStat Time(Func<RoomDesign, int> value, bool anyIsBetterThanNone = false,
        Func<RoomDesign, bool, string?>? title = null) => new(room => value(room))
    {
        Title = title,
        Text = TellSeconds,
        Change = static (_, amount) => $"{amount / BattleMath.FramesPerSecond:0.#}",
        LessIsBetter = true,
        AnyIsBetterThanNone = anyIsBetterThanNone,
    };

    /// <summary>An effect on others, in seconds: the longer, the better.</summary>
    private static RoomStat Effect(Func<MissileDesign, int> value) => new(room => MissileOf(room) is { } missile ? value(missile) : 0)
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
