/*
 * Turns a condition's text into plain numbers and operators that the expression parser can work
 * out. PreProcessBattleReportExpression puts the text in lower case, lets ReplaceCount resolve the
 * count(...) terms and then ReplaceKeywords the single words, both reading the same
 * BattleStatistics; it returns text and leaves the evaluation to its caller. UnknownWords sends a
 * text down the same path with an empty report, to find the words that nothing replaced.
 * ReplaceFunction stands apart: it needs no battle and evaluates the bracketed formulas of rewards
 * itself. The two static tables decide which words are known.
 */
using System.Collections.Frozen;
using System.Globalization;
using System.Text.RegularExpressions;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Expressions;
using Orvane.Model.Shared.BattleReports;
using static Orvane.Model.Shared.BattleReports.BattleStatistics;

namespace Orvane.Model.Shared.Helper;

/// <summary>
/// The conditions of tasks on a battle, such as "battleoutcome==1 and friendlyhulldamage==0": words stand for what the battle's
/// report counted, the enemy's unless "friendly" stands before them. Also the formulas in the rewards of sales.
/// </summary>
public static partial class BattleConditions
{
    /// <summary>
    /// Stands for the attacking ship, both before keywords and inside count terms.
    /// </summary>
    public const string FriendlyPrefix = "friendly";
    public const string EnemyPrefix = "enemy";

    /// <summary>The keywords in the order in which they are replaced.</summary>
    private static readonly (string Keyword, Func<BattleStatistics, ReportContext, long> Query)[] keywords =
    [
        ("cloakcount", (report, ship) => report.CloakCount(ship)),
        ("repairedroomhp", (report, ship) => report.RepairedRoomHp(ship)),
        ("teleportedcrew", (report, ship) => report.TeleportedCrew(ship, isAndroid: false)),
        ("teleportedandroids", (report, ship) => report.TeleportedCrew(ship, isAndroid: true)),
        ("crewdeaths", (report, ship) => report.CrewDeaths(ship, isAndroid: false)),
        ("androiddeaths", (report, ship) => report.CrewDeaths(ship, isAndroid: true)),
        ("healedcrewhp", (report, ship) => report.HealedCrewHp(ship, isAndroid: false)),
        ("healedandroidhp", (report, ship) => report.HealedCrewHp(ship, isAndroid: true)),
        ("crewdamage", (report, ship) => report.CrewDamage(ship, isAndroid: false)),
        ("androiddamage", (report, ship) => report.CrewDamage(ship, isAndroid: true)),
        ("modulesdamage", (report, ship) => report.ModulesDamage(ship)),
        ("modulesdestroyed", (report, ship) => report.ModulesDestroyed(ship)),
        ("craftsdestroyed", (report, ship) => report.CraftsDestroyed(ship)),
        ("shielddamage", (report, ship) => report.ShieldDamage(ship)),
        ("hulldamage", (report, ship) => report.HullDamage(ship)),
        ("systemdamage", (report, ship) => report.SystemDamage(ship)),
        ("craftdamage", (report, ship) => report.CraftDamage(ship)),
        ("empduration", (report, ship) => report.EMPDuration(ship)),
        ("battleoutcome", (report, ship) => report.BattleOutcome(ship)),
        ("shiphpabsolute", (report, ship) => report.ShipHPAbsolute(ship)),
        ("shiphppercentage", (report, ship) => report.ShipHPPercentage(ship)),
        ("missilesused", (report, ship) => report.MissilesUsed(ship)),
        ("craftsused", (report, ship) => report.CraftsUsed(ship)),
        ("androidsused", (report, ship) => report.AndroidsUsed(ship)),
        ("craftattacks", (report, ship) => report.CraftAttacks(ship)),
        ("startingcrews", (report, ship) => report.StartingCrews(ship)),
        ("missiledodges", (report, ship) => report.MissileDodges(ship)),
        ("battletime", (report, ship) => report.BattleTime(ship)),
        ("manualcommandcount", (report, ship) => report.ManualCommandCount(ship)),
        ("missilesdeployed", (report, ship) => report.MissilesDeployed(ship)),
        ("craftsdeployed", (report, ship) => report.CraftsDeployed(ship)),
        ("androidsdeployed", (report, ship) => report.AndroidsDeployed(ship)),
    ];

    /// <summary>
    /// What may stand in count(...), without its prefix. The keys must be in lower case, because
    /// the text is lowered before the lookup and the lookup heeds case. The two item counters
    /// ignore the ship, so "enemywinitems" counts the same as "winitems".
    /// </summary>
    private static readonly FrozenDictionary<string, Func<BattleStatistics, string?, ReportContext, long>> counters
        = new Dictionary<string, Func<BattleStatistics, string?, ReportContext, long>>
        {
            ["roomsoftype"] = (report, id, ship) => report.RoomsOfType(id, ship),
            ["destroyedroomsoftype"] = (report, id, ship) => report.DestroyedRoomsOfType(id, ship),
            ["roomsofcategory"] = (report, id, ship) => report.RoomsOfCategory(id, ship),
            ["destroyedroomsofcategory"] = (report, id, ship) => report.DestroyedRoomsOfCategory(id, ship),
            ["roomactivationsoftype"] = (report, id, ship) => report.RoomActivationsOfType(id, ship),
            ["activecrewcollection"] = (report, id, ship) => report.ActiveCrewCollection(id, ship),
            ["crewactivationsoftype"] = (report, id, ship) => report.CrewActivationsOfAbilityType(id, ship, isAndroid: false),
            ["androidactivationsoftype"] = (report, id, ship) => report.CrewActivationsOfAbilityType(id, ship, isAndroid: true),
            ["winitems"] = (report, id, _) => report.GetItemsWonOfItemDesign(id),
            ["loseitems"] = (report, id, _) => report.GetItemsLostOfItemDesign(id),
        }.ToFrozenDictionary();

    /// <summary>The condition with numbers in place of its words.</summary>
    public static string PreProcessBattleReportExpression(string expressionString, BattleStatistics battleReport) =>
        ReplaceKeywords(ReplaceCount(expressionString.ToLowerInvariant(), battleReport), battleReport);

    /// <summary>Replaces terms such as "count(enemyroomsoftype:3)". One that counts nothing known is 0.</summary>
    public static string ReplaceCount(string expressionString, BattleStatistics battleReport) =>
        CountTerm().Replace(expressionString, term =>
        {
            (string name, ReportContext context) = CountedBy(term);
            // Null when the term has no colon, as in "count(winitems)", but an empty text for
            // "count(winitems:)".
            string? id = term.Groups["id"] is { Success: true } group ? group.Value : null;
            // The whole term gives way to the number: if three enemy rooms of type 7 were counted,
            // "count(enemyroomsoftype:7)>2" becomes "3>2".
            return Written(counters.TryGetValue(name, out Func<BattleStatistics, string?, ReportContext, long>? query)
                ? query(battleReport, id, context) : 0);
        });

    /// <summary>
    /// Expects text in lower case, since the search heeds case. Words are found as parts of the
    /// text, not as whole words, so a new keyword that contains another has to stand before it in
    /// the table.
    /// </summary>
    public static string ReplaceKeywords(string expressionString, BattleStatistics battleReport)
    {
        // The prefixed forms must go first. If the bare "hulldamage" were replaced before them,
        // "friendlyhulldamage==0" with a damage of 12 would turn into "friendly12==0", which no
        // later pass could repair.
        foreach (ReportContext context in new[] { ReportContext.AttackingShip, ReportContext.DefendingShip, ReportContext.None })
            foreach ((string keyword, Func<BattleStatistics, ReportContext, long> query) in keywords)
                expressionString = SmartReplace(expressionString, PrefixForContext(context) + keyword, () => query(battleReport, context));
        return expressionString;
    }

    /// <summary>Asks for the value only when it is needed.</summary>
    public static string SmartReplace(string theString, string oldValue, Func<long> function) =>
        theString.Contains(oldValue) ? theString.Replace(oldValue, Written(function())) : theString;

    /// <summary>
    /// The counterpart of CountedBy, which takes the same prefixes off again; a change to one needs
    /// the same change in the other. Without a prefix the context is None.
    /// </summary>
    public static string PrefixForContext(ReportContext context) => context switch
    {
        ReportContext.AttackingShip => FriendlyPrefix,
        ReportContext.DefendingShip => EnemyPrefix,
        _ => "",
    };

    /// <summary>The words of a condition that stand for nothing and so count as 0. Fails for a text that can't be read.</summary>
    public static IEnumerable<string> UnknownWords(string expressionString)
    {
        // Lowered here as well, because the count terms are matched directly below, ahead of the
        // preprocessing that lowers its own copy.
        string text = expressionString.ToLowerInvariant();
        // Unknown counts need a search of their own: the preprocessing turns them into 0, so the
        // parser never sees them. They are listed without their prefix, "count(enemyfoo:1)" as
        // "foo", and once for each time they occur.
        IEnumerable<string> counts = CountTerm().Matches(text).Select(term => CountedBy(term).Name)
            .Where(name => !counters.ContainsKey(name));
        // An empty report is enough, as only the names matter and not the values. For
        // "count(foo:1)+bar" the parser gets "0+bar", so "foo" comes from the counts and "bar"
        // from the parser. Parsing happens during the call, so a text that can't be read fails
        // here and not when the result is enumerated.
        return counts.Concat(new Parser().ParseNumber(PreProcessBattleReportExpression(text, new BattleReport())).Context.UnknownNames);
    }

    /// <summary>
    /// Works out the formulas in a reward such as "item:5x[USD*100]".
    /// Each gives 1 at least; a text without the keyword stays as it is.
    /// </summary>
    public static string ReplaceFunction(string expressionString, string keyWord, int number)
    {
        // Without the keyword nothing is evaluated, so brackets that serve another purpose
        // survive. Once it occurs anywhere, each bracketed part of the text is worked out as a
        // formula.
        if (!expressionString.Contains(keyWord, StringComparison.OrdinalIgnoreCase)) return expressionString;
        // The match includes the brackets, so they vanish with the formula: "item:5x[USD*100]"
        // with the number 5 becomes "item:5x500".
        return Formula().Replace(expressionString, formula =>
        {
            string text = formula.Groups["text"].Value.Replace(keyWord, Written(number));
            // The lower bound keeps a reward from shrinking to nothing: with the number 0, "0*100"
            // gives 0 and is written as 1.
            return Written(Math.Max(1, BattleMath.ToInt(new Parser(arithmeticOnly: true).ParseNumber(text).GetNumber())));
        });
    }

    /// <summary>
    /// Splits a counter's name into the key for the table and the ship it is asked about:
    /// "enemyroomsoftype" gives "roomsoftype" and DefendingShip, and "winitems" stays whole with
    /// None.
    /// </summary>
    private static (string Name, ReportContext Ship) CountedBy(Match term)
    {
        string name = term.Groups["name"].Value;
        if (name.StartsWith(FriendlyPrefix, StringComparison.Ordinal)) return (name[FriendlyPrefix.Length..], ReportContext.AttackingShip);
        if (name.StartsWith(EnemyPrefix, StringComparison.Ordinal)) return (name[EnemyPrefix.Length..], ReportContext.DefendingShip);
        return (name, ReportContext.None);
    }

    /// <summary>
    /// The invariant culture keeps the digits and sign in a form that the parser reads alike on
    /// each machine.
    /// </summary>
    private static string Written(long value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The name must follow the bracket directly. The id ends at the next colon or bracket, and
    /// whatever follows up to the closing bracket is swallowed: "count(roomsoftype:3:4)" has the id
    /// "3". Only lower-case "count" matches.
    /// </summary>
    [GeneratedRegex(@"count\((?<name>\w+)(:(?<id>[^:)]*))?[^)]*\)")]
    private static partial Regex CountTerm();

    /// <summary>
    /// Matches as little as possible, so "[1+1] and [2+2]" holds two formulas and not one long one.
    /// </summary>
    [GeneratedRegex(@"\[(?<text>.*?)\]")]
    private static partial Regex Formula();
}
