using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Simulation;

/// <summary>Where the battle stands, as one number.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>
    /// Two battles that were the same so far have the same one. Compare it frame by frame to find where a difference begins. Every
    /// value that later frames read belongs into its owner's <see cref="GameEntity.AddTo"/>.
    /// </summary>
    public StateHash State
    {
        get
        {
            StateHash state = new();
            state.Add(currentFrame);
            state.Add(randomGeneratorIndex);
            state.Add(missileId);
            state.Add(stationMissileId);
            state.Add(recordCraftId);
            foreach (List<GameEntity> list in objectLists)
            {
                state.Add(list.Count);
                foreach (GameEntity entity in list) entity.AddTo(ref state);
            }
            return state;
        }
    }
}
