/*
 * Turns an item design into the lines of text that a card or a research shows. Each table entry is
 * an ItemStat: a title, a function that reads one number from the design, and settings for
 * wording, the best value and when to tell it. Small factory methods build the entries, and "with"
 * expressions adjust single ones. Describe joins the craft or missile table with the shared one,
 * DescribeChanges walks the research table, and both drop entries that yield no line. Table order
 * is line order. Getters fall back to 0 or empty words where a design lacks a craft, missile or
 * character, so a table can run over items of different kinds.
 */
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Visuals.Widgets.Bars;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Items;

/// <summary>
/// All values of what a room makes: of shots, crafts and androids. A card tells them as they are, a research what it changes.
/// </summary>
internal static class ItemStats
{
    /// <summary>
    /// Used for items of type Craft, ahead of the shared table. Craft() builds on Whole(), which
    /// cuts fractions off, so "Deploy Volley" replaces its Text to show two decimals. The three
    /// attack lines after "Target" carry ShootsNow as their condition. "Target" has no such
    /// condition and gives empty words instead when the craft doesn't shoot; the "!" there holds
    /// because Shoots has already checked that a missile exists.
    /// </summary>
    private static readonly ItemStat[] ofCrafts =
    [
        Kind("Type", static _ => "Craft".Translate()), Craft("Squad Size", static craft => craft.EntityCount),
        Craft("HP", static craft => craft.Hp), Craft("Deploy Volley", static craft => craft.Volley) with { Text = Hundredths },
        Seconds("Deployment Delay", static item => item.CraftDesign?.VolleyDelay ?? 0),
        Kind("Target", static item => Shoots(item) ? Shot(item)!.ExplosionTypeName.Translate() : ""),
        Seconds("Attack Speed", static item => item.CraftDesign?.Reload ?? 0) with { LessIsBetter = true, IsTold = ShootsNow },
        Exact("Attack Volley", static missile => missile.Volley) with { IsTold = ShootsNow },
        Seconds("Attack Delay", static item => Shot(item)?.VolleyDelay ?? 0) with { IsTold = ShootsNow },
        Craft("Attack Distance", static craft => craft.AttackDistance),
    ];

    /// <summary>
    /// Used for each item type other than Craft. An item without a missile doesn't match Laser, so
    /// its type reads "Missile", while its target is empty and its numbers are 0.
    /// </summary>
    private static readonly ItemStat[] ofMissiles =
    [
        Kind("Type", static item => (Shot(item)?.MissileType == MissileType.Laser ? "Laser" : "Missile").Translate()),
        Kind("Target", static item => Shot(item)?.ExplosionTypeName.Translate() ?? ""), Exact("Volley", static missile => missile.Volley),
        Seconds("Volley Delay", static item => Shot(item)?.VolleyDelay ?? 0),
    ];

    /// <summary>
    /// Appended to either table, so its getters must suit both missiles and crafts. That is why the
    /// two Best functions take the larger of the highest missile value and the highest craft value
    /// of the same root. The shield entry has an empty title because Title picks it per item: a
    /// tracking missile shows the same number as a percentage. "Move Speed" takes the craft's own
    /// speed first, then the missile's, then 0. "AOE" divides by 100.0 to keep fractions: a radius
    /// of 250 gives 2.5.
    /// </summary>
    private static readonly ItemStat[] ofBoth =
    [
        new("Reload Speed", static item => item.ReloadModifier)
            { Text = static (_, percent) => WriteReload(percent) },
        Exact("System Dmg", static missile => missile.SystemDamage) with
        {
            Best = static steps =>
                Math.Max(ItemManager.Instance.GetHighestMissileSystemDamageByRootItemDesignId(steps.New.RootItemDesignId),
                    ItemManager.Instance.GetHighestCraftSystemDamageByRootItemDesignId(steps.New.RootItemDesignId)),
        },
        Exact("AP Dmg", static missile => missile.DirectSystemDamage), Exact("Hull Dmg", static missile => missile.HullDamage),
        Exact("Hull % Dmg", static missile => missile.HullPercentageDamage),
        Exact("Crew Dmg", static missile => missile.CharacterDamage) with
        {
            Best = static steps =>
                Math.Max(ItemManager.Instance.GetHighestMissileCharacterDamageByRootItemDesignId(steps.New.RootItemDesignId),
                    ItemManager.Instance.GetHighestCraftCharacterDamageByRootItemDesignId(steps.New.RootItemDesignId)),
        },
        Exact("", static missile => missile.ShieldDamage) with
        {
            Title = static item => IsTracking(item) ? "Tracking" : "Shield Dmg",
            Text = static (item, amount) => Hundredths(item, amount) + (IsTracking(item) ? "%".Translate() : ""),
        },
        Seconds("EMP", static item => Shot(item)?.EMPLength ?? 0), Seconds("Stun", static item => Shot(item)?.StunLength ?? 0),
        Seconds("Incendiary", static item => Shot(item)?.FireLength ?? 0), Exact("Breach", static missile => missile.BreachChance),
        Missile("AOE", static missile => missile.ExplosionRadius / 100.0),
        new("Move Speed", static item => item.CraftDesign?.FlightSpeed ?? Shot(item)?.Speed ?? 0)
            { Text = static (_, amount) => amount.Written("0.#") },
    ];

    /// <summary>
    /// Compared between the old, new and top item of a research. Reload is stored around 100, so
    /// 100 is taken off both the value and Best to keep them on one scale: 120 becomes 20. Entries
    /// with an empty title get it from Title, depending on whether the item is a craft. "Build
    /// Time" is already in seconds, so it is multiplied by the frame rate first, which cancels the
    /// division inside Seconds().
    /// </summary>
    private static readonly ItemStat[] ofResearch =
    [
        new("Reload Speed", static item => item.ReloadModifier - 100)
        {
            // The format has a part each for positive, negative and zero: 20 gives +20, -15 gives
            // -15 and 0 gives +0. Fractions are rounded away here, while Change below keeps up to
            // two decimals.
            Text = static (_, percent) => percent.ToString("+0;-0;+0", null) + "%".Translate(),
            Change = static (_, percent) => percent.Written("0.##"),
            CanWorsen = true,
            Best = static steps => ItemManager.Instance.GetHighestItemReloadModifierByRootItemDesignId(steps.New.RootItemDesignId) - 100,
            IsTold = static steps => steps.Old != null,
        },

        // Androids wake fully trained.
        Whole("HP", static item => item.CraftDesign?.Hp ?? item.CharacterDesign?.FinalHp ?? 0),
        OfCrew("Attack", static crew => crew.FinalAttack), OfCrew("Repair skill", static crew => crew.FinalRepair),
        OfCrew("Ability", static crew => crew.SpecialAbilityFinalArgument),
        OfCrew("Pilot", static crew => crew.FinalPilot), OfCrew("Science", static crew => crew.FinalScience),
        OfCrew("Engine", static crew => crew.FinalEngine), OfCrew("Weapon skill", static crew => crew.FinalWeapon),

        Damage("System Dmg", static missile => missile.SystemDamage,
            static root => ItemManager.Instance.GetHighestMissileSystemDamageByRootItemDesignId(root)),
        Missile("Hull Dmg", static missile => missile.HullDamage), Missile("Hull % Dmg", static missile => missile.HullPercentageDamage),
        Damage("Crew Dmg", static missile => missile.CharacterDamage,
            static root => ItemManager.Instance.GetHighestMissileCharacterDamageByRootItemDesignId(root)),
        Missile("AP Dmg", static missile => missile.DirectSystemDamage),
        Missile("", static missile => missile.ShieldDamage) with
        {
            Title = static item => IsTracking(item) ? "Tracking" : "Shield.D",
            Text = static (item, amount) => amount.Written("0.0#") + (IsTracking(item) ? "%".Translate() : ""),
        },
        Whole("", static item => Shot(item)?.Volley ?? 0) with
        {
            Title = static item => item.CraftDesign == null ? "Volley" : "Attack Volley",
        },
        Seconds("", static item => Shot(item)?.VolleyDelay ?? 0) with
        {
            Title = static item => item.CraftDesign == null ? "Volley Delay" : "Attack Delay",
        },
        Seconds("EMP", static item => Shot(item)?.EMPLength ?? 0), Seconds("Incendiary", static item => Shot(item)?.FireLength ?? 0),
        Seconds("Stun", static item => Shot(item)?.StunLength ?? 0), Missile("Breach", static missile => missile.BreachChance),
        Missile("AOE", static missile => missile.ExplosionRadius / 100.0) with { Text = Tenths, Change = Tenths },
        new("Speed", static item => item.CraftDesign?.FlightSpeed ?? item.MissileDesign?.Speed ?? 0)
            { Text = static (_, amount) => amount.Written("0.0") },

        Seconds("Attack Speed", static item => item.CraftDesign?.Reload ?? 0) with { Change = ShortSeconds, LessIsBetter = true },
        Craft("Deployed Crafts", static craft => craft.Volley),
        Seconds("Deployment Delay", static item => item.CraftDesign?.VolleyDelay ?? 0),
        Craft("Attack Distance", static craft => craft.AttackDistance), Craft("Squad Size", static craft => craft.EntityCount),

        Price("Minerals", static price => price.Minerals), Price("Gas", static price => price.Gas),
        Price("Supplies", static price => price.Supplies),
        Seconds("Build Time", static item => item.BuildTime * BattleMath.FramesPerSecond) with { Change = ShortSeconds, IsPrice = true },
    ];

    /// <summary>How much faster a room reloads with it.</summary>
    public static string WriteReload(double percent) =>
        $"<color={(percent < 100 ? "red" : "lime")}>{(percent - 100).Percent("+0;-0")}</color>";

    /// <summary>All that there is to tell of an item.</summary>
    /// <param name="top">The end of its line.</param>
    public static IEnumerable<StatLine> Describe(ItemDesign item, ItemDesign top)
    {
        // A card compares with nothing, so Old is null and the item itself stands as New, which is
        // where ShootsNow and the Best functions look. The lines are made only when the caller
        // enumerates the result, and again on each further enumeration.
        ItemSteps steps = new(null, item, top);
        return (item.ItemType == ItemType.Craft ? ofCrafts : ofMissiles).Concat(ofBoth)
            .Select(stat => stat.Describe(steps)).OfType<StatLine>();
    }

    /// <summary>What a research makes better.</summary>
    public static IEnumerable<StatLine> DescribeChanges(ItemSteps steps) =>
        ofResearch.Select(stat => stat.DescribeChange(steps)).OfType<StatLine>();

    /// <summary>The shot of the item, or of its crafts.</summary>
    private static MissileDesign? Shot(ItemDesign item) => item.CraftDesign is { } craft ? craft.MissileDesign : item.MissileDesign;

    /// <summary>
    /// False also when there is no missile. Title and Text of a shield entry both ask this, so that
    /// the name "Tracking" and the percent sign appear together.
    /// </summary>
    private static bool IsTracking(ItemDesign item) => Shot(item) is { IsTracking: true };
    /// <summary>
    /// Fits Shoots to the IsTold setting, which is given steps and not an item. Just the new item
    /// counts.
    /// </summary>
    private static bool ShootsNow(ItemSteps steps) => Shoots(steps.New);
    /// <summary>
    /// Needs both a missile and an attack type other than Kamikaze and None. A kamikaze craft with
    /// a missile thus loses its attack lines, but the shared table still reads that missile's
    /// damage through Shot().
    /// </summary>
    private static bool Shoots(ItemDesign item) =>
        item.CraftDesign is { MissileDesign: not null, CraftAttackType: not CraftAttackType.Kamikaze and not CraftAttackType.None };

    /// <summary>
    /// The item goes unused; it is there so that the method can be handed over directly as Text.
    /// Two decimals are kept even for whole numbers: 3 becomes 3.00.
    /// </summary>
    private static string Hundredths(ItemDesign item, double amount) => amount.Written("0.00");
    /// <summary>
    /// At most one decimal, and none for a whole number: 2.5 stays 2.5 and 3 stays 3. It has the
    /// shape that both Text and Change need.
    /// </summary>
    private static string Tenths(ItemDesign item, double amount) => amount.Written("0.#");
    /// <summary>
    /// Shorter than the wording in Seconds(), which keeps at least one decimal: two seconds have
    /// the number 2 here and 2.0 there.
    /// </summary>
    private static string ShortSeconds(ItemDesign item, double seconds) => Tenths(item, seconds) + "secondsSymbol".Translate();

    /// <summary>
    /// A stat made of words. Its number is 1 when there are words and 0 when there are none, so
    /// empty words look like a missing value. The function runs once for the number and again for
    /// the text, so it must give the same answer both times.
    /// </summary>
    private static ItemStat Kind(string title, Func<ItemDesign, string> words) =>
        new(title, item => words(item) == "" ? 0 : 1) { IsKind = true, Text = (item, _) => words(item) };

    /// <summary>
    /// The cast cuts towards zero and doesn't round: 7.9 becomes 7. Craft() and Price() build on
    /// this, so an entry that needs decimals must replace Text, and Change too if it is shown as a
    /// change.
    /// </summary>
    private static ItemStat Whole(string title, Func<ItemDesign, double> value) =>
        new(title, value) { Text = static (_, amount) => $"{(int)amount}", Change = static (_, amount) => $"{(int)amount}" };

    /// <summary>A price of the item as the player pays it where they are, such as in supplies aboard the starbase.</summary>
    private static ItemStat Price(string title, Func<RoomPrice, int> part) =>
        Whole(title, item => part(My.Purse.Upkeep(new(item.MineralCost, item.GasCost, 0, 0)))) with { IsPrice = true };

    /// <summary>
    /// Gives 0 for items that are no craft, so the research table can hold these entries beside
    /// those for missiles and androids.
    /// </summary>
    private static ItemStat Craft(string title, Func<CraftDesign, double> value) =>
        Whole(title, item => item.CraftDesign is { } craft ? value(craft) : 0);

    /// <summary>
    /// Gives 0 for items without a character. Up to two decimals are written and trailing zeros
    /// left out: 7.25 stays, 7.50 becomes 7.5.
    /// </summary>
    private static ItemStat OfCrew(string title, Func<CharacterDesign, double> value) =>
        new(title, item => item.CharacterDesign is { } crew ? value(crew) : 0)
            { Text = static (_, amount) => amount.Written("0.##"), Change = static (_, amount) => amount.Written("0.##") };

    /// <summary>
    /// Reads through Shot(), so for a craft it is the value of the craft's missile, and 0 when
    /// there is none. No wording is set here; Exact() and Damage() add theirs, and single entries
    /// do so using "with".
    /// </summary>
    private static ItemStat Missile(string title, Func<MissileDesign, double> value) =>
        new(title, item => Shot(item) is { } missile ? value(missile) : 0);

    /// <summary>
    /// Sets the wording of the value alone and leaves Change as Missile() made it. The card tables
    /// use it; the research table builds on Missile() and Damage().
    /// </summary>
    private static ItemStat Exact(string title, Func<MissileDesign, double> value) => Missile(title, value) with { Text = Hundredths };

    /// <summary>Steps of a line of missiles take turns in what they are good at, so the best is looked for in all of it.</summary>
    private static ItemStat Damage(string title, Func<MissileDesign, double> value, Func<int, double> highestOfRoot) =>
        Missile(title, value) with
        {
            Change = static (_, amount) => amount.Written("0.##"),
            CanWorsen = true,
            Best = steps =>
                steps.New.CraftDesign == null ? highestOfRoot(steps.New.RootItemDesignId)
                : steps.Top is { } top && Shot(top) is { } missile ? value(missile) : 0,
        };

    /// <summary>
    /// The getter must return frames. They are divided by the frame rate as doubles, so parts of a
    /// second survive: one and a half times FramesPerSecond is written as 1.5. Both wordings keep
    /// one or two decimals.
    /// </summary>
    private static ItemStat Seconds(string title, Func<ItemDesign, double> frames) =>
        new(title, item => frames(item) / BattleMath.FramesPerSecond)
        {
            Text = static (_, seconds) => seconds.Written("0.0#") + "secondsSymbol".Translate(),
            Change = static (_, seconds) => seconds.Written("0.0#") + "secondsSymbol".Translate(),
        };
}
