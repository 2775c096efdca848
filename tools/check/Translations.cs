using System.Text.RegularExpressions;
using System.Xml.Linq;
using Orvane.LocalServer;

namespace Orvane.Data;

/// <summary>
/// Lists what players read in English because their language has no text for it: what the game translates where it stands, whole
/// sentences and headings that it translates elsewhere, what templates say, all that English itself has a text for, and what the server
/// says: its tables, letters and refusals.
/// </summary>
internal static partial class Translations
{
    /// <summary>What only developers read.</summary>
    private static readonly string[] left = ["Gallery", "CrewBuilder", "Engine/Core", "Model/Shared", "BattleFaults", "Placeholders"];

    /// <summary>The attributes of templates that players read.</summary>
    private static readonly string[] labels = ["title", "hint", "caption", "words", "none"];

    /// <summary>1 when something is missing.</summary>
    public static int List(string language) =>
        Missing([language], Shown()) + Missing([language, $"server/{language}"], Said()) == 0 ? 0 : 1;

    private static int Missing(string[] tables, IEnumerable<(string File, string Key)> texts)
    {
        HashSet<string> known = [.. tables.SelectMany(KeysOf)];
        int missing = 0;
        foreach ((string file, string key) in texts.Where(text => Letters().IsMatch(Marks().Replace(text.Key, "")) && known.Add(text.Key)))
        {
            Console.WriteLine($"{file}: {key.ReplaceLineEndings("\\n")}");
            missing++;
        }
        return missing;
    }

    private static IEnumerable<(string File, string Key)> Shown() =>
    [
        .. KeysOf("en").Select(static key => ($"{Places.Texts}/en.xml", key)),
        .. Files("src/Game", "*.cs").SelectMany(static file => Translated().Matches(File.ReadAllText(file))
            .Select(call => (file, string.Concat(call.Groups["part"].Captures.Select(static part => Regex.Unescape(part.Value)))))),
        .. Files("src/Game", "*.cs").Concat(Files("src/Model", "*.cs"))
        .SelectMany(static file =>
            Chosen().Matches(File.ReadAllText(file)).SelectMany(static choice => choice.Groups["text"].Captures)
                .Select(text => (file, text.Value))),
        .. Files("src/Game", "*.cs").SelectMany(static file => File.ReadLines(file).Where(static line => !Thrown().IsMatch(line))
            .SelectMany(static line => Whole().Matches(line)).Select(said => (file, Regex.Unescape(said.Groups["text"].Value)))),
        .. Files("src/Model", "*.cs").SelectMany(static file => File.ReadLines(file).Where(static line => !Thrown().IsMatch(line))
            .SelectMany(line => (file.EndsWith("Titles.cs", StringComparison.Ordinal) ? Title() : Sentence()).Matches(line))
            .Where(static said => !said.Groups["values"].Success).Select(said => (file, Regex.Unescape(said.Groups["text"].Value)))),
        .. Files("assets/templates", "*.xml").SelectMany(static file => XDocument.Load(file).Descendants()
            .SelectMany(static element => element.Nodes().OfType<XText>().Select(static text => text.Value.Trim())
                .Concat(element.Attributes()
                    .Where(static attribute => labels.Contains(attribute.Name.LocalName) && char.IsUpper(attribute.Value[0]))
                    .Select(static label => label.Value)))
            .Select(text => (file, text))),
    ];

    private static IEnumerable<(string File, string Key)> Said()
    {
        Schema schema = Schema.Load($"{Places.Own}/tables.txt");
        return
        [
            .. new GameData(schema, new([])).All.SelectMany(WithChildren)
            .SelectMany(static row => row.Element.Fields.Values.Where(static field => field.Kind is "text" or "pages")
                .SelectMany(field => field.Kind == "text" ? [row[field.Name]]
                    : Phrasebooks.PagesOf(row[field.Name]).Select(static page => page.Text))
                .Select(text => ($"{Places.Tables}/{row.Table}.xml", text))),
            .. Files("src/LocalServer", "*.cs")
            .SelectMany(static file =>
                File.ReadLines(file).Where(line => Speaking().IsMatch(line)).SelectMany(static line => Sentence().Matches(line))
                .Select(said => (file, said.Groups["values"].Success ? Numbered(said.Groups["text"].Value) : said.Groups["text"].Value))),
        ];
    }

    private static IEnumerable<Row> WithChildren(Row row) => row.Children.SelectMany(WithChildren).Prepend(row);

    /// <summary>"{0} has left." for "{captain.Name} has left."</summary>
    private static string Numbered(string text)
    {
        int number = 0;
        return Value().Replace(text, _ => $"{{{number++}}}");
    }

    private static IEnumerable<string> KeysOf(string table) =>
        XDocument.Load($"{Places.Texts}/{table}.xml").Root!.Elements().Select(static text => (string)text.Attribute("key")!);

    private static IEnumerable<string> Files(string folder, string pattern) =>
        Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories).Where(static file => !left.Any(file.Contains))
            .Order(StringComparer.Ordinal);

    private const string Part = """
        "(?<part>(?:[^"\\\n]|\\.)*)"
        """;

    /// <summary>A text that is translated on the spot; long ones are written in several parts.</summary>
    [GeneratedRegex($@"\({Part}(?:\s*\+\s*{Part})+\)\s*\.Translate\(|(?<!\$){Part}\s*\.Translate\(")]
    private static partial Regex Translated();

    private const string Heading = """
        "(?<text>[A-Z][a-z]+(?: [A-Za-z]+)*)"
        """;

    /// <summary>One of two texts that is translated on the spot. Of headings, also in a switch, wherever that is done.</summary>
    [GeneratedRegex($"""
        \? "(?<text>[^"\n]+)" : "(?<text>[^"\n]+)"\)\.Translate\(|\? {Heading}\s+: {Heading}|=>\s+\(?{Heading}[,\s]
        """)]
    private static partial Regex Chosen();

    /// <summary>What only developers read.</summary>
    [GeneratedRegex(@"///|Justification|Exception\(|DeadEnd\(|Misread\(|Warn\(|Fail\(|Faults?\b|\bLog|Advertising")]
    private static partial Regex Thrown();

    /// <summary>Headings of values.</summary>
    [GeneratedRegex(@"(?<values>\$)?""(?<text>[A-Z][^""\\]+)""")]
    private static partial Regex Title();

    /// <summary>A line of the server whose sentences players read.</summary>
    [GeneratedRegex(@"Refusal\(|Reply\.No\(|\.Say\(|Inbox\.|FormattableString|HandOver\(|const string")]
    private static partial Regex Speaking();

    [GeneratedRegex("""(?<values>\$)?"(?<text>[A-Z{][^"\\]*[.?!])"(?!\.)""")]
    private static partial Regex Sentence();

    /// <summary>A sentence that is no part of a longer text.</summary>
    [GeneratedRegex("""(?<!\$|\+ |\\)"(?<text>[A-Z](?:[^"\\]|\\.)*[.?!])"(?!\.|\s*\+)""")]
    private static partial Regex Whole();

    [GeneratedRegex(@"\{[^{}]*\}")]
    private static partial Regex Value();

    /// <summary>Numbers, signs and marks are the same everywhere.</summary>
    [GeneratedRegex(@"<[^>]*>|\{[^}]*\}")]
    private static partial Regex Marks();

    [GeneratedRegex(@"[A-Za-z]{2}|\p{IsCJKUnifiedIdeographs}")]
    private static partial Regex Letters();
}
