using System.Globalization;

namespace Orvane.Game.Settings.Diagnostics;

/// <summary>What a requirement comes to for the player at hand.</summary>
public sealed class ExpressionTester : Component
{
    public string expression = "";

    public void TestExpression() => OvsDebug.Log($"Expression Result for {expression}: {ExpressionHelper.EvaluateForPlayer(expression)}");
}

/// <summary>How the game writes a number.</summary>
public sealed class NumStringTester : Component
{
    public int conversion;
    public bool roundUp = true, truncateMillions = true, showAll;

    public void Test() => OvsDebug.Log($"Conversion Result for {conversion}: {conversion.ToFormattedString(roundUp, truncateMillions, showAll)}");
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
