using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Orvane.Data;

/// <summary>
/// Lists what players read in English because their language has no text for it: what the code translates where it stands, what
/// templates say, and all that English itself has a text for. Tools for developers stay English, the regional edition has texts of its own.
/// </summary>
internal static partial class Translations
{
    private static readonly string[] left = ["Gallery", "Regional", "Visuals", "Engine/Core", "Engine/Media"];

    /// <summary>The attributes of templates that players read.</summary>
    private static readonly string[] labels = ["title", "hint", "caption"];

    /// <summary>1 when something is missing.</summary>
    public static int List(string language)
    {
        HashSet<string> known = [.. KeysOf(language)];
        int missing = 0;
        foreach ((string file, string key) in Shown().Where(text => IsSentence(text.Key) && known.Add(text.Key)))
        {
            Console.WriteLine($"{file}: {key.ReplaceLineEndings("\\n")}");
            missing++;
        }
        return missing == 0 ? 0 : 1;
    }

    private static IEnumerable<(string File, string Key)> Shown() =>
    [
        .. KeysOf("en").Select(static key => ("assets/texts/en.xml", key)),
        .. Files("src/Game", "*.cs").SelectMany(static file => Translated().Matches(File.ReadAllText(file))
            .Select(call => (file, string.Concat(call.Groups["part"].Captures.Select(static part => Regex.Unescape(part.Value)))))),
        .. Files("assets/templates", "*.xml").SelectMany(static file => XDocument.Load(file).Descendants()
            .SelectMany(static element => element.Nodes().OfType<XText>().Select(static text => text.Value.Trim())
                .Concat(element.Attributes().Where(static attribute => labels.Contains(attribute.Name.LocalName) && char.IsUpper(attribute.Value[0])).Select(static label => label.Value)))
            .Select(text => (file, text))),
    ];

    private static IEnumerable<string> KeysOf(string language) => XDocument.Load($"assets/texts/{language}.xml").Root!.Elements().Select(static text => (string)text.Attribute("key")!);

    private static IEnumerable<string> Files(string folder, string pattern) =>
        Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories).Where(static file => !left.Any(file.Contains)).Order(StringComparer.Ordinal);

    /// <summary>Numbers, signs and marks are the same everywhere, and what is written in another script is the regional edition's.</summary>
    private static bool IsSentence(string key) => Letters().IsMatch(Marks().Replace(key, "")) && !Script().IsMatch(key);

    /// <summary>A text that is translated on the spot; long ones are written in several parts.</summary>
    [GeneratedRegex("""\("(?<part>(?:[^"\\\n]|\\.)*)"(?:\s*\+\s*"(?<part>(?:[^"\\\n]|\\.)*)")+\)\.Translate\(|(?<!\$)"(?<part>(?:[^"\\\n]|\\.)*)"\.Translate\(""")]
    private static partial Regex Translated();

    [GeneratedRegex(@"<[^>]*>|\{[^}]*\}")]
    private static partial Regex Marks();

    [GeneratedRegex("[A-Za-z]{2}")]
    private static partial Regex Letters();

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}")]
    private static partial Regex Script();
}
