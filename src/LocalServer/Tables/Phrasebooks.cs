using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Orvane.Model.Rules;

namespace Orvane.LocalServer;

/// <summary>
/// What the tables and the server say, in other languages than English: a file for each, whose keys are the English texts. What isn't
/// there may stand in the game's own file beside the folder. Rules go by the English tables alone, so nothing that happens depends on
/// who reads of it.
/// </summary>
internal sealed partial class Phrasebooks(string folder)
{
    /// <summary>A language that nobody has written for.</summary>
    public const string English = "en";

    /// <summary>The endings of the names of attributes that players read. All others are for programs.</summary>
    private static readonly string[] shown = ["Name", "Title", "Description", "Text", "Line", "Sentence", "Answer", "News"];

    private readonly Dictionary<string, Lazy<Dictionary<string, string>>> books = Directory.Exists(folder)
        ? Directory.EnumerateFiles(folder, "*.xml").Order(StringComparer.Ordinal)
            .ToDictionary(static path => Path.GetFileNameWithoutExtension(path),
                path => new Lazy<Dictionary<string, string>>(() => Read(FilesOf(folder, Path.GetFileName(path)))))
        : [];

    /// <summary>What the sentences of the tables were made of, by how they read in English with their row's values.</summary>
    private readonly ConcurrentDictionary<string, (string Text, Dictionary<string, string>? Row)> filled = new();

    /// <summary>Changes with any of them.</summary>
    public byte[] Digest => field ??= [.. books.Keys.SelectMany(language => FilesOf(folder, $"{language}.xml"))
        .SelectMany(static file => SHA256.HashData(File.ReadAllBytes(file)))];

    /// <summary>The language in which the answer to that wish is given.</summary>
    public string Spoken(string language) => books.ContainsKey(language) ? language : English;

    /// <summary>The text itself where it has no other. Of a story, each page has one.</summary>
    public string Say(string text, string language)
    {
        (string source, Dictionary<string, string>? row) = filled.GetValueOrDefault(text, (text, null));
        return Sentence.Fill(Find(source, language), FormatOf(language), row);
    }

    /// <summary>A sentence with values, each as that language writes it: "{0}" is the first, which may be a text of the tables.</summary>
    public string Say(string text, string language, object?[] values)
    {
        string said = Say(text, language);
        return values.Length == 0 ? said
            : string.Format(FormatOf(language), said,
                [.. values.Select(value => value is string name ? Name(name, language) : value)]);
    }

    /// <summary>A value of a sentence. Unless it is a row's, its braces are letters: a player may have written them.</summary>
    private string Name(string value, string language) => filled.ContainsKey(value) ? Say(value, language) : Find(value, language);

    /// <summary>
    /// A story's pages, each with the picture in front of it: "[crew/portrait/x]Somebody: Hello.|..." Any other text is one page.
    /// </summary>
    public static IEnumerable<(string Picture, string Text)> PagesOf(string text) => BetweenPages().Split(text).Select(static page =>
    {
        int begin = page.StartsWith('[') ? page.IndexOf(']') + 1 : 0;
        return (page[..begin], page[begin..]);
    });

    /// <summary>Within braces, a bar stands between the words for one and for several.</summary>
    [GeneratedRegex(@"\|(?![^{}]*\})")]
    private static partial Regex BetweenPages();

    /// <summary>The rows as players of that language read them, each sentence with the values of its row.</summary>
    public void Translate(XElement rows, string language)
    {
        bool isEnglish = Spoken(language) == English;
        foreach (XElement row in rows.Descendants())
            foreach (XAttribute text in row.Attributes().Where(static attribute => IsShown(attribute.Name.LocalName)))
            {
                string english = Fill(text.Value, row);
                text.Value = isEnglish ? english : Say(english, language);
            }
    }

    public static bool IsShown(string attribute) => Array.Exists(shown, ending => attribute.EndsWith(ending, StringComparison.Ordinal));

    private string Fill(string text, XElement row)
    {
        if (!Sentence.NamesIn(text).Any()) return text;
        Dictionary<string, string> values = Sentence.ValuesFor(text, row);
        string english = Sentence.Fill(text, LanguageFormat.English, values);
        filled[english] = (text, values);
        return english;
    }

    private string Find(string text, string language) =>
        !books.TryGetValue(language, out Lazy<Dictionary<string, string>>? book) ? text
        : book.Value.GetValueOrDefault(text)
            ?? string.Join('|', PagesOf(text).Select(page => page.Picture + book.Value.GetValueOrDefault(page.Text, page.Text)));

    private LanguageFormat FormatOf(string language) => new(word => Find(word, language));

    /// <summary>The files with a language's words, of which the last one counts where both have a text.</summary>
    private static IEnumerable<string> FilesOf(string folder, string name) =>
        new[] { Path.Combine(folder, "..", name), Path.Combine(folder, name) }.Where(File.Exists);

    private static Dictionary<string, string> Read(IEnumerable<string> paths)
    {
        Dictionary<string, string> read = [];
        foreach (XElement text in paths.SelectMany(static path => XElement.Load(path).Elements("Text")))
            read[(string)text.Attribute("key")!] = text.Value;
        return read;
    }
}
