namespace Orvane.Game.Engine.Layer;

/// <summary>The engine layer's name for the game's log.</summary>
public static class TwDebug
{
    public static bool EnableLogging => OvsDebug.IsOn;

    public static void Log(object? message) => OvsDebug.Log(message);
    public static void LogWarning(object? message) => OvsDebug.LogWarning(message);
}
