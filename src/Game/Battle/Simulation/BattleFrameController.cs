namespace Orvane.Game.Battle.Simulation;

/// <summary>The clock of a battle and what happens in each of its frames.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>Frames a second.</summary>
    public const int FRAME_SIZE = 40;
}
