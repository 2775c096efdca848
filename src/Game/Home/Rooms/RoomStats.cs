/*
 * Tells the values of a room, its weapon or its crafts as lines for a menu, a card or a comparison
 * of two rooms. Each value is a RoomStat that knows its title, number and wording, and the arrays
 * say which are told and in what order. The Describe methods pick an array, leave out mining
 * values where Counts says no, let each stat describe the room, and drop the nulls of values it
 * lacks. Lines are made lazily, while the caller walks through them. Static fields are initialised
 * from top to bottom, so a stat must stand above the arrays that use it.
 */
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Visuals.Widgets.Bars;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Ships;
using static Orvane.Model.Shared.Enums.RoomType;

namespace Orvane.Game.Home.Rooms;

/// <summary>All that menus, cards and the shop tell of a room, of what it shoots, and of the crafts that it sends out.</summary>
internal static class RoomStats
{
    /// <summary>
    /// As a price, a higher level is shown with its change, but marked neither as better nor as
    /// worse.
    /// </summary>
    private static readonly RoomStat MinShipLevel = new("Min Lvl", static room => room.MinShipLevel)
        { IsPrice = static _ => true };

    /// <summary>
    /// A comparison tells no difference between rooms whose titles differ, so a wall's armor isn't
    /// set against another room's defense.
    /// </summary>
    private static readonly RoomStat Defence = new(static room => room.RoomType == Wall ? "Armor" : "Defense",
        static room => room.DefaultDefenceBonus);

    /// <summary>
    /// Only the first cost counts. Without a cost the price is 0, and a menu leaves the line out.
    /// </summary>
    private static readonly RoomStat UnitPrice = new("Unit Price", static room => room.RefillCost.FirstOrDefault()?.quantity ?? 0)
        { IsPrice = static _ => true };

    /// <summary>
    /// Change isn't set, so a difference is worded by TellCapacity too.
    /// </summary>
    private static readonly RoomStat Capacity = new(static room => room.GetCapacityTitleText(), static room => room.Capacity)
        { Text = TellCapacity };

    private static readonly RoomStat Range = new(static room => room.GetRangeTitleText(), static room => room.Range)
        { Text = TellRange };

    /// <summary>
    /// Going from 5 to 3 is a gain and reads -2; going from 3 to 5 is a loss and reads +2.
    /// </summary>
    private static readonly RoomStat MinRange = new(static room => room.GetMinRangeTitleText(), static room => room.MinRange)
        { LessIsBetter = true };

    /// <summary>An engine wins back a share of what it has.</summary>
    private static readonly RoomStat ManufactureCapacity = new(static room => room.GetManCapacityTitleText(),
        static room => room.RoomType == RoomType.Engine ? room.Capacity * room.ManufactureCapacity / 10_000.0 : room.ManufactureCapacity)
        { Text = TellRefill };

    /// <summary>
    /// The value carries its unit, the change is a bare number. For a printer the change stays by
    /// the hour, even where TellRate tells the value by the day.
    /// </summary>
    private static readonly RoomStat ManufactureRate = new(static room => room.GetManRateTitleText(), static room => room.ManufactureRate)
    {
        Text = static (room, amount) => TellRate(room, (float)amount),
        Change = static (room, amount) => (room.RoomType == Recycling ? amount : AnHour(room, (float)amount)).Written("#,0.#"),
    };

    /// <summary>
    /// Power divides whole numbers, so an output of 250 reads 2 and the rest is dropped.
    /// </summary>
    private static readonly RoomStat PowerOutput = Power(static _ => "Power Output", static room => room.MaxPowerGenerated);

    /// <summary>
    /// Title and price hang on the same flag and must change together: with it more is a price and
    /// isn't marked as better, without it more HP is a gain.
    /// </summary>
    private static readonly RoomStat MaxPower = Power(static room => room.HasFlag(RoomFlags.RequirePower) ? "Max Power" : "Max HP",
        static room => room.MaxSystemPower) with { IsPrice = static room => room.HasFlag(RoomFlags.RequirePower) };

    /// <summary>
    /// From no reload to one of 80 frames, 80 &lt; 0 fails, and only AnyIsBetterThanNone makes it a
    /// gain. The cooldown and charge times below lack it, so a wait where there was none is a loss.
    /// </summary>
    private static readonly RoomStat ReloadTime = Wait("Reload Time", static room => room.ReloadTime) with { AnyIsBetterThanNone = true };
    private static readonly RoomStat CooldownTime = Wait("Cooldown Time", static room => room.CooldownTime);
    private static readonly RoomStat ActivationDelay = Wait("Charge Time", static room => room.ActivationDelay);

    private static readonly RoomStat Goods = Kind("Man. Type", static room => room.ManufactureType != ItemType.None,
        static room => room.GetManufactureTypeText());

    /// <summary>
    /// Kind takes only a fixed title, so the one that depends on the room is put in afterwards.
    /// </summary>
    private static readonly RoomStat Enhancement = Kind("", static room => room.EnhancementType != EnhancementType.None,
        static room => room.EnhancementType.ToShortString()) with { Title = static room => room.GetEnhancementTypeTitleText() };

    private static readonly RoomStat CraftHp = new("HP", static room => room.CraftDesign?.Hp ?? 0);
    /// <summary>
    /// Beside a room without crafts the old reload is 0, and having any counts as a gain.
    /// CraftDelay has no such exception.
    /// </summary>
    private static readonly RoomStat CraftReload = TimeStat("Attack Speed", static room => room.CraftDesign?.Reload ?? 0,
        anyIsBetterThanNone: true);
    private static readonly RoomStat CraftVolley = new("Deployed Crafts", static room => room.CraftDesign?.Volley ?? 0);
    private static readonly RoomStat CraftDelay = TimeStat("Deployment Delay", static room => room.CraftDesign?.VolleyDelay ?? 0);
    private static readonly RoomStat CraftCount = new("Squad Size", static room => room.CraftDesign?.EntityCount ?? 0);
    private static readonly RoomStat CraftDistance = new("Attack Distance", static room => room.CraftDesign?.AttackDistance ?? 0);

    /// <summary>
    /// A craft's own flight goes before the speed of a room's missile. The speed of the missile
    /// that a craft fires isn't told.
    /// </summary>
    private static readonly RoomStat Speed = new(static room => room.CraftDesign == null ? "M. Speed" : "Move Speed",
        static room => room.CraftDesign?.FlightSpeed ?? room.MissileDesign?.Speed ?? 0);

    private static readonly RoomStat SystemDamage = OfMissile(static room => room.RoomType == AntiCraft ? "Craft Dmg" : "System Dmg",
        static missile => missile.SystemDamage);

    private static readonly RoomStat CrewDamage = OfMissile(static _ => "Crew Dmg", static missile => missile.CharacterDamage);
    private static readonly RoomStat HullDamage = OfMissile(static _ => "Hull Dmg", static missile => missile.HullDamage);
    private static readonly RoomStat HullPercentageDamage = OfMissile(static _ => "Hull % Dmg",
        static missile => missile.HullPercentageDamage);

    /// <summary>
    /// For a tracking missile the same number is a percentage, with another title and a sign.
    /// Change isn't set, so a difference gets the sign too. Between a tracking weapon and another
    /// one the titles differ, and no difference is told.
    /// </summary>
    private static readonly RoomStat ShieldDamage = OfMissile(static room => IsTracking(room) ? "Tracking" : "Shield Dmg",
        static missile => missile.ShieldDamage) with
        {
            Text = static (room, amount) => amount.Written("0.##") + (IsTracking(room) ? "%".Translate() : ""),
        };

    private static readonly RoomStat DirectDamage = OfMissile(static _ => "AP Dmg", static missile => missile.DirectSystemDamage);

    private static readonly RoomStat Volley = OfMissile(static room => room.CraftDesign == null ? "Volley" : "Attack Volley",
        static missile => missile.Volley);

    /// <summary>
    /// The title differs between crafts and missiles, so the delay of one isn't compared with that
    /// of the other.
    /// </summary>
    private static readonly RoomStat VolleyDelay = TimeStat(static room => room.CraftDesign == null ? "V. Delay" : "Dep. Delay",
        static room => MissileOf(room)?.VolleyDelay ?? 0);

    private static readonly RoomStat EMPLength = Effect("EMP", static missile => missile.EMPLength);
    private static readonly RoomStat FireLength = Effect("Incendiary", static missile => missile.FireLength);
    private static readonly RoomStat StunLength = Effect("Stun", static missile => missile.StunLength);
    private static readonly RoomStat BreachChance = OfMissile(static _ => "Breach", static missile => missile.BreachChance);

    /// <summary>
    /// Kept in hundredths: 150 reads 1.5.
    /// </summary>
    private static readonly RoomStat ExplosionRadius = new("AOE", static room => MissileOf(room)?.ExplosionRadius ?? 0)
        { Text = static (_, amount) => (amount / 100).Written("0.#") };

    private static readonly RoomStat WeaponType = Kind("Type", static _ => true, static room => WeaponTypeOf(room));

    /// <summary>
    /// The words are asked for only when the value is above 0, thus only when there is a missile;
    /// the ! rests on that.
    /// </summary>
    private static readonly RoomStat Target = Kind("Target", static room => MissileOf(room) != null,
        static room => MissileOf(room)!.ExplosionTypeName.Translate());

    /// <summary>A menu's bar for the least range, and for a craft's reload, is as long as the value is high.</summary>
    private static readonly RoomStat[] ofRoom =
    [
        Kind("Type", static _ => true, static room => room.RoomTypeName), MinShipLevel, Defence, UnitPrice, Capacity, Range,
        MinRange with { LessIsBetter = false }, ManufactureCapacity, ManufactureRate, Goods, PowerOutput, MaxPower, ReloadTime,
        CooldownTime, ActivationDelay, Enhancement,
    ];

    /// <summary>
    /// Chosen for a room with a CraftDesign. Damage, volley and effects are those of the missile
    /// that the craft fires, by way of MissileOf.
    /// </summary>
    private static readonly RoomStat[] ofCrafts =
    [
        WeaponType, CraftHp, CraftCount, CraftReload with { LessIsBetter = false }, CraftVolley, CraftDelay, SystemDamage, HullDamage,
        CrewDamage, ShieldDamage, DirectDamage, HullPercentageDamage, Volley, VolleyDelay, EMPLength, FireLength, StunLength, BreachChance,
        ExplosionRadius, Speed, CraftDistance,
    ];

    /// <summary>
    /// Two kinds of damage are measured by the strongest weapon of the line: its levels take turns in what they are good at.
    /// </summary>
    private static readonly RoomStat[] ofMissiles =
    [
        WeaponType, Target,
        SystemDamage with
        {
            Best = static line => RoomManager.Instance.GetHighestMissileSystemDamageByRootRoomDesignId(line.Room.RootRoomDesignId),
        },
        HullDamage,
        CrewDamage with
        {
            Best = static line => RoomManager.Instance.GetHighestMissileCharacterDamageByRootRoomDesignId(line.Room.RootRoomDesignId),
        },
        ShieldDamage, DirectDamage, HullPercentageDamage, Volley, VolleyDelay, EMPLength, FireLength, StunLength,
        Speed with { Title = static _ => "Speed" }, BreachChance, ExplosionRadius,
    ];

    /// <summary>
    /// Unlike ofRoom, this keeps MinRange as it is, because a comparison needs LessIsBetter to tell
    /// a gain from a loss.
    /// </summary>
    private static readonly RoomStat[] ofOffer =
    [
        MinShipLevel, Defence, UnitPrice, Capacity, Range, MinRange, ManufactureCapacity, ManufactureRate, Goods, PowerOutput, MaxPower,
        ReloadTime, CooldownTime, ActivationDelay, Enhancement,
    ];

    /// <summary>
    /// One order for missiles and crafts alike: the craft values are 0 for a room without crafts,
    /// and such lines drop out.
    /// </summary>
    private static readonly RoomStat[] ofOfferedWeapon =
    [
        WeaponType, CraftHp, CraftReload, Speed, CraftVolley, CraftDelay, CraftCount, CraftDistance, Target, SystemDamage, CrewDamage,
        HullDamage, HullPercentageDamage, ShieldDamage, DirectDamage, Volley, VolleyDelay, EMPLength, FireLength, StunLength, BreachChance,
        ExplosionRadius,
    ];

    /// <summary>A card doesn't tell how many crafts fly together.</summary>
    private static readonly RoomStat[] ofCardWeapon = [.. ofOfferedWeapon.Where(static stat => stat != CraftCount)
        .Select(static stat => stat == Speed ? Speed with { Title = static _ => "Speed" } : stat)];

    /// <summary>
    /// Records are compared by their values, so the other arrays must hold these very stats. A copy
    /// changed by "with" would no longer be found here, and would be told of every room.
    /// </summary>
    private static readonly RoomStat[] ofMining = [ManufactureCapacity, ManufactureRate, Goods];

    /// <summary>All that there is to tell of a room, or of what it shoots or sends out.</summary>
    /// <param name="top">The level that the room is measured by.</param>
    public static IEnumerable<StatLine> Describe(RoomDesign room, RoomDesign top, bool ofWeapon) =>
        Describe(!ofWeapon ? ofRoom : room.CraftDesign != null ? ofCrafts : ofMissiles, new(room, top));

    /// <summary>What the card of a room tells, also of one that the player doesn't have: only what it is good at.</summary>
    public static IEnumerable<StatLine> DescribeCard(RoomDesign room, RoomDesign top, bool ofWeapon) =>
        Describe(ofWeapon ? ofCardWeapon : ofOffer, new(room, top));

    /// <summary>What a room, or its weapon, would be beside what it is.</summary>
    public static IEnumerable<StatLine> Describe(RoomComparison upgrade, bool ofWeapon) =>
        (ofWeapon ? ofOfferedWeapon : ofOffer).Where(stat => Counts(stat, upgrade.Next))
            .Select(stat => stat.Describe(upgrade)).OfType<StatLine>();

    /// <summary>
    /// Counts is asked about the room that is shown, not about the top level that it is measured
    /// by.
    /// </summary>
    private static IEnumerable<StatLine> Describe(RoomStat[] stats, RoomLine line) =>
        stats.Where(stat => Counts(stat, line.Room)).Select(stat => stat.Describe(line)).OfType<StatLine>();

    /// <summary>
    /// Where the place has use of the room, nothing is held back. Elsewhere only the stats in
    /// ofMining are left out.
    /// </summary>
    private static bool Counts(RoomStat stat, RoomDesign room) => My.Place.Offers.HasUseOf(room) || !ofMining.Contains(stat);

    /// <summary>What the room shoots, or its crafts.</summary>
    private static MissileDesign? MissileOf(RoomDesign room) => room.CraftDesign is { } craft ? craft.MissileDesign : room.MissileDesign;

    /// <summary>
    /// Crafts are looked for first, then a laser. All else is a "Missile", also a room without a
    /// MissileDesign, since null doesn't equal Laser.
    /// </summary>
    private static string WeaponTypeOf(RoomDesign room) =>
        (room.CraftDesign != null ? "Craft" : room.MissileDesign?.MissileType == MissileType.Laser ? "Beam" : "Missile").Translate();

    /// <summary>
    /// False as well when the room fires nothing.
    /// </summary>
    private static bool IsTracking(RoomDesign room) => MissileOf(room) is { IsTracking: true };

    /// <summary>
    /// Gives 0 where nothing is fired, which lets RoomStat leave the line out; the value function
    /// therefore needn't expect null.
    /// </summary>
    private static RoomStat OfMissile(Func<RoomDesign, string> title, Func<MissileDesign, double> value) =>
        new(title, room => MissileOf(room) is { } missile ? value(missile) : 0);

    /// <summary>A value of power, in whole units.</summary>
    private static RoomStat Power(Func<RoomDesign, string> title, Func<RoomDesign, int> value) => new(title, room => value(room))
        { Text = static (_, amount) => $"{(int)amount / 100}" };

    /// <summary>A room's own wait. A line may have begun with less than it ends with.</summary>
    private static RoomStat Wait(string title, Func<RoomDesign, int> value) => TimeStat(title, value) with
    {
        Best = line => value(line.Root) is > 0 and var first && first < value(line.Top) ? first : value(line.Top),
    };

    /// <summary>
    /// The number only says whether there is something to tell, 1 or 0. A comparison therefore
    /// looks at the words: they are inked as gained where there were none before, as changed where
    /// they differ, and get no ink where they are equal.
    /// </summary>
    private static RoomStat Kind(string title, Func<RoomDesign, bool> hasIt, Func<RoomDesign, string> words) =>
        new(title, room => hasIt(room) ? 1 : 0) { IsKind = true, Text = (room, _) => words(room) };

    /// <summary>
    /// Wraps a fixed title for the overload below, which does the work.
    /// </summary>
    private static RoomStat TimeStat(string title, Func<RoomDesign, int> value, bool anyIsBetterThanNone = false) =>
        TimeStat(_ => title, value, anyIsBetterThanNone);

    /// <summary>Counted in frames of a battle, told in seconds.</summary>
    private static RoomStat TimeStat(Func<RoomDesign, string> title, Func<RoomDesign, int> value, bool anyIsBetterThanNone = false) =>
        new(title, room => value(room))
    {
        Text = TellSeconds,
        Change = static (_, amount) => (amount / BattleMath.FramesPerSecond).Written("0.#"),
        LessIsBetter = true,
        AnyIsBetterThanNone = anyIsBetterThanNone,
    };

    /// <summary>What somebody suffers for a time: the longer, the better.</summary>
    private static RoomStat Effect(string title, Func<MissileDesign, int> value) =>
        new(title, room => MissileOf(room) is { } missile ? value(missile) : 0)
    {
        // The value ends with the sign for seconds, while the change below is a bare number, as in
        // TimeStat.
        Text = TellSeconds,
        Change = static (_, amount) => (amount / BattleMath.FramesPerSecond).Written("0.#"),
    };

    /// <summary>
    /// The room isn't used; it is there to fit the shape of Text. The frames are a double, so parts
    /// of a second survive the division: two and a half times FramesPerSecond reads 2.5.
    /// </summary>
    private static string TellSeconds(RoomDesign room, double frames) =>
        $"{(frames / BattleMath.FramesPerSecond).Written("0.##")}{"secondsSymbol".Translate()}";

    /// <summary>
    /// The order of the arms matters: the Damage variant of AntiTeleport must come before the arm
    /// that reads the others as time. A locker is worded by TellLocker only when the amount is its
    /// own capacity, so the difference of 5 between lockers of 20 and 25 stays a plain number. For
    /// a Lift or Medical, 250 reads 2.5.
    /// </summary>
    private static string TellCapacity(RoomDesign room, double amount) => room.RoomType switch
    {
        RoomType.Engine or Booster or Debuffer => amount.Percent(),
        Lift or Medical => (amount / 100).Written("0.##"),
        Mineral or Gas => amount.Percent(),
        // The title has the sign.
        AntiTeleport when (AntiTeleportRoomVariant)room.RoomVariantType == AntiTeleportRoomVariant.Damage => amount.Written("0"),
        // For how long a cloak hides the ship, how much of that a radar takes away, and how long a jammer holds somebody.
        Stealth or Radar or AntiTeleport => TellSeconds(room, amount),
        Storage when room.ManufactureType == ItemType.Equipment && amount == room.Capacity => TellLocker(room),
        _ => amount.Written("#,0.##"),
    };

    /// <summary>How many items the locker holds. What research adds to that stands beside it.</summary>
    public static string TellLocker(RoomDesign room)
    {
        // The modifier is a percentage, of which 100 changes nothing; the increase is a plain
        // number of items.
        ResearchManager.Instance.GetStorageResearchBonuses(out int modifier, out int increase);
        // A capacity of 20 with a modifier of 150 and an increase of 5 gives 5 + 20 * 50 / 100 =
        // 15. Multiplying comes first because these are whole numbers: 50 / 100 alone would be 0.
        int bonus = increase + room.Capacity * (modifier - 100) / 100;
        // That locker reads 20 (+15), with the bonus in lime. A bonus below 1 isn't told.
        return room.Capacity.ToWholeString() + (bonus < 1 ? "" : $" <color=lime>(+{bonus.ToWholeString()})</color>");
    }

    /// <summary>A range. Shields are overcharged by hundredths of a point.</summary>
    private static string TellRange(RoomDesign room, double amount) => room.RoomType switch
    {
        Shield => (amount / 100).Written("0.##"),
        Mineral or Gas => amount.Percent("#,0.##"),
        _ => amount.Written("#,0.##"),
    };

    /// <summary>
    /// An engine's amount has already been worked out by ManufactureCapacity: a capacity of 500 and
    /// a refill of 2,000 give 500 * 2,000 / 10,000 = 100. A shield is kept in hundredths, so 250
    /// reads 2.5.
    /// </summary>
    private static string TellRefill(RoomDesign room, double amount) => room.RoomType switch
    {
        RoomType.Engine => amount.Percent("0.##"),
        Shield => (amount / 100).Written("0.#"),
        _ => amount.Written("#,0.##"),
    };

    /// <summary>Prints are counted in hundredths, ridudiv aren't.</summary>
    private static float AnHour(RoomDesign room, float rate) =>
        rate * 3600 / (room is { RoomType: Printer, ManufactureType: not ItemType.Ridudiv } ? Production.WholePrint : 1);

    /// <summary>
    /// The rate is by the second, as AnHour multiplies it by 3600.
    /// </summary>
    private static string TellRate(RoomDesign room, float rate)
    {
        // Recycling isn't a rate in time here, so its number is told as it stands; the Change of
        // ManufactureRate makes the same exception.
        if (room.RoomType == Recycling) return $"{rate}";
        float anHour = AnHour(room, rate);
        // Rounded up: 0.001 a second is 3.6 an hour and reads 4, so a slow room isn't told as 0.
        if (room.RoomType != Printer) return $"{((int)MathF.Ceiling(anHour)).ToWholeString()}/{"hr".Translate()}";
        // With one decimal, 0.04 an hour would read 0. Below 0.1 it is told by the day instead:
        // 0.04 * 24 = 0.96, which reads 1.
        return anHour < 0.1f ? $"{(anHour * 24).Written("0.#")}/{"daysSymbol".Translate()}" : $"{anHour.Written("0.#")}/{"hr".Translate()}";
    }
}
