namespace Orvane.Game.Engine.Core;

public static partial class TwDebugMethodCall
{
    /// <summary>Counts the call, and gives back a line for the log.</summary>
    public static string DoMethodCallingCount(string methodName)
    {
        int count = counts.Value[methodName] = counts.Value.GetValueOrDefault(methodName) + 1;
        return $"TwDebugMethodCall: --{methodName}: --called: {count}";
    }
}
