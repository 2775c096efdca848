using Orvane.Game.Battle.Missiles;
using Orvane.Model.Shared;

namespace Orvane.Game.Battle.Simulation;

/// <summary>Missiles that have flown, to fly again. A while must pass: somebody may still look at where they hit.</summary>
[NoSync]
internal sealed class MissileStore
{
    private readonly List<MissileEntity> free = new(64);

    /// <summary>Few battles have more missiles in the air.</summary>
    private readonly Spares<LaserMissileEntity> lasers = new(24);

    private readonly Spares<RocketMissileEntity> rockets = new(24);
    private readonly Spares<ScatterMissileEntity> homingRockets = new(8);

    public MissileEntity Take(FlightType flight, int frame)
    {
        for (int i = 0; i < free.Count; i++)
        {
            MissileEntity missile = free[i];
            if (!missile.Flies(flight) || frame - missile.lastUseFrame <= BattleFrameController.FRAME_SIZE) continue;
            free.RemoveAt(i);
            missile.Renew();
            return missile;
        }
        return flight switch
        {
            FlightType.Homing => homingRockets.Take(),
            FlightType.Immediate => lasers.Take(),
            _ => rockets.Take(),
        };
    }

    public void Return(MissileEntity missile, int frame)
    {
        missile.lastUseFrame = frame;
        free.Add(missile);
    }

    public void Clear() => free.Clear();
}
