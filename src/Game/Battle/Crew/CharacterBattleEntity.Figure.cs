namespace Orvane.Game.Battle.Crew;

/// <summary>What a player sees of its deeds.</summary>
public sealed partial class CharacterBattleEntity
{
    public void MeleeAttackAtTarget(GameEntity target) => Pending.Note();
    public void FireWeaponAtTarget(GameEntity target) => Pending.Note();
    public void HealAnimation() => Pending.Note();
}
