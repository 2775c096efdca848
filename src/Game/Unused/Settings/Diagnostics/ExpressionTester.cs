using System.Text.RegularExpressions;

namespace Orvane.Game.Settings.Diagnostics;

/// <summary>What a requirement comes to for the player at hand.</summary>
public sealed partial class ExpressionTester : Component
{
    public string expression = "";

    public void TestExpression() => OvsDebug.Log($"Expression Result for {expression}: {ExpressionHelper.EvaluateForPlayer(expression)}");

    /// <summary>Which conditions stand side by side. One in brackets is one.</summary>
    public void SplitExpression()
    {
        string text = expression.Replace(" ", "", StringComparison.Ordinal);
        Queue<string> groups = new(Group().Matches(text).Select(static group => group.Value));
        string[] parts = Group().Replace(text, "#").Split(["||", "&&"], StringSplitOptions.None);
        for (int i = 0; i < parts.Length; i++)
        {
            while (parts[i].IndexOf('#', StringComparison.Ordinal) is >= 0 and var place)
                parts[i] = parts[i][..place] + groups.Dequeue() + parts[i][(place + 1)..];
            OvsDebug.Log($"{i + 1}: {parts[i]}");
        }
    }

    /// <summary>A pair of brackets with all that stands between them, also other pairs.</summary>
    [GeneratedRegex(@"\((?>[^()]+|(?<open>\()|(?<-open>\)))*(?(open)(?!))\)")]
    private static partial Regex Group();
}
