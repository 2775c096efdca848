using System.Globalization;
using System.Text.RegularExpressions;
using Orvane.Game.Battle.Service;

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

/// <summary>How the game writes a number.</summary>
public sealed class NumStringTester : Component
{
    public int conversion;
    public bool truncateMillions = true, showAll;

    public void Test() => OvsDebug.Log($"Conversion Result for {conversion}: {conversion.ToFormattedString(truncateMillions, showAll)}");
}

/// <summary>The first numbers that a seed gives.</summary>
public sealed class RNGTester : Component
{
    public int randomSeed, numberOfGenerations = 1;

    public void TestRandomSeed()
    {
        Random random = new(randomSeed);
        for (int i = 0; i < numberOfGenerations; i++) OvsDebug.LogWarning(random.Next().ToString(CultureInfo.InvariantCulture));
    }
}

/// <summary>How far a decimal is from what the processor makes of it.</summary>
public sealed class FloatingPointTester : Component
{
    public decimal value;

    public void Test() =>
        OvsDebug.Log(string.Create(CultureInfo.InvariantCulture, $"Floating Point Result for {value}: {(double)value:R}"));
}

/// <summary>How much evasion some engines have together.</summary>
public sealed class DodgeTester : Component
{
    public List<double> dodgeValue = [];

    /// <summary>What each further point is worth of the one before it.</summary>
    public double modifier = 0.9;

    public void TestDodge() => OvsDebug.LogWarning($"{Math.Floor(BattleManager.DodgeFormula(dodgeValue.Sum(), 1 - modifier))}");
}

/// <summary>Whether a text can be heard.</summary>
public sealed class StreamedAudioTester : Component
{
    public string textToSpeech = "";

    public void Test() => SoundManager.Instance.PlaySoundForText(textToSpeech);
}
