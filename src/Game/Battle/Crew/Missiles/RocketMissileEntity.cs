namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>A shot that takes its time.</summary>
public class RocketMissileEntity : MissileEntity
{
    public override GameEntityType GameEntityType => GameEntityType.Rocket;

    public override void RunActions() => Pending.Note();
}
