/*
 * Logs the row of numbers for a seed; a count of zero or less logs none.
 */
using System.Globalization;

namespace Orvane.Game.Settings.Diagnostics;

/// <summary>The first numbers that a seed gives.</summary>
public sealed class RNGTester : Component
{
    public int randomSeed, numberOfGenerations = 1;

    public void TestRandomSeed()
    {
        // Made anew for each call, so the row starts over.
        Random random = new(randomSeed);
        for (int i = 0; i < numberOfGenerations; i++) OvsDebug.LogWarning(random.Next().ToString(CultureInfo.InvariantCulture));
    }
}
