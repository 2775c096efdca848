namespace Orvane.Game.Adventure;

/// <summary>Story texts name the player and, in square brackets, who speaks.</summary>
public sealed partial class MissionManager
{
    private const string EndOfName = ": ";

    /// <summary>Events whose fights the player has lost since the game began.</summary>
    private readonly HashSet<int> lost = [];

    public void Lose(int missionEventId) => lost.Add(missionEventId);

    /// <summary>What an event begins with. After a defeat the player has heard it.</summary>
    public List<string> StartOf(OvMissionEvent step) => lost.Contains(step.MissionEventId) ? [] : step.StartDescriptionTexts;

    /// <summary>How a mission begins. After a defeat, whoever spoke last greets the player again.</summary>
    public List<string> OpeningOf(MissionDesign mission, OvMissionEvent first)
    {
        List<string> texts = [.. mission.StoryTexts, .. first.StartDescriptionTexts];
        if (!missionEventsList.Exists(step => lost.Contains(step.MissionEventId)) || texts.Count == 0) return texts;
        int words = texts[^1].IndexOf(EndOfName, StringComparison.Ordinal);
        return [$"{(words < 0 ? "" : texts[^1][..(words + EndOfName.Length)])}{"Once more? I've kept your place.".Translate()}"];
    }

    public string ParseUsernameInStoryTexts(string text, string userName) =>
        text.Replace("[username]", userName, StringComparison.OrdinalIgnoreCase);

    /// <summary>The speaker and the text; the text alone when no one is named.</summary>
    public static string[] SeparateSpecialCaseFromStoryText(string text)
    {
        string[] pieces = text.Split(']', 2);
        pieces[0] = pieces[0].Replace("[", "", StringComparison.Ordinal);
        return pieces;
    }
}
