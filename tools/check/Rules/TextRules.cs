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
    private const string Tables = "assets/texts", English = $"{Tables}/en.xml";

    public static void Check(Report report)
    {
        foreach (string table in Directory.EnumerateFiles(Tables, "*.xml", SearchOption.AllDirectories)) FindDoubles(table, report);
        HashSet<string> keys = [.. XDocument.Load(English).Root!.Elements().Select(KeyOf)];
        foreach (string file in Directory.EnumerateFiles("src/Game", "*.cs", SearchOption.AllDirectories))
            foreach (Match shown
                in Shown().Matches(File.ReadAllText(file)).Where(shown => !keys.Contains(Regex.Unescape(shown.Groups["key"].Value))))
                report.Fault(English, 1, $"no \"{shown.Groups["key"].Value}\", which {file} shows");
        foreach (string file in Directory.EnumerateFiles("assets/templates", "*.xml", SearchOption.AllDirectories))
            foreach (Match shown in Written().Matches(File.ReadAllText(file)).Where(shown => !keys.Contains(shown.Groups["key"].Value)))
                report.Fault(English, 1, $"no \"{shown.Groups["key"].Value}\", which {file} shows");
    }

    private static void FindDoubles(string table, Report report)
    {
        HashSet<string> keys = [];
        foreach (XElement text in XDocument.Load(table, LoadOptions.SetLineInfo).Root!.Elements().Where(text => !keys.Add(KeyOf(text))))
            report.Fault(table, ((IXmlLineInfo)text).LineNumber, $"\"{KeyOf(text)}\" is there twice");
    }

    private static string KeyOf(XElement text) => (string)text.Attribute("key")!;

    [GeneratedRegex("""(?<=")(?<key>[^"\n]*\p{IsCJKUnifiedIdeographs}[^"\n]*)"(?=\.Translate\()""")]
    private static partial Regex Shown();

    [GeneratedRegex("""(?<==")(?<key>[^"]*\p{IsCJKUnifiedIdeographs}[^"]*)(?=")""")]
    private static partial Regex Written();
}
