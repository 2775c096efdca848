namespace Orvane.Game.Engine.Shared.Extensions;

public static class PlayerTextExtensions
{
    /// <summary>For names and words of players that stand among marks of ours, such as colours: none of theirs counts.</summary>
    public static string WithoutMarks(this string text) => text.Replace('<', '‹');
}
