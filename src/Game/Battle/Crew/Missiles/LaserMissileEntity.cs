/*
 * Gives beams the entity type Laser, which tells them from a Rocket by GameEntityType.
 */
namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>A beam.</summary>
public sealed class LaserMissileEntity : MissileEntity
{
    public override GameEntityType GameEntityType => GameEntityType.Laser;

    public override void RunActions() => Pending.Note();
}
