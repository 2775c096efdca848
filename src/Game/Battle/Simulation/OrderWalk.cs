using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// Goes through somebody's orders of one kind, from the first, and stops at each whose condition holds: they try to follow it, and end
/// the walk when that has worked. Some orders only pass over the next ones.
/// </summary>
public ref struct OrderWalk
{
    private readonly BattleFrameController battle;
    private readonly List<BattleOrder> orders;
    private readonly GameEntity follower;
    private readonly ref int passedOver;
    private int next;

    /// <param name="passedOver">Whoever walks several times in a frame passes over as many in all.</param>
    public OrderWalk(BattleFrameController battle, List<BattleOrder> orders, GameEntity follower, ref int passedOver)
    {
        this.battle = battle;
        this.orders = orders;
        this.follower = follower;
        this.passedOver = ref passedOver;
    }

    public readonly BattleOrder Current => orders[next - 1];

    public readonly OrderWalk GetEnumerator() => this;

    public bool MoveNext()
    {
        while (next < orders.Count)
        {
            BattleOrder order = orders[next++];
            if (passedOver > 0) passedOver--;
            else if (!battle.Holds(order.Condition, follower)) continue;
            else if (order.Action.IsSkip) passedOver += order.Action.ActionTypeParameterValue;
            else return true;
        }
        return false;
    }
}
