namespace Orvane.Game.Engine.Core;

/// <summary>Counts the calls of a method, to find out what asks too often.</summary>
public static partial class TwDebugMethodCall
{
    private static readonly PerRun<Dictionary<string, int>> counts = new(() => []);

    public static void Clear() => counts.Value.Clear();
}
