using System.Collections.Concurrent;
using System.Reflection;
using Orvane.LocalServer;
using Orvane.Model.Rules.Battle;

namespace Orvane.Headless;

/// <summary>A server for one test that wants to stop it. It comes back under its old address, with what it has kept.</summary>
/// <remarks>A quick one is what players have: it looks for no mistakes of its answers.</remarks>
public sealed class RestartingServer : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("orvane-");
    private readonly List<TimeProvider> clocks = [];
    private readonly ConcurrentDictionary<string, bool> asked = [];
    private readonly ConcurrentDictionary<object, Func<bool>> late = [];
    private readonly ServerOptions options;
    private volatile bool isStopped;

    /// <param name="others">Has answers of others who can't be asked here.</param>
    /// <param name="playersMeet">Its players fight each other, and a month ends for all of them at once.</param>
    /// <param name="hasOwnTables">For tests that change rows, which all servers have in common.</param>
    public RestartingServer(bool isRegional = false, IBattleJudge? judge = null, bool isQuick = false,
        Assembly? others = null, Random? battleLuck = null, bool hasOwnTables = false, bool playersMeet = false)
    {
        options = TestServer.OptionsFor(data) with
        {
            Port = Ports.Take(),
            IsRegional = isRegional,
            Judge = judge,
            PlayersMeet = playersMeet,
            FindsForgottenSaves = !isQuick,
            OnRequest = HandleRequest,
            OnAnswer = (path, text) => Loses(path) ? null : Send(path, text),
            OnWarning = text => OnComplaint(text),
            OnError = text => OnComplaint(text),
        };
        if (battleLuck != null) options = options with { BattleLuck = _ => battleLuck };
        if (hasOwnTables) options = options with { Tables = TestServer.Tables.WithOwnRows() };
        if (others != null) options = options with { Answers = [typeof(GameServer).Assembly, others] };
        Running = GameServer.Start(options).Result;
    }

    public GameServer Running { get; private set; }

    /// <summary>The folder with all that it keeps.</summary>
    public string Data => data.FullName;

    public bool IsRegional => options.IsRegional;

    /// <summary>Tells by their path which requests are turned down. It is asked from any thread.</summary>
    public Func<string, bool> Refuses { get; set; } = static _ => false;

    /// <summary>
    /// Tells by their path whose answers never arrive, though the server has done what was asked. It is asked from any thread.
    /// </summary>
    public Func<string, bool> Loses { get; set; } = static _ => false;

    /// <summary>
    /// Tells by their path what keeps answers on their way, as long as it is true. Later ones overtake them. It is asked from any thread.
    /// </summary>
    public Func<string, Func<bool>?> Holds { get; set; } = static _ => null;

    /// <summary>So many answers were held and aren't there yet.</summary>
    public int Late => late.Count;

    /// <summary>So many are still to wait. Game time goes on without them.</summary>
    public int Held => late.Values.Count(static isHeld => isHeld());

    /// <summary>Hears what the server would write into its log, from any thread.</summary>
    public Action<string> OnComplaint { get; set; } = Console.Error.WriteLine;

    /// <summary>The paths that nobody has asked for yet, at home or in the league.</summary>
    public IEnumerable<string> Unasked => Player.Paths.Where(path => !asked.ContainsKey(path));

    /// <summary>Stops the server: nobody answers until it is back.</summary>
    public void Stop()
    {
        if (isStopped) return;
        isStopped = true;
        Running.DisposeAsync().AsTask().Wait();
    }

    public void Restart()
    {
        Stop();
        Running = GameServer.Start(options).Result;
        isStopped = false;
        // They are named in their order.
        foreach (TimeProvider clock in clocks) Running.AddressAt(clock);
    }

    public void Dispose()
    {
        Stop();
        data.Delete(true);
    }

    private void HandleRequest(string path)
    {
        asked[path] = true;
        if (Refuses(path)) throw new Refusal("This can't be done here.");
    }

    private string Send(string path, string text)
    {
        if (Holds(path) is not { } isHeld) return text;
        object answer = new();
        late[answer] = isHeld;
        SpinWait.SpinUntil(() => isStopped || !isHeld());
        late.TryRemove(answer, out _);
        return text;
    }

    internal string AddressAt(TimeProvider clock)
    {
        clocks.Add(clock);
        return Running.AddressAt(clock);
    }
}
