namespace Orvane.Game.Engine.Core.Singletons;

internal static class SingletonDoubles
{
    public static void Report() => GameRun.Current.Log.Error("[Singleton] Something went really wrong "
        + " - there should never be more than 1 singleton! Reopening the scene might fix it.");
}
