using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Orvane.Data.Rules;

/// <summary>
/// The tables of texts: no key stands in one twice, and whatever is written in another script has an English text, since English is
/// what players read where their language says nothing.
/// </summary>
public static partial class TextRules
{
    private const string Tables = Places.Texts, English = $"{Tables}/en.xml";

    public static void Check(Report report)
    {
        foreach (string table in Directory.EnumerateFiles(Tables, "*.xml", SearchOption.AllDirectories)) FindDoubles(table, report);
        HashSet<string> keys = [.. XDocument.Load(English).Root!.Elements().Select(KeyOf)];
        Find("src/Game", "*.cs", Shown(), Regex.Unescape);
        Find("assets/templates", "*.xml", Written(), static key => key);

        void Find(string folder, string files, Regex text, Func<string, string> read)
        {
            foreach (string file in Directory.EnumerateFiles(folder, files, SearchOption.AllDirectories))
                foreach (Match shown in text.Matches(File.ReadAllText(file)))
                    if (!keys.Contains(read(shown.Groups["key"].Value)))
                        report.Fault(English, 1, $"no \"{shown.Groups["key"].Value}\", which {file} shows");
        }
    }

    private static void FindDoubles(string table, Report report)
    {
        HashSet<string> keys = [];
        foreach (XElement text in XDocument.Load(table, LoadOptions.SetLineInfo).Root!.Elements().Where(text => !keys.Add(KeyOf(text))))
            report.Fault(table, ((IXmlLineInfo)text).LineNumber, $"\"{KeyOf(text)}\" is there twice");
    }

    internal static string KeyOf(XElement text) => (string)text.Attribute("key")!;

    [GeneratedRegex("""(?<=")(?<key>[^"\n]*\p{IsCJKUnifiedIdeographs}[^"\n]*)"(?=\.Translate\()""")]
    private static partial Regex Shown();

    [GeneratedRegex("""(?<==")(?<key>[^"]*\p{IsCJKUnifiedIdeographs}[^"]*)(?=")""")]
    private static partial Regex Written();
}
