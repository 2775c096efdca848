namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>A rocket that first flies wide and then homes in.</summary>
public sealed class ScatterMissileEntity : RocketMissileEntity
{
    public override void RunActions() => Pending.Note();
}
