using System.Collections;

namespace Orvane.Game.Engine.Requests;

/// <summary>Asks again and again, for screens that can't do without an answer.</summary>
public static class Insistence
{
    private const float FirstPause = 2, LongestPause = 60;

    /// <summary>
    /// Asks until it succeeds or the component is gone, with ever longer pauses, so that a server in trouble isn't stormed:
    /// <code>this.AskUntilAnswered(SettingsManager.Instance.DownloadLiveOps, ShowSale);</code>
    /// </summary>
    public static void AskUntilAnswered(this Component owner, Action<Action<Outcome>> ask, Action? answered = null) =>
        RequestUntilAnswered(owner, ask, answered, FirstPause);

    private static void RequestUntilAnswered(Component owner, Action<Action<Outcome>> ask, Action? answered, float pause) =>
        ask(owner.WhileHere(ended =>
        {
            if (ended.Succeeded) answered?.Invoke();
            else owner.Run(AskLater(owner, ask, answered, pause));
        }));

    private static IEnumerator AskLater(Component owner, Action<Action<Outcome>> ask, Action? answered, float pause)
    {
        yield return Yielders.Get(pause);
        RequestUntilAnswered(owner, ask, answered, Math.Min(pause * 2, LongestPause));
    }
}
