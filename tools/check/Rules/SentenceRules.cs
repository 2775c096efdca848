using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Orvane.LocalServer;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Data.Rules;

/// <summary>
/// Whether sentences take what they tell of a rule from the rule, as <see cref="Sentence"/> says: in the tables, in what game and server
/// say, and in each language. A number that is typed stays as it is when the rule changes.
/// </summary>
public static partial class SentenceRules
{
    private const string SaidByPlace = "a place for the rule's value says it";

    private const string English = $"{Places.Texts}/en.xml";

    private const string Number = "two|three|four|five|six|seven|eight|nine|ten|twelve|twenty|thirty|forty|fifty|sixty|half an?|twice";

    private const string Counted = "seconds?|secs|minutes?|hours?|days?|weeks?|months?|ridudiv|minerals|gas|ore|XP|HP|percent|times|trophies|"
        + "members|battles?|attacks?|wins?|gifts|attempts|people|crews?|letters|levels?|turns|orders|stickers|charges";

    /// <summary>Stories, and what people say, are no rules of play.</summary>
    private static readonly string[] stories =
    [
        "MissionDesigns", "ChatLines", "Captains", "CharacterDesigns", "Ships", "ShipDesigns", "Fleets", "SeasonDesigns", "StarSystems",
        "StarSystemMarkerGenerators",
    ];

    /// <summary>Faults for developers, and drafts.</summary>
    private static readonly string[] unread = ["Gallery", "Unused", "BattleFaults"];

    public static void Check(GameData data, Report report)
    {
        CheckRows(data, report);
        CheckTexts(report);
    }

    public static void CheckRows(GameData data, Report report)
    {
        foreach (Row row in data.All.Where(static row => !stories.Contains(row.Table) && !row.HasComment))
            foreach (XAttribute text in row.Xml.Attributes().Where(static attribute => IsSentence(attribute.Name.LocalName)))
            {
                CheckName(data, row, text.Value, report);
                foreach (Match typed in Typed().Matches(text.Value))
                    report.Error(row, $"\"{typed.Value}\" is typed: {SourceOf(row, typed.Groups["number"].Value)}");
            }
    }

    /// <summary>"Parcel x{RewardString.amount}" names what comes.</summary>
    private static void CheckName(GameData data, Row row, string text, Report report)
    {
        if (Goods().Match(text) is not { Success: true } told
            || OvResourceGroup.ParseAll(row[told.Groups["from"].Value]) is not [var first, ..]
            || first.resourceType != CurrencyType.Item || data.Find("ItemDesigns", first.resourceId) is not { } item) return;
        if (item["ItemDesignName"] != told.Groups["name"].Value) report.Error(row, $"\"{text}\" is {item["ItemDesignName"]}");
    }

    /// <summary>The numbers in a text that a rule has to fill.</summary>
    public static IEnumerable<string> TypedIn(string text) =>
        Typed().Matches(Codes().Replace(text, "")).Select(static typed => typed.Value);

    private static void CheckTexts(Report report)
    {
        Dictionary<string, string> english =
            XDocument.Load(English).Root!.Elements("Text").ToDictionary(TextRules.KeyOf, static text => text.Value);
        foreach (string folder in (string[])["src/Game", "src/LocalServer", "src/Model"])
            CheckFiles(folder, "*.cs", Literals(), Regex.Unescape);
        CheckFiles("assets/templates", "*.xml", Written(), System.Net.WebUtility.HtmlDecode);
        foreach (string file in FilesOf(Places.Texts, "*.xml"))
            foreach (XElement text in XDocument.Load(file, LoadOptions.SetLineInfo).Root!.Elements("Text"))
                CheckText(file, text, english.GetValueOrDefault(TextRules.KeyOf(text), TextRules.KeyOf(text)), report);

        void CheckFiles(string folder, string files, Regex texts, Func<string, string> read)
        {
            foreach (string file in FilesOf(folder, files).Where(static file => !Array.Exists(unread, file.Contains)))
                foreach ((int number, string line) in File.ReadLines(file).Index().Where(static line => !Remark().IsMatch(line.Item)))
                    foreach (Match text in texts.Matches(line))
                    {
                        string written = text.Groups["text"].Value;
                        if (!english.ContainsKey(read(written))) FindTyped(file, number + 1, written, report);
                        if (text.Index == 0 || line[text.Index - 1] != '$') FindUnknown(file, number + 1, written, report);
                    }
        }
    }

    private static string SourceOf(Row row, string number)
    {
        if (!double.TryParse(number, NumberStyles.Number, CultureInfo.InvariantCulture, out double value)) return SaidByPlace;
        IEnumerable<string> sources =
            from attribute in row.Xml.Attributes()
            where !Phrasebooks.IsShown(attribute.Name.LocalName) && !attribute.Name.LocalName.EndsWith("Id", StringComparison.Ordinal)
            from reading in Sentence.Readings
            where Reads(reading.Value, attribute.Value) is { } read && ((read as double?) ?? (read as int?)) == value
            select $"{{{attribute.Name}{(reading.Key == "" ? "" : $".{reading.Key}")}}}";
        return string.Join(" or ", sources) is { Length: > 0 } places ? $"write {places}" : SaidByPlace;
    }

    private static object? Reads(Func<string, object> reading, string value)
    {
        try
        {
            return reading(value);
        }
        catch (Exception error) when (error is FormatException or OverflowException or IndexOutOfRangeException)
        {
            return null;
        }
    }

    private static void FindTyped(string file, int line, string text, Report report)
    {
        foreach (string typed in TypedIn(text)) report.Fault(file, line, $"\"{typed}\" is typed: {SaidByPlace}");
    }

    /// <summary>Where no row has it, the game takes a word in braces that is no rule for somebody's own and shows it.</summary>
    private static void FindUnknown(string file, int line, string text, Report report)
    {
        foreach (string name in Sentence.NamesIn(text).Where(static name => !Sentence.Rules.ContainsKey(name)))
            report.Fault(file, line, $"\"{text}\" asks for {name}, which nobody knows");
    }

    /// <summary>Each language says the same values as English.</summary>
    private static void CheckText(string file, XElement text, string english, Report report)
    {
        int line = ((IXmlLineInfo)text).LineNumber;
        if (file == English)
        {
            FindTyped(file, line, text.Value, report);
            FindUnknown(file, line, text.Value, report);
        }
        else if (!Sentence.NamesIn(english).ToHashSet().SetEquals(Sentence.NamesIn(text.Value)))
            report.Fault(file, line, $"\"{english}\" has other values here");
    }

    private static bool IsSentence(string attribute) =>
        Phrasebooks.IsShown(attribute) && !attribute.EndsWith("Name", StringComparison.Ordinal);

    private static IEnumerable<string> FilesOf(string folder, string files) =>
        Directory.EnumerateFiles(folder, files, SearchOption.AllDirectories).Where(static file => !file.Contains("/obj/"));

    [GeneratedRegex($@"((?<![\w{{.:,])(?<number>(?!0%|1 crew\b)\d+([.,]\d+)*)|\b(?<number>{Number})|^(?<number>[A-Z][a-z]+)(?<=^(?i:{Number})))"
        + $@"(\s?%|h\b|\s((more|free|other|whole|lost) )?({Counted})\b)|[Ll]evel (?<number>\d+)|Lv\.\s?(?<number>\d+)"
        + @"|\ba (?<number>quarter|third|fifth|tenth) (more|less|faster|of your)|\b(?<number>twice|half) as fast")]
    private static partial Regex Typed();

    /// <summary>Whole sentences in code, and labels that begin with a number.</summary>
    [GeneratedRegex("""
        "(?<text>(?=[^"]*([a-z]{2} [a-z]{2}|\d.*[a-z]))(?:[^"\\]|\\.)*)"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Literals();

    [GeneratedRegex("""(?<=[>"])(?<text>[^<>"=]*[A-Za-z][^<>"=]*)(?=[<"]|$)""")]
    private static partial Regex Written();

    [GeneratedRegex(@"^\s*(//|\[|<!--)")]
    private static partial Regex Remark();

    [GeneratedRegex(@"^(?<name>.+) x\{(?<from>\w+)\.amount\}$")]
    private static partial Regex Goods();

    [GeneratedRegex("<[^>]*>|&lt;.*?&gt;")]
    private static partial Regex Codes();
}
