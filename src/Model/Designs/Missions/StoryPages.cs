namespace Orvane.Model.Designs.Missions;

/// <summary>A story's pages travel as one text with bars between them; two bars in a row hold an empty page.</summary>
public static class StoryPages
{
    public static List<string> Split(string text) => text.Length == 0 ? [] : [.. text.Split('|')];

    public static string Join(IEnumerable<string> pages) => string.Join('|', pages);
}
