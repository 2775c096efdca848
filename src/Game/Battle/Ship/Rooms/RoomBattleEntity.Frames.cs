namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>What the room does in each frame, and the power and progress behind it.</summary>
public partial class RoomBattleEntity
{
    public override bool IsAlive
    {
        get;
        set
        {
            Pending.Note();
            field = value;
        }
    } = true;

    public override double StartingHp => MaxHp;
    public override int AssignedPower => Room?.AssignedPower ?? 0;
    public override double ReloadProgress => (double)(Room?.TotalProgress ?? 0);
    public override double MaxReload => Pending.Noted(0d);
    public override int CooldownTime => RoomDesign?.CooldownTime ?? 0;
    public override int TotalDefenceBonus => Pending.Noted(0);
    public override double DamageReduction => (1 - 100.0 / (TotalDefenceBonus + 100)) * 100;
    public override int TypeInt => (int)(RoomDesign?.RoomType ?? 0);
    public override int CategoryInt => (int)(RoomDesign?.CategoryType ?? 0);

    public virtual void PrepareForBattle() => Pending.Note();

    /// <summary>In whole units.</summary>
    public virtual void AssignPower(int value) => Pending.Note();

    public override void ApplyHazard(OvBattle battle) => Pending.Note();
    public override void PassiveStatusCheck() => Pending.Note();
    public override void RunTimers() => Pending.Note();
    public override void RunCommands() => Pending.Note();
    public override void RunNextFrame() => Pending.Note();
    public override void RunCommand(OvCommand psCommand) => Pending.Note();
    public override void AICheck() => Pending.Note();
    public override void KeepWorking() => Pending.Note();
    public override void StopWorking() => Pending.Note();

    public override int FriendlyTargetingCountWithReference(GameEntity gameEntity, int stopValue) => Pending.Noted(0);
    public override int EnemyTargetingCountWithReference(GameEntity gameEntity, int stopValue) => Pending.Noted(0);
}
