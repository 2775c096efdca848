using Orvane.Game.Battle.Crafts;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Simulation;

/// <summary>Where the battle stands, as one number.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>
    /// Two battles that were the same so far have the same one. Compare it frame by frame to find where a difference begins. What
    /// changes is marked with <see cref="SyncAttribute"/>, or with <see cref="NoSyncAttribute"/> where it says nothing new.
    /// </summary>
    public StateHash State
    {
        get
        {
            StateHash state = new();
            SyncPlan.Add(this, ref state);
            foreach (List<GameEntity> list in ObjectLists)
            {
                state.Add(list.Count);
                foreach (GameEntity entity in list) entity.AddTo(ref state);
            }
            foreach (CraftEntity craft in crafts.All) craft.AddTo(ref state);
            return state;
        }
    }
}
