namespace Orvane.LocalServer;

/// <summary>Answers that go wrong, so that developers see what their game makes of it.</summary>
internal static class FaultyAnswers
{
    [Serves("/StatsService/CrashTest", Anonymous = true)]
    private static string Crash() => "";

    [Serves("/StatsService/MalformedAchievementDesignTest", Anonymous = true)]
    private static string BreakOff() => "<ListAchievementDesigns><AchievementDesigns><AchievementDesign";
}
