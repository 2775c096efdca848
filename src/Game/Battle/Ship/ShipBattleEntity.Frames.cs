namespace Orvane.Game.Battle.Ship;

/// <summary>What the ship does in each frame.</summary>
public sealed partial class ShipBattleEntity
{
    public override void RunTimers() => Pending.Note();
    public override void RunNextFrame() => Pending.Note();
    public override void RunActions() => Pending.Note();
    public override void RunCommand(OvCommand psCommand) => Pending.Note();

    public override int FriendlyTargetingCountWithReference(GameEntity gameEntity, int stopValue) => Pending.Noted(0);
    public override int EnemyTargetingCountWithReference(GameEntity gameEntity, int stopValue) => Pending.Noted(0);
}
