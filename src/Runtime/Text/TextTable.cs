/*
 * Answers text lookups from one merged dictionary: English is read first and the current language
 * is written over it, key by key. The constructor and SwitchTo only set up a lazy load, so the
 * first Find after either one triggers the reading. AllIn hands that work to content.Once under
 * this type and the language, and Read turns one file into a dictionary.
 */
using System.Xml;
using System.Xml.Linq;

namespace Orvane.Runtime;

/// <summary>
/// The texts that come with the game, a file for each language: texts/en.xml. What a language lacks is read in English.
/// </summary>
public sealed class TextTable
{
    private const string Standard = "en";

    private readonly IFiles content;
    private readonly Log log;
    private Lazy<Dictionary<string, string>> texts;

    internal TextTable(IFiles content, Log log)
    {
        this.content = content;
        this.log = log;
        texts = new(() => AllIn(Standard));
    }

    public string Language { get; private set; } = Standard;

    /// <summary>Null for a key that has no text.</summary>
    public string? Find(string key) => texts.Value.GetValueOrDefault(key);

    public bool Has(string language) => content.Exists(PathOf(language));

    public void SwitchTo(string language)
    {
        Language = language;
        texts = new(() => AllIn(language));
    }

    private Dictionary<string, string> AllIn(string language) => content.Once((typeof(TextTable), language), () =>
    {
        Dictionary<string, string> all = Read(Standard);
        // Without the Has check, a language that has no file would log a read error; as it is,
        // English stands alone.
        if (language != Standard && Has(language))
            foreach ((string key, string text) in Read(language)) all[key] = text;
        return all;
    });

    private Dictionary<string, string> Read(string language)
    {
        Dictionary<string, string> read = [];
        try
        {
            // Reading and parsing finish before the first entry is added, so a failure leaves this
            // dictionary empty. Of two equal keys the first wins, and a missing key counts as "".
            foreach (XElement text in XElement.Parse(content.ReadText(PathOf(language))).Elements("Text"))
                if (!read.TryAdd(text.Attribute("key")?.Value ?? "", text.Value))
                    log.Error($"{PathOf(language)}: {text.Attribute("key")} stands there twice.");
        }
        catch (Exception fault) when (fault is IOException or XmlException)
        {
            log.Error($"{PathOf(language)}: {fault.Message}");
        }
        return read;
    }

    private static string PathOf(string language) => $"texts/{language}.xml";
}
