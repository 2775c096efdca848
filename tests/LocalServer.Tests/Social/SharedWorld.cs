using Orvane.Game.Battle.Service;
using Orvane.Headless;
using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Wire;

namespace Orvane.ServerTests.Social;

/// <summary>Three players of one server, at the same time.</summary>
internal sealed class SharedWorld : IDisposable
{
    private readonly Interrupted judge = new();
    private readonly RestartingServer server;

    public SharedWorld(bool isRegional = false)
    {
        server = new(isRegional, judge, playersMeet: true);
        All = [.. Enumerable.Range(0, 3).Select(_ => Player.AtHome(5, server))];
        // Some days before a month's end.
        foreach (Player player in All) player.Clock.Move(new DateTime(2026, 4, 28, 12, 0, 0, DateTimeKind.Utc) - player.Now);
    }

    public Player[] All { get; }
    public Player Ada => All[0];
    public Player Bela => All[1];

    /// <summary>The one who is away for longer.</summary>
    public Player Cleo => All[2];

    /// <summary>Happens once, while a battle is being judged.</summary>
    public Action Meanwhile { set => judge.Meanwhile = value; }

    public void Dispose() => server.Dispose();

    public void Wait(TimeSpan time)
    {
        foreach (Player player in All) player.Clock.Move(time);
    }

    private sealed class Interrupted : IBattleJudge
    {
        private readonly BattleJudge judge = new();
        private Action? meanwhile;

        public Action Meanwhile { set => meanwhile = value; }

        public BattleVerdict Judge(OvBattle battle)
        {
            Interlocked.Exchange(ref meanwhile, null)?.Invoke();
            return judge.Judge(battle);
        }

        public IReadOnlyList<OvObject> StateAt(OvBattle battle, int frame) => judge.StateAt(battle, frame);
    }
}
