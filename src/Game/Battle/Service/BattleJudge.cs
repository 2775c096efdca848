using Orvane.Game.Adventure.Fights;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Battle.Service;

/// <summary>
/// Fights stored battles without a game around them. Designs come from the
/// lookups of whoever asks; the battle's records are read anew each time.
/// </summary>
public sealed class BattleJudge : IBattleJudge
{
    public BattleVerdict Judge(OvBattle battle)
    {
        if (battle.IsExpedition) return GroundJudge.Judge(battle);
        BattleFrameController fight = Begin(battle);
        Dictionary<int, int> stock = Stock(fight);
        fight.RunTo(int.MaxValue);
        Dictionary<int, int> left = Stock(fight);
        BattleVerdict verdict = new BattleVerdict(fight.Outcome, fight.EndFrame, fight.attackingShipEntity!.HullPoints,
            fight.defendingShipEntity!.HullPoints).With(Lookups.Current.CurrentBattleReport!);
        return verdict with
        {
            // Some things are counted when they are used, others are just gone.
            UsedItems = stock.ToDictionary(item => item.Key,
                item => Math.Max(item.Value - left.GetValueOrDefault(item.Key), verdict.UsedItems.GetValueOrDefault(item.Key))),
        };
    }

    public IReadOnlyList<OvObject> StateAt(OvBattle battle, int frame)
    {
        BattleFrameController fight = Begin(battle);
        fight.RunTo(frame + 1);
        return FrameRecords.Of(fight);
    }

    private static BattleFrameController Begin(OvBattle battle)
    {
        OvBattle own = battle.Copy();
        own.isReplay = true;
        BattleLookups lookups = new(Lookups.Current, own);
        Lookups.Current = lookups;
        BattleFrameController fight = BattleSetup.Prepare(own, BattleRules.Of(own), lookups.BeginReport);
        fight.StartBattle();
        return fight;
    }

    private static Dictionary<int, int> Stock(BattleFrameController fight) =>
        fight.attackingShipEntity!.OvShip!.Items.GroupBy(item => item.ItemId)
            .ToDictionary(stack => stack.Key, stack => stack.Sum(item => item.Quantity));
}
