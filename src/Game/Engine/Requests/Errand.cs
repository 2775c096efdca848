using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Engine.Requests;

/// <summary>
/// A request in the player's name. Silence is no answer: it goes to the server again, under the same number, until there is one or the
/// player begins anew. What was asked after it may build on it, and waits.
/// </summary>
internal sealed class Errand : IDisposable
{
    private const float FirstPause = 0.5f, LongestPause = 4;

    /// <summary>After so many seconds the player reads why nothing goes on, and can leave.</summary>
    private const int Patience = 10;

    /// <summary>What was asked so many seconds before something else, the server has done before it.</summary>
    private const int Lead = 1;

    private const int TriesWhileLoading = 3;

    /// <summary>Those under way, in the order in which they were asked.</summary>
    private static readonly PerRun<List<Errand>> all = new(static () => []);

    /// <summary>What was asked about since the game was last in step with the server.</summary>
    private static readonly PerRun<HashSet<object>> things = new(static () => []);

    private static readonly PerRun<long> lastAnswered = new();

    private readonly string number = $"{Guid.NewGuid()}";
    private readonly Request asked;
    private readonly bool isPost;
    private readonly long begin = GameRun.Current.Time.GetTimestamp();
    private bool isInDoubt, isTold, isAnswered;
    private float pause = FirstPause;
    private int tries = 1;

    public Errand(Request asked, bool isPost)
    {
        (this.asked, this.isPost) = (asked, isPost);
        all.Value.Add(this);
    }

    /// <summary>The game may show already what the server is still to do.</summary>
    public static bool IsAnyUnderWay => all.Value.Exists(static errand => errand is { isPost: true, isAnswered: false });

    /// <summary>When that was asked which was answered last.</summary>
    public static long LastAnswered => lastAnswered.Value;

    /// <summary>
    /// The same for what the answer to a request of that moment may not know of. Of older requests only the answers are late.
    /// </summary>
    public static bool IsAnyUnderWaySince(long moment) => all.Value.Exists(errand => errand is { isPost: true, isAnswered: false }
        && (errand.isInDoubt || GameRun.Current.Time.GetElapsedTime(errand.begin, moment).TotalSeconds < Lead));

    /// <summary>The same for one thing, which the request names.</summary>
    public static bool IsAnyUnderWayFor(string kind, string id) =>
        all.Value.Exists(errand => errand is { isPost: true, isAnswered: false } && errand.asked.Names(kind, id));

    /// <summary>
    /// A request about this is under way, or the game doesn't have yet what came of it. The button that asks waits, whatever row or panel
    /// it has come to meanwhile.
    /// </summary>
    public static bool IsAbout(object? thing) => thing != null && things.Value.Contains(thing);

    /// <summary>See <see cref="Request.About"/>.</summary>
    public static void Begin(object thing) => things.Value.Add(thing);

    /// <summary>The loading scene has its own words for a silent server, and begins anew.</summary>
    public bool IsGivenUp => tries >= TriesWhileLoading && GameController.CurrentScene == GameSceneName.LoadingScene;

    public bool MayGo => all.Value.TakeWhile(other => other != this).All(static other => !other.isInDoubt);

    public void Sign(HttpRequestMessage message) => message.Headers.Add(RequestNumber.Header, number);

    /// <summary>Nobody knows whether it was done. Gives the time until the next try.</summary>
    public Wait Doubt()
    {
        isInDoubt = true;
        tries++;
        if (GameRun.Current.Time.GetElapsedTime(begin).TotalSeconds > Patience)
        {
            isTold = true;
            GameHooks.Current.ServerIsSilent();
        }
        Wait next = Yielders.Get(pause);
        pause = Math.Min(pause * 2, LongestPause);
        return next;
    }

    public void End()
    {
        isAnswered = true;
        lastAnswered.Value = begin;
        if (isTold) GameHooks.Current.ServerIsBack();
    }

    public void Dispose()
    {
        all.Value.Remove(this);
        // Only now the game has what all of them have changed.
        if (!IsAnyUnderWay) things.Value.Clear();
    }
}
