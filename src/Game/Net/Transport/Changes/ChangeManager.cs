using System.Globalization;
using System.Xml;
using Orvane.Game.Battle.Service;
using Orvane.Game.Net.Account;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Net.Transport.Changes;

/// <summary>
/// Sees to it that the game has all that the server has changed. A reply brings what its own answer has changed, and the number of that.
/// Where the game finds a gap in the numbers, it asks for all records that have changed since.
/// </summary>
public sealed class ChangeManager : SingletonManager<ChangeManager>
{
    private const float Pause = 5, LongestWait = 2;

    /// <summary>
    /// What the game changes ahead of the server only in a request that names it. Rooms are emptied all at once, and go on by themselves.
    /// </summary>
    private static readonly string[] named =
        [OvObject.ElementOf<OvMainItem>(), OvObject.ElementOf<OvMainCharacter>(), OvObject.ElementOf<OvResearch>()];

    /// <summary>
    /// What the game knows of each player's changes: it has all up to the first number, and has heard of the last one. At the helm of the
    /// starbase players are another account, and what they asked before may still be answered.
    /// </summary>
    private readonly Dictionary<int, ChangeSpan> known = [];

    /// <summary>What has come since the game was at rest.</summary>
    private readonly List<(ChangeSpan Told, string Records)> waiting = [];

    /// <summary>How many of those that wait are in the game already, but for what stands in the scene.</summary>
    private int taken;

    /// <summary>When the first of those was asked for that aren't in the game yet.</summary>
    private long firstAsked = long.MaxValue;

    private bool isInDoubt, isAsking;
    private float patience, waited;

    /// <summary>
    /// How often the game has caught up with what it had missed. What others have changed of theirs doesn't come along, so lists that only
    /// notices keep up are fetched anew then.
    /// </summary>
    public int CatchUps { get; private set; }

    /// <summary>The game knows that the server has changed something else than what it has.</summary>
    public bool IsBehind => isInDoubt || isAsking || waiting.Count > 0
        || known.TryGetValue(My.User.Id, out ChangeSpan last) && last.Since != last.Until;

    /// <summary>The game shows already what the server is still to do, or to hear of: its records would take that back.</summary>
    private static bool IsAhead => Errand.IsAnyUnderWay || HasNews;

    private static bool HasNews => UIHierarchyController.Any<MenuPanel>(static panel => panel.HoldsChanges);

    /// <summary>Takes to heart what a reply or a notice tells.</summary>
    /// <param name="records">Those that the answer has changed. A notice is taken up by whoever it is for.</param>
    public void Hear(ChangeSpan told, string records = "")
    {
        ChangeSpan last = known.GetValueOrDefault(told.Player, told with { Since = told.Until });
        bool goesOn = told.Since <= last.Since && last.Since <= told.Until;
        // What comes after something newer has put old records in the place of new ones.
        int since = goesOn ? told.Until : Math.Min(told.Since, last.Since);
        known[told.Player] = new(told.Player, since, Math.Max(last.Until, told.Until));
        // The server is there, so it can be asked again.
        patience = 0;
        if (records.Length > 0) waiting.Add((told, records));
        if (told.Until >= last.Until) return;
        // It is older than what the game has.
        taken = waiting.Count;
        Doubt();
    }

    /// <summary>
    /// Whoever has asked is about to hear of the end, and finds the game as the server has it then. While the game is ahead of the server,
    /// this has to wait, but for the things that they have asked about: a stack may be used up, or somebody gone.
    /// </summary>
    public void TakeUp(Request asked)
    {
        firstAsked = Math.Min(firstAsked, Errand.LastAnswered);
        bool isNew = waiting.Count > taken;
        if (isNew && (Errand.IsAnyUnderWaySince(firstAsked) || HasNews))
        {
            CanRead(() => TakeUpNamed(asked));
            return;
        }
        firstAsked = long.MaxValue;
        if (!isNew) return;
        taken = waiting.Count;
        CanRead(() => GameHooks.Current.Apply(Waiting(), isAtRest: false));
    }

    private void TakeUpNamed(Request asked)
    {
        string records = "";
        ReplyScanner scanner = new();
        foreach (string kind in named) scanner.On(kind, record => Add(record, kind, new Reply(record)[$"{kind}Id"]));
        scanner.On(OvObject.ElementOf<GoneRecord>(), record =>
        {
            Reply gone = new(record);
            Add(record, gone[nameof(GoneRecord.Kind)], gone[nameof(GoneRecord.Id)]);
        }).Scan(Waiting());
        if (records.Length > 0) GameHooks.Current.Apply(Whole(records), isAtRest: false);

        void Add(string record, string? kind, string? id)
        {
            if (kind != null && id != null && asked.Names(kind, id) && !Errand.IsAnyUnderWayFor(kind, id)) records += record;
        }
    }

    /// <summary>False when the records are damaged. What they would have told is asked for as soon as the game is at rest.</summary>
    private bool CanRead(Action take)
    {
        try
        {
            take();
            return true;
        }
        catch (Exception fault) when (fault is XmlException or WireException)
        {
            Stage.Run.Log.Warning($"What the server has changed can't be read. {fault.Message}");
            return false;
        }
    }

    /// <summary>Notices may have been lost, or the server may know less than before.</summary>
    public void Doubt() => isInDoubt = true;

    /// <summary>
    /// All that was told comes once more when nothing is under way any more: whatever the game has made of it gives way to the records.
    /// </summary>
    protected override void Update()
    {
        patience -= Stage.Clock.Delta;
        waited = waiting.Count > 0 ? waited + Stage.Clock.Delta : 0;
        if (!known.TryGetValue(My.User.Id, out ChangeSpan last) || isAsking || !Stage.Run.UnderWay.IsEmpty || IsAhead
            || GameController.CurrentScene == GameSceneName.LoadingScene || My.ShipIfAny == null
            || BattleManager.Instance.currentBattle != null || HeartbeatManager.Instance.IsAtRest) return;
        if (waiting.Count > 0)
        {
            string records = Waiting();
            ChangeSpan before = last with { Since = Oldest(last.Since) };
            // After a fight they are old, and rooms have gone on. So the same is asked for as it is now.
            if (waited > LongestWait) known[last.Player] = before;
            waiting.Clear();
            taken = 0;
            firstAsked = long.MaxValue;
            if (CanRead(() => GameHooks.Current.Apply(records, isAtRest: true))) return;
            known[last.Player] = before;
            patience = Pause;
        }
        else if (patience <= 0 && (isInDoubt || last.Since != last.Until)) Ask(last);
    }

    /// <summary>How far back what waits for this player goes, or the number that they have.</summary>
    private int Oldest(int since) =>
        waiting.Where(static entry => entry.Told.Player == My.User.Id).Select(static entry => entry.Told.Since).Append(since).Min();

    private void Ask(ChangeSpan last)
    {
        isInDoubt = false;
        isAsking = true;
        Send(Request.Get("/UserService/ListChanges").With("since", last.Since).With("known", last.Until).Authorized(), ended =>
        {
            isAsking = false;
            if (ended.Succeeded)
            {
                Hear(ended.Value!, last);
                return;
            }
            isInDoubt = true;
            patience = Pause;
        }, static reply => reply);
    }

    /// <summary>All that the game had missed.</summary>
    private void Hear(Reply missed, ChangeSpan last)
    {
        if (missed["isRestored"] != null)
        {
            AlertController.ShowError("The server had to go back to an older copy of your game.".Translate(),
                static () => GameController.ReloadGame());
            return;
        }
        int until = int.Parse(missed["until"]!, CultureInfo.InvariantCulture);
        ChangeSpan told = last with { Until = until };
        waiting.Add((told, missed.Text));
        CatchUps++;
        known[told.Player] = new(told.Player, until, Math.Max(until, known[told.Player].Until));
    }

    /// <summary>Replies may have overtaken each other, so what is newest comes last.</summary>
    private string Waiting() => Whole(string.Concat(waiting.Where(static entry => entry.Told.Player == My.User.Id)
        .OrderBy(static entry => entry.Told.Until).Select(static entry => entry.Records)));

    private static string Whole(string records) => $"<{ChangeSpan.Records}>{records}</{ChangeSpan.Records}>";
}
