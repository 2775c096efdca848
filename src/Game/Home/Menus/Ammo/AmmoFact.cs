/*
 * Turns an item design into the lines of its stat list, each with a title, words and mostly a bar
 * against the best of its line. The static tables hold the facts in the order they are listed: Of
 * takes the one for crafts or the one for missiles, then the shared one. KindFact, Craft and
 * Missile build the entries with defaults that a "with" expression overrides. A value of 0 stands
 * for "doesn't have this", and Of uses it to leave lines out.
 */
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>A value of what a room makes, measured by the best of its line. The title is a key; a kind has no bar.</summary>
internal sealed record AmmoFact(Func<ItemDesign, string> Title, Func<ItemDesign, double> Value, Func<ItemDesign, double, string> Words)
{
    /// <summary>
    /// The forgiving "!" in Target rests on Shoots being asked first. This table serves
    /// ItemType.Craft alone, for which Shot reads the same MissileDesign that Shoots has just found
    /// not null.
    /// </summary>
    private static readonly AmmoFact[] ofCrafts =
    [
        KindFact("Type", static _ => "Craft".Translate()), Craft("Squad Size", static craft => craft.EntityCount),
        Craft("HP", static craft => craft.Hp),
        Craft("Deploy Volley", static craft => craft.Volley) with { Words = Hundredths },
        Craft("Deployment Delay", static craft => craft.VolleyDelay) with { Words = Seconds },
        KindFact("Target", static item => Shoots(item) ? Shot(item)!.ExplosionTypeName : ""),
        Craft("Attack Speed", static craft => craft.Reload) with { Words = Seconds, LessIsBetter = true, IsTold = Shoots },
        Missile("Attack Volley", static missile => missile.Volley) with { IsTold = Shoots },
        Missile("Attack Delay", static missile => missile.VolleyDelay) with { Words = Seconds, IsTold = Shoots },
        Craft("Attack Distance", static craft => craft.AttackDistance),
    ];

    private static readonly AmmoFact[] ofMissiles =
    [
        KindFact("Type", static item => (Shot(item)?.MissileType == MissileType.Laser ? "Laser" : "Missile").Translate()),
        KindFact("Target", static item => Shot(item)?.ExplosionTypeName.Translate() ?? ""),
        Missile("Volley", static missile => missile.Volley),
        Missile("Volley Delay", static missile => missile.VolleyDelay) with { Words = Seconds },
    ];

    /// <summary>
    /// Reload Speed is told as the distance from 100: 80 gives a red "-20%", 120 a lime "+20%", and
    /// 100 itself a lime "+0%". The entry for ShieldDamage is made with an empty title because its
    /// name depends on the item: for a tracking missile the same number is titled "Tracking" and
    /// gets a percent sign.
    /// </summary>
    private static readonly AmmoFact[] ofBoth =
    [
        new(static _ => "Reload Speed", static item => item.ReloadModifier,
            static (_, percent) => percent < 100 ? $"<color=red>{percent - 100}%</color>" : $"<color=lime>+{percent - 100}%</color>"),
        Missile("System Dmg", static missile => missile.SystemDamage) with
        {
            Best = static root =>
                Math.Max(ItemManager.Instance.GetHighestMissileSystemDamageByRootItemDesignId(root),
                    ItemManager.Instance.GetHighestCraftSystemDamageByRootItemDesignId(root)),
        },
        Missile("AP Dmg", static missile => missile.DirectSystemDamage), Missile("Hull Dmg", static missile => missile.HullDamage),
        Missile("Hull % Dmg", static missile => missile.HullPercentageDamage),
        Missile("Crew Dmg", static missile => missile.CharacterDamage) with
        {
            Best = static root =>
                Math.Max(ItemManager.Instance.GetHighestMissileCharacterDamageByRootItemDesignId(root),
                    ItemManager.Instance.GetHighestCraftCharacterDamageByRootItemDesignId(root)),
        },
        Missile("", static missile => missile.ShieldDamage) with
        {
            Title = static item => IsTracking(item) ? "Tracking" : "Shield Dmg",
            Words = static (item, amount) => amount.ToString("0.00", null) + (IsTracking(item) ? "%" : ""),
        },
        Missile("EMP", static missile => missile.EMPLength) with { Words = Seconds },
        Missile("Stun", static missile => missile.StunLength) with { Words = Seconds },
        Missile("Incendiary", static missile => missile.FireLength) with { Words = Seconds },
        Missile("Breach", static missile => missile.BreachChance),
        Missile("AOE",
            static missile => missile.ExplosionRadius / 100.0) with { Words = static (_, cells) => cells.ToString("0.0#", null) },
        new(static _ => "Move Speed",
            static item => item.CraftDesign is { } craft ? (int)craft.FlightSpeed : Shot(item)?.Speed ?? 0, FormatWhole),
    ];

    /// <summary>The best value of a line by its root, where it isn't that of the last step.</summary>
    private Func<int, double>? Best { get; init; }

    /// <summary>
    /// Swaps the two sides of the bar's ratio, for times such as a reload where the smallest is the
    /// best.
    /// </summary>
    private bool LessIsBetter { get; init; }
    /// <summary>
    /// Leaves the line out when false, whatever its value. Lines about shooting use it for crafts
    /// that have a missile but don't fire it, such as Kamikaze.
    /// </summary>
    private Func<ItemDesign, bool> IsTold { get; init; } = static _ => true;
    private bool HasBar { get; init; } = true;

    /// <summary>All that there is to tell of an item.</summary>
    public static IEnumerable<StatLine> Of(ItemDesign item, ItemDesign top)
    {
        // Every type but Craft gets the missile table. As an iterator this runs when the result is
        // enumerated, not when Of is called.
        foreach (AmmoFact fact in (item.ItemType == ItemType.Craft ? ofCrafts : ofMissiles).Concat(ofBoth))
        {
            double value = fact.Value(item);
            // A fact with its own Best looks the maximum up by the root design, over missiles and
            // crafts alike. The others take the value of the top design, which is the last step of
            // the line and needn't be the highest.
            double best = fact.Best?.Invoke(item.RootItemDesignId) ?? fact.Value(top);
            // "&&" binds before "||": an untold fact is dropped at once, a told one only if
            // neither the item nor the best has anything. So 0 against a best of 5 is still
            // listed, which shows what an upgrade will bring.
            if (!fact.IsTold(item) || value <= 0 && best <= 0) continue;
            // With LessIsBetter, a reload of 40 against a best of 20 passes (20, 40) instead of
            // (40, 20), so that the slower one gets the shorter bar.
            yield return new(fact.Title(item).Translate(), fact.Words(item, value),
                !fact.HasBar ? null : fact.LessIsBetter ? Ratio.Of(best, value) : Ratio.Of(value, best));
        }
    }

    /// <summary>
    /// A craft's missile hangs on its CraftDesign. Going through here lets the Missile facts serve
    /// both kinds of item.
    /// </summary>
    private static MissileDesign? Shot(ItemDesign item) =>
        item.ItemType == ItemType.Craft ? item.CraftDesign?.MissileDesign : item.MissileDesign;
    private static bool Shoots(ItemDesign item) =>
        item.CraftDesign is { MissileDesign: not null, CraftAttackType: not CraftAttackType.Kamikaze and not CraftAttackType.None };
    private static bool IsTracking(ItemDesign item) => Shot(item) is { IsTracking: true };

    private static string FormatWhole(ItemDesign item, double amount) => $"{(int)amount}";
    private static string Hundredths(ItemDesign item, double amount) => amount.ToString("0.00", null);
    /// <summary>
    /// Keeps one or two decimals: 2 seconds read "2.0" and 1.25 read "1.25".
    /// </summary>
    private static string Seconds(ItemDesign item, double frames) =>
        (frames / BattleMath.FramesPerSecond).ToString("0.0#", null) + "secondsSymbol".Translate();

    /// <summary>
    /// The words become a number, 1 for some and 0 for none, so that the test in Of also works for
    /// facts without a quantity.
    /// </summary>
    private static AmmoFact KindFact(string title, Func<ItemDesign, string> words) =>
        new(_ => title, item => words(item) == "" ? 0 : 1, (item, _) => words(item)) { HasBar = false };
    /// <summary>
    /// The words cut the fraction off, so 2.9 reads "2". Facts that need decimals replace Words.
    /// </summary>
    private static AmmoFact Craft(string title, Func<CraftDesign, double> value) =>
        new(_ => title, item => item.CraftDesign is { } craft ? value(craft) : 0, FormatWhole);
    private static AmmoFact Missile(string title, Func<MissileDesign, double> value) =>
        new(_ => title, item => Shot(item) is { } missile ? value(missile) : 0, Hundredths);
}
