using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Shared.Extensions;

public static class PlayerTextExtensions
{
    /// <summary>For names and words of players that stand among marks of ours, such as colours: none of theirs counts.</summary>
    public static string WithoutMarks(this string text) => text.Replace('<', '‹');

    /// <summary>For what members may colour, which the server has checked. No other mark of theirs counts.</summary>
    public static string WithColors(this string text) => ColorCodes.Keep(text);

    /// <summary>Shows the marks themselves.</summary>
    public static string AsTyped(this string text) => text.Replace("<", "<</b>");
}
