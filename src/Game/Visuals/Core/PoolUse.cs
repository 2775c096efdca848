using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Visuals.Core;

/// <summary>Whether a thing of a battle's pool is out. One that came back rests for a second of the battle before it can go again.</summary>
public struct PoolUse
{
    private int lastUseFrame;

    public bool InUse { get; set; }

    public readonly bool CanReuse => !InUse && (lastUseFrame == 0 || Now - lastUseFrame > BattleFrameController.FRAME_SIZE);

    private static int Now => BattleController.Instance?.CurrentBattleFrameController.currentFrame ?? 0;

    public void Release()
    {
        InUse = false;
        lastUseFrame = Now;
    }
}
