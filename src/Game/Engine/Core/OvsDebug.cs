namespace Orvane.Game.Engine.Core;

/// <summary>The game's own log lines. They reach the log only while the player's settings ask for them.</summary>
public static class OvsDebug
{
    private static readonly PerRun<bool> adminMode = new();
    private static readonly PerRun<bool> isOn = new();

    public static bool AdminMode { get => adminMode.Value; set => adminMode.Value = value; }

    /// <summary>Set with the stored preference; off at start.</summary>
    public static bool IsOn { get => isOn.Value; set => isOn.Value = value; }

    public static void Log(object? message) => Write(LogLevel.Info, message);
    public static void LogWarning(object? message) => Write(LogLevel.Warning, message);
    public static void LogError(object? message) => Write(LogLevel.Error, message);

    private static void Write(LogLevel level, object? message)
    {
        if (!IsOn) return;
        string text = message?.ToString() ?? "";
        if (level == LogLevel.Info) GameRun.Current.Log.Info(text);
        // An expected failure that the game reports to itself is no fault of the program.
        else GameRun.Current.Log.Warning(text);
    }
}
