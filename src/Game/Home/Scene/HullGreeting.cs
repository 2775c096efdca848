namespace Orvane.Game.Home.Scene;

/// <summary>The first flight with another hull is a feast.</summary>
internal static class HullGreeting
{
    /// <summary>The setting that holds the hull with which a ship last came home. The ship's number stands behind its name.</summary>
    private static string Key => $"LastHull{My.Ship.ShipId}";

    private static Prefs Prefs => GameRun.Current.Stage.Platform.Prefs;

    /// <summary>The ship has a hull with which it has never come home.</summary>
    private static bool IsDue => Prefs.GetInt(Key) is not 0 and var last && last != My.Ship.ShipDesignId;

    public static void Give()
    {
        if (IsDue) SoundManager.Instance.PlaySound("interface/new-hull");
        Prefs.Set(Key, My.Ship.ShipDesignId);
    }
}
