namespace Orvane.Game.Engine.Core;

/// <summary>Counts the calls of a method, to find out what asks too often.</summary>
public static class TwDebugMethodCall
{
    private static readonly PerRun<Dictionary<string, int>> counts = new(() => []);

    /// <summary>Counts the call, and gives back a line for the log.</summary>
    public static string DoMethodCallingCount(string methodName)
    {
        int count = counts.Value[methodName] = counts.Value.GetValueOrDefault(methodName) + 1;
        return $"TwDebugMethodCall: --{methodName}: --called: {count}";
    }

    public static void Clear() => counts.Value.Clear();
}
