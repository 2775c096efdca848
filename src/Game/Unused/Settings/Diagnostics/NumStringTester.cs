/*
 * Logs what ToFormattedString makes of the chosen number under the two flags, which are passed on
 * as set.
 */
namespace Orvane.Game.Settings.Diagnostics;

/// <summary>How the game writes a number.</summary>
public sealed class NumStringTester : Component
{
    public int conversion;
    public bool truncateMillions = true, showAll;

    public void Test() => OvsDebug.Log($"Conversion Result for {conversion}: {conversion.ToFormattedString(truncateMillions, showAll)}");
}
