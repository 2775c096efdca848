using System.Collections.Frozen;
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Offers;

namespace Orvane.Model.Rules;

/// <summary>
/// What a sentence tells of a rule, it takes from there, so that it can't differ from it. In a table, "Makes {MaxPowerGenerated} power"
/// names an attribute of its own row; behind a point stands how the value is read: "every {ReloadTime.seconds} seconds". In all other
/// texts, and where the row has no such attribute, it names one of <see cref="Rules"/>: "crew of level {HighestLevel}".
/// </summary>
public static partial class Sentence
{
    /// <summary>How the values of rows are read, by what stands behind the point.</summary>
    public static FrozenDictionary<string, Func<string, object>> Readings { get; } = new Dictionary<string, Func<string, object>>
    {
        [""] = static value => Number(value),
        ["seconds"] = static frames => Number(frames) / BattleMath.FramesPerSecond,
        ["time"] = static seconds => TimeSpan.FromSeconds(Number(seconds)),
        ["hourly"] = static rate => (int)Math.Round(Number(rate) * 60 * 60),
        ["hundredths"] = static value => Number(value) / 100,
        ["amount"] = static goods => OvResourceGroup.ParseAll(goods)[0].quantity,
        ["count"] = static list => list.Split('|').Length,
        ["last"] = static condition => Number(LastNumber().Match(condition).Value),
    }.ToFrozenDictionary();

    /// <summary>What the rules in code and the server's settings say.</summary>
    public static FrozenDictionary<string, Func<object>> Rules { get; } = new Dictionary<string, Func<object>>
    {
        ["HighestLevel"] = static () => CrewLevels.Highest,
        ["ScanPrice"] = static () => Scanning.Price,
        ["StarbaseMembers"] = static () => FleetSizes.ForStarbase,
        ["WelcomeHours"] = static () => Purchases.WelcomeHours,
        ["WelcomePercent"] = static () => Purchases.WelcomePercent,
        ["LoanHours"] = static () => (int)CrewLeave.LoanTime.TotalHours,
        ["FreeTime"] = static () => TimeSpan.FromSeconds(RidudivPrices.FreeSeconds),
        ["HolderTime"] = static () => LeagueRules.HolderTime,
        ["MonthCardDays"] = static () => OfferDays.MonthCard,
        ["WeekCardDays"] = static () => OfferDays.WeekCard,
        ["MemberPercent"] = static () => BattleSpoils.MemberPercent,
        ["PaidWins"] = static () => BattleSpoils.PaidWins,
        ["CostlyDefeats"] = static () => BattleSpoils.CostlyDefeats,
        ["MemberTax"] = static () => MarketRules.LeastTax,
        ["TaxCut"] = static () => MarketRules.UsualTax - MarketRules.LeastTax,
        ["MarketTax"] = static () => MarketRules.UsualTax,
        ["TradeTrophies"] = static () => Lookups.Current.Setting?.MinTrophiesForRidudivTrading ?? 0,
        ["Turns"] = static () => GroundRules.EffectTurns,
        ["TurnSeconds"] = static () => GroundRules.FramesPerTurn / BattleMath.FramesPerSecond,
        ["TaskRewardTime"] = static () => TimeSpan.FromDays(Lookups.Current.Setting?.GracePeriod ?? 0),
        ["FullGauge"] = static () => TimeSpan.FromSeconds(Lookups.Current.Setting?.BoostGaugeMobile ?? 0),
    }.ToFrozenDictionary();

    /// <summary>The row's attributes that the text names.</summary>
    public static Dictionary<string, string> ValuesFor(string text, XElement row) =>
        NamesIn(text).Distinct().Select(name => row.Attribute(name)).OfType<XAttribute>()
            .ToDictionary(static attribute => attribute.Name.LocalName, static attribute => attribute.Value);

    /// <summary>The attributes and rules that the text names.</summary>
    public static IEnumerable<string> NamesIn(string text) =>
        text.Contains('{') ? Places().Matches(text).Select(static place => place.Groups["name"].Value) : [];

    /// <summary>
    /// A word in braces that is no rule is a fault in a row. Elsewhere somebody may have written it, so it stays as it is.
    /// </summary>
    /// <param name="row">The <see cref="ValuesFor"/> the text, if it belongs to a row.</param>
    public static string Fill(string text, IFormatProvider language, IReadOnlyDictionary<string, string>? row = null) =>
        !text.Contains('{') ? text : Places().Replace(text, place =>
        {
            string name = place.Groups["name"].Value;
            object? value = row != null && row.TryGetValue(name, out string? written) ? Readings[place.Groups["reading"].Value](written)
                : Rules.TryGetValue(name, out Func<object>? rule) ? rule()
                : row == null ? null : throw new FormatException($"\"{text}\" asks for {name}, which nobody knows.");
            if (value == null) return place.Value;
            // Whole numbers have signs between their thousands.
            if (value is double number) value = number % 1 == 0 ? (int)number : (object)Math.Round(number, 1);
            return string.Format(language, $"{{0{place.Groups["format"].Value}}}", value);
        });

    private static double Number(string value) => double.Parse(value, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"\d+$")]
    private static partial Regex LastNumber();

    [GeneratedRegex(@"\{(?<name>[A-Z]\w*)(\.(?<reading>[a-z]+))?(?<format>:[^}]*)?\}")]
    private static partial Regex Places();
}
