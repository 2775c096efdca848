using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Orvane.Data.Rules;

/// <summary>
/// The table of texts: no key stands there twice, and whatever is written in another script has an English text, since English is
/// what players read where their language says nothing.
/// </summary>
public static partial class TextRules
{
    private const string English = "assets/texts/en.xml";

    public static void Check(Report report)
    {
        HashSet<string> keys = [];
        foreach (var text in XDocument.Load(English, LoadOptions.SetLineInfo).Root!.Elements())
        {
            string key = (string)text.Attribute("key")!;
            if (!keys.Add(key)) report.Fault(English, ((System.Xml.IXmlLineInfo)text).LineNumber, $"\"{key}\" is there twice");
        }
        foreach (string file in Directory.EnumerateFiles("src/Game", "*.cs", SearchOption.AllDirectories))
            foreach (Match shown in Shown().Matches(File.ReadAllText(file)).Where(shown => !keys.Contains(Regex.Unescape(shown.Groups["key"].Value))))
                report.Fault(English, 1, $"no \"{shown.Groups["key"].Value}\", which {file} shows");
        foreach (string file in Directory.EnumerateFiles("assets/templates", "*.xml", SearchOption.AllDirectories))
            foreach (Match shown in Written().Matches(File.ReadAllText(file)).Where(shown => !keys.Contains(shown.Groups["key"].Value)))
                report.Fault(English, 1, $"no \"{shown.Groups["key"].Value}\", which {file} shows");
    }

    [GeneratedRegex("""(?<=")(?<key>[^"\n]*\p{IsCJKUnifiedIdeographs}[^"\n]*)"(?=\.Translate\()""")]
    private static partial Regex Shown();

    [GeneratedRegex("""(?<==")(?<key>[^"]*\p{IsCJKUnifiedIdeographs}[^"]*)(?=")""")]
    private static partial Regex Written();
}
