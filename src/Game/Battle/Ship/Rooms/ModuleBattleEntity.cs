/*
 * Gives a module life and hit points; code inside the Modules namespace binds to that namespace's
 * own class of this name instead.
 */
namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>A module in a battle.</summary>
public class ModuleBattleEntity : ModuleEntity
{
    public override bool IsAlive { get; set; } = true;

    // In hundredths.
    public virtual int ModuleMaxHp => Pending.Noted(0);
    public virtual int HpRemaining => Pending.Noted(0);

    public void Repair(int repairedDamage) => Pending.Note();
    public override void RunNextFrame() => Pending.Note();
}
