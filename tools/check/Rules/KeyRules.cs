using System.Text.RegularExpressions;
using Orvane.Model.Designs.Pictures;

namespace Orvane.Data.Rules;

/// <summary>
/// Whether the tables have all pictures and animations that code and screens ask for by key. A missing one is no error in the
/// game, only a wrong picture. Keys that are put together from pieces are not looked at.
/// </summary>
public static partial class KeyRules
{
    public static void Check(GameData data, Report report)
    {
        CheckBorders(data, report);
        HashSet<string> sprites = [.. data.Rows("Sprites").Select(row => row["SpriteKey"])];
        foreach (string file in Directory.EnumerateFiles("src/Game", "*.cs", SearchOption.AllDirectories))
            foreach (Match call in Calls().Matches(File.ReadAllText(file)).Where(call => !call.Value.Contains("$\"")))
                foreach (Match key in Literals().Matches(call.Groups["arguments"].Value))
                    Find(call.Groups["method"].Value, key.Groups["key"].Value, file);
        foreach (string file in Directory.EnumerateFiles("assets/templates", "*.xml", SearchOption.AllDirectories))
            foreach (Match key in Attributes().Matches(File.ReadAllText(file)))
                Find(key.Groups["name"].Value, key.Groups["key"].Value, file);

        void Find(string asker, string key, string file)
        {
            bool isAnimation = asker.Contains("Animation", StringComparison.OrdinalIgnoreCase);
            if (key.Length > 0 && !(isAnimation ? data.AnimationKeys : sprites).Contains(key))
                report.Error(isAnimation ? "Animations" : "Sprites", 1, $"no '{key}', which {file} asks for");
        }
    }

    /// <summary>Frames keep their borders when they are stretched, so the picture must hold both.</summary>
    private static void CheckBorders(GameData data, Report report)
    {
        foreach (var row in data.Rows("Sprites"))
        {
            if (data.Media.SizeOf(row["Picture"]) is not var (width, height)) continue;
            SpriteDesign frame = new() { SpriteKey = row["SpriteKey"], Width = width, Height = height };
            if (frame.Borders is { } border && (border.Left + border.Right > width || border.Top + border.Bottom > height))
                report.Error(row,
                    $"Picture=\"{row["Picture"]}\": {width} x {height} pixels are too small for the borders of {frame.SpriteKey}");
        }
    }

    /// <summary>With everything between the parentheses, since the key may be chosen there.</summary>
    [GeneratedRegex("""\b(?<method>GetSpriteByKey|SetSpriteKey|WieldItem|GetAnimationByKey)\((?<arguments>(?>[^()"]+|"[^"]*"|(?<depth>\()|(?<-depth>\)))*)(?(depth)(?!))\)""")]
    private static partial Regex Calls();

    [GeneratedRegex("\"(?<key>[^\"]*)\"")]
    private static partial Regex Literals();

    [GeneratedRegex("""\b(?<name>\w*(?:[sS]priteKey|animationKey))="(?<key>[^"{]*)"(?=[\s/>])""")]
    private static partial Regex Attributes();
}
