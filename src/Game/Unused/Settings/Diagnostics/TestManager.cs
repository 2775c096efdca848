namespace Orvane.Game.Settings.Diagnostics;

public sealed partial class TestManager
{
    public void UpdateDebugText(string eventMessage)
    {
        if (debugText.Exists()) debugText.Value = eventMessage;
    }

    /// <summary>Asks for something at which the server fails.</summary>
    public void TestNetworkError() => StartRoutine(ServerRequestRoutine(null, Source, "/StatsService/CrashTest??", null));

    /// <summary>Asks for an answer that can't be read.</summary>
    public void TestMalformError() =>
        StartRoutine(ServerRequestRoutine(null, Source, "/StatsService/MalformedAchievementDesignTest?", null));

    public void SimulateBackKeyPress() => OvsInputManager.backKeyPressedTest = true;
}
