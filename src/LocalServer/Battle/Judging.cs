using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// A battle that is fought again beside the server's answers: all that the judge needs, and nothing that an answer could change.
/// </summary>
internal sealed class Judging
{
    private readonly IBattleJudge judge;
    private readonly OvBattle battle;
    private readonly TableLookups rules;
    private readonly Action<string> onError;

    private Judging(IBattleJudge judge, World world, OvBattle battle)
    {
        this.judge = judge;
        this.battle = Battles.Whole(world, battle);
        // Crew who came home while the player chose can fight on foot.
        rules = new(world.Tables, battle.IsExpedition ? world.CurrentTime : battle.BattleDate, world.Setting);
        onError = world.Options.OnError;
    }

    /// <summary>Null on a server without a judge.</summary>
    public static Judging? Of(World world, OvBattle battle) => world.Options.Judge is { } judge ? new(judge, world, battle) : null;

    /// <summary>A battle that nobody can fight to its end is nobody's: a draw, after which the ship is as it was.</summary>
    public BattleVerdict Judge()
    {
        Lookups.Current = rules;
        try
        {
            return judge.Judge(battle);
        }
        catch (Exception error)
        {
            onError($"The battle {battle.BattleId} can't be judged. {error}");
            Lookups.Current = rules;
            return new(OutcomeType.Draw, 1, battle.AttackingOvShip?.Hp ?? 0, 0);
        }
    }

    public IReadOnlyList<OvObject> StateAt(int frame)
    {
        Lookups.Current = rules;
        return judge.StateAt(battle, frame);
    }
}
