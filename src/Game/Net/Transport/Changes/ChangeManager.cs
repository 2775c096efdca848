using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Net.Transport.Changes;

/// <summary>
/// Sees to it that the game has all that the server has changed. Replies and notices tell the number of the last change; where the
/// game finds that it has missed some, or had them in another order, it asks for all records that have changed since.
/// </summary>
public sealed class ChangeManager : SingletonManager<ChangeManager>
{
    private const float Pause = 5;

    /// <summary>The game has all changes up to the first number, and has heard of the last one. Null before it has heard of any.</summary>
    private ChangeSpan? known;

    private bool isInDoubt, isAsking;
    private Reply? missed;
    private float patience;

    /// <summary>
    /// How often the game has caught up with what it had missed. What others have changed of theirs doesn't come along, so lists that only
    /// notices keep up are fetched anew then.
    /// </summary>
    public int CatchUps { get; private set; }

    /// <summary>Takes to heart what a reply or a notice tells.</summary>
    public void Hear(ChangeSpan told)
    {
        ChangeSpan last = known ?? new(told.Until, told.Until);
        bool goesOn = told.Since <= last.Since && last.Since <= told.Until;
        // What comes after something newer has put old records in the place of new ones.
        int since = goesOn ? told.Until : told.Since < told.Until ? Math.Min(told.Since, last.Since) : last.Since;
        known = new(since, Math.Max(last.Until, told.Until));
        // The server is there, so it can be asked again.
        patience = 0;
        if (told.Until < last.Until) Doubt();
    }

    /// <summary>Notices may have been lost, or the server may know less than before.</summary>
    public void Doubt() => isInDoubt = true;

    /// <summary>While requests are under way, the game is ahead of what the server would tell.</summary>
    protected override void Update()
    {
        patience -= Stage.Clock.Delta;
        if (known is not { } last || isAsking || patience > 0 || !Stage.Run.UnderWay.IsEmpty
            || missed == null && !isInDoubt && last.Since == last.Until
            || GameController.CurrentScene == GameSceneName.LoadingScene || My.ShipIfAny == null
            || BattleManager.Instance.currentBattle != null) return;
        if (missed is { } reply) Take(reply);
        else Ask(last);
    }

    private void Ask(ChangeSpan last)
    {
        isInDoubt = false;
        isAsking = true;
        Send(Request.Get("/UserService/ListChanges").With("since", last.Since).With("known", last.Until).Authorised(), ended =>
        {
            isAsking = false;
            missed = ended.Succeeded ? ended.Value : null;
            if (ended.Succeeded) return;
            isInDoubt = true;
            patience = Pause;
        }, static reply => reply);
    }

    private void Take(Reply reply)
    {
        missed = null;
        if (reply["isRestored"] != null)
        {
            AlertController.ShowError("The server had to go back to an older copy of your game.".Translate(),
                static () => GameController.ReloadGame());
            return;
        }
        int until = int.Parse(reply["until"]!, CultureInfo.InvariantCulture);
        ChangedRecords.Take(reply);
        CatchUps++;
        known = new(until, Math.Max(until, known!.Value.Until));
    }
}
