using System.Collections;

namespace Orvane.Game.Settings.Diagnostics;

/// <summary>What developers try out in the running game.</summary>
public sealed class TestManager : SingletonManager<TestManager>
{
    private const string Request = "TestRequest", Source = "TestManager:TestNetworkError";

    private readonly Dictionary<string, Routine> testRequestDictionary = [];

    public Text? debugText;

    private IEnumerator SendOnce()
    {
        if (testRequestDictionary.ContainsKey(Request))
        {
            OvsDebug.Log("Test request denied: one is under way.");
            yield break;
        }
        OvsDebug.Log("Test request added.");
        yield return testRequestDictionary[Request] = Run(EndRequest());
    }

    private IEnumerator EndRequest()
    {
        yield return Yielders.Get(15);
        testRequestDictionary.Remove(Request);
    }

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

    /// <summary>Sends three requests at once, of which two are denied.</summary>
    public void StartRequestSpamSafeguardTest()
    {
        for (int i = 0; i < 3; i++) Run(SendOnce());
    }
}
