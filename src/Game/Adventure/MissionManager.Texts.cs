namespace Orvane.Game.Adventure;

/// <summary>Story texts name the player and, in square brackets, who speaks.</summary>
public sealed partial class MissionManager
{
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
