namespace Orvane.Game.Battle.Simulation;

/// <summary>The battle's own chance: the same numbers for the same seed, frame and questions.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>How many numbers have been drawn by <see cref="GetRandomNumberWithCurrentFrameByGlobalIndex"/>.</summary>
    [Sync] private int randomGeneratorIndex;

    /// <summary>Changes nothing, so it can be asked at any time.</summary>
    public int GetRandomNumberWithCurrentFrame(int mod, int id, int index) => BattleRandom.Power(Rules.Seed, currentFrame, mod, id, index);

    /// <summary>Each call is one draw, and changes all later ones.</summary>
    public int GetRandomNumberWithCurrentFrameByGlobalIndex(int mod) =>
        BattleRandom.Product(Rules.Seed, currentFrame, mod, randomGeneratorIndex++);

    /// <summary>One of a list, or null of an empty one.</summary>
    public T? Choose<T>(List<T> candidates, int id, int index) where T : class => candidates.Count == 0
        ? null
        : candidates[BattleRandom.Place(GetRandomNumberWithCurrentFrame(candidates.Count, id, index), candidates.Count)];
}
