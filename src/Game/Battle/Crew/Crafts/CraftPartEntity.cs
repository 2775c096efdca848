namespace Orvane.Game.Battle.Crew.Crafts;

/// <summary>One of the ships of a craft.</summary>
public sealed class CraftPartEntity : GameEntity, CraftInterface
{
    public CraftEntity? HostEntity { get; set; }

    public override GameEntityType GameEntityType => GameEntityType.Craft;

    public void HitByMissile(MissileEntity missile) => Pending.Note();
}
