namespace Orvane.Game.Battle.Simulation;

/// <summary>The battle's own chance: the same numbers for the same seed, frame and questions.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>Changes nothing, so it can be asked at any time.</summary>
    public int GetRandomNumberWithCurrentFrame(int mod, int id, int index) => Pending.Noted(0);

    /// <summary>Each call is one draw, and changes all later ones.</summary>
    public int GetRandomNumberWithCurrentFrameByGlobalIndex(int mod) => Pending.Noted(0);

    public int GetRandomNumber(int frame, int randomSeed, int mod, bool useCount, int id, int index) => Pending.Noted(0);
}
