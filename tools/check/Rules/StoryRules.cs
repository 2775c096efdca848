using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Orvane.LocalServer;

namespace Orvane.Data.Rules;

/// <summary>Missions are told by people with faces, and every story leads on until it ends.</summary>
public static partial class StoryRules
{
    /// <summary>Stands for the player's name, and what the check reads in its place.</summary>
    public const string Username = "[username]", Player = "Captain";

    private const int LongestName = 24, LeastWeight = 100;

    private static readonly string[] texts = ["StoryDescription", "StartDescription", "EndDescription"];

    /// <summary>Those who speak but stand in no other table by this name, with their faces.</summary>
    private static readonly Dictionary<string, string> passersBy = new()
    {
        ["Barkeeper"] = "barkeeper",
        ["Captain in Gray"] = "captain-in-gray",
        ["Captain in Green"] = "captain-in-green",
        ["Choir Singer"] = "alto",
        ["Seru"] = "seru-who-was-there",
        ["Small Voice"] = "small-voice",
        ["Ticket Clerk"] = "ticket-clerk",
        ["Waiter"] = "waiter",
        ["Yard Warden"] = "yard-warden",
    };

    public static void Check(GameData data, Report report)
    {
        var faces = FacesIn(data);
        foreach (var mission in data.Rows("MissionDesigns"))
        {
            foreach (var row in mission.Children.Prepend(mission))
                foreach (string page in PagesOf(row))
                    if (PageFault(page, faces) is { } fault) report.Error(row, $"{fault}: \"{page}\"");
            CheckWays(mission, report);
        }
    }

    /// <summary>Each language tells it in the same way: of what has a second colon, only the end is shown.</summary>
    public static void CheckTexts(GameData data, string folder, Report report)
    {
        HashSet<string> told = [.. data.Rows("MissionDesigns").SelectMany(mission => mission.Children.Prepend(mission))
            .SelectMany(PagesOf).SelectMany(Phrasebooks.PagesOf).Select(page => page.Text)];
        foreach (string file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories))
            foreach (XElement text in XDocument.Load(file, LoadOptions.SetLineInfo).Root!.Elements())
                if (told.Contains(TextRules.KeyOf(text)) && !Page().IsMatch($"[{Player}]{text.Value.Replace(Username, Player)}"))
                    report.Fault(file, ((IXmlLineInfo)text).LineNumber,
                        $"isn't written like \"Somebody: What they say.\": \"{text.Value}\"");
    }

    private static IEnumerable<string> PagesOf(Row row) =>
        texts.SelectMany(name => row[name].Split('|', StringSplitOptions.RemoveEmptyEntries));

    private static Dictionary<string, string> FacesIn(GameData data)
    {
        var faces = passersBy.ToDictionary(person => person.Key, person => $"crew/portrait/{person.Value}");
        faces[Player] = "userprofile";
        foreach (var person in data.Rows("CharacterDesigns")) faces.TryAdd(person["CharacterDesignName"], person["ProfileSpriteId"]);
        foreach (var (table, design) in new[] { ("Ships", "CaptainDesignId"), ("Captains", "CharacterDesignId") })
            foreach (var captain in data.Rows(table))
                if (data.Find("CharacterDesigns", captain.Number(design)) is { } looks)
                    faces.TryAdd(captain["CaptainName"], looks["ProfileSpriteId"]);
        return faces;
    }

    private static string? PageFault(string page, Dictionary<string, string> faces)
    {
        if (Page().Match(page.Replace(Username, Player)) is not { Success: true } told)
            return "isn't written like \"[portrait]Somebody: What they say.\"";
        string speaker = told.Groups["speaker"].Value;
        if (told.Groups["words"].Value.IndexOfAny(['[', ']', '{', '}', '<', '>']) >= 0) return $"the only placeholder is {Username}";
        if (speaker.Length > LongestName) return $"a name of more than {LongestName} letters";
        if (!faces.TryGetValue(speaker, out string? face)) return $"nobody is called {speaker}";
        // Who wears something for the day has a second picture: "basil-crown-hat".
        string shown = told.Groups["face"].Value;
        return shown == face || shown.StartsWith(face + "-", StringComparison.Ordinal) ? null : $"{speaker} looks like {face}";
    }

    /// <summary>What follows a step is chosen when the first of it has a title, and drawn when it has none.</summary>
    private static void CheckWays(Row mission, Report report)
    {
        var ways = mission.Children.ToLookup(step => step.Number("ParentMissionEventId"));
        if (ways[0].Any() && ways[0].All(step => step["RequirementString"].Length > 0))
            report.Error(mission, "no beginning that is open to everybody");
        if (mission["MissionDesignType"] != "Exploration" && ways.All(way => way.Count(IsChoice) < 2))
            report.Error(mission, "the player has nothing to choose");
        foreach (var way in ways.Where(way => way.Key != 0))
        {
            var choices = way.Where(IsChoice).ToList();
            if (choices.Count > 0 && choices.Count < way.Count())
                report.Error(choices[0], "some of these steps have a title and some don't");
            if (choices.Count > 0 && choices.All(step => step["CostString"].Length + step["RequirementString"].Length > 0))
                report.Error(choices[0], "a choice without a free way out");
            foreach (var drawn in way.Where(step => !IsChoice(step) && step.Number("PercentWeight") < LeastWeight))
                report.Error(drawn, $"PercentWeight: below {LeastWeight} the draw favors the first way, without one it takes none");
            if (mission.Children.Find(step => step.Id == way.Key) is { } before && before["MissionEventType"] is "Battle" or "Adventure")
                report.Error(before, "a fight ends the story, so nothing can follow it");
        }
    }

    private static bool IsChoice(Row step) => step["Title"].Length > 0;

    [GeneratedRegex(@"^\[(?<face>[^\]]+)\](?<speaker>[^:\[\]]+): (?<words>[^:]+)$")]
    private static partial Regex Page();
}
