namespace Orvane.Game.Engine.Requests;

/// <summary>
/// What the server has to hear, even if it is away just now or the game is closed: it stands among the player's own settings until
/// there is an answer that counts. Whose subject it is sends it again at the next start.
/// </summary>
public static class Unheard
{
    private static Prefs Prefs => GameRun.Current.Stage.Platform.Prefs;

    /// <summary>Keeps the value, and returns who has to hear of the request's end.</summary>
    public static Action<Outcome> Keep(string name, string value, Action<Outcome>? done = null)
    {
        Prefs.Set(name, value);
        PlayerPrefsHelper.Save();
        return ended =>
        {
            // Something newer may have taken its place.
            if (ended.Error is null or { IsFinal: true } && Prefs.GetText(name) == value)
            {
                Prefs.Remove(name);
                PlayerPrefsHelper.Save();
            }
            done?.Invoke(ended);
        };
    }
}
