namespace Orvane.Game.Battle.Crew;

/// <summary>What the member does in each frame.</summary>
public sealed partial class CharacterBattleEntity
{
    public override double StartingHp => MaxHp;
    public override int Stamina { get => Character?.Stamina ?? 0; set => Pending.Note(); }
    public override int MaxStamina => Pending.Noted(0);
    public override bool SpecialUsed => Pending.Noted(false);

    public override void ApplyHazard(OvBattle battle) => Pending.Note();
    public override void PassiveStatusCheck() => Pending.Note();
    public override void RunTimers() => Pending.Note();
    public override void RunCommands() => Pending.Note();
    public override void RunNextFrame() => Pending.Note();
    public override void RunCommand(OvCommand psCommand) => Pending.Note();
    public override void AICheck() => Pending.Note();
    public override void SetHP(double newHP) => Pending.Note();
}
