namespace Orvane.Game.Battle.Ship.Rooms.Modules;

/// <summary>Takes damage in place of its room.</summary>
public class SandbagModuleEntity : ModuleBattleEntity
{
    public override int ModuleMaxHp => 100 * Math.Max(Item?.ItemDesign?.ModuleArgument ?? 0, 1);
    public override int HpRemaining => ModuleMaxHp - DamageTaken;
}
