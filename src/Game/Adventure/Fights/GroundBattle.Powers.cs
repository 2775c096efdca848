using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Adventure.Fights;

/// <summary>Special powers, and those who walk in flames.</summary>
public sealed partial class GroundBattle
{
    private void PerformCharacterAbility(CharacterAdventureEntity caster, CharacterAdventureEntity target)
    {
        if (!IsRunning) return;
        GroundEffect? effect = GroundAbility.Of(caster).Effect;
        if (effect is { EndsTurnFirst: true }) EndTurn(caster);
        effect?.Act(new(this, stage, caster, target, caster.AbilityPower));
        if (effect is not { IsBlow: true }) CharacterActionDone(caster);
    }

    /// <summary>Whoever walks in flames burns everybody, friends and themselves too, for as long as they do.</summary>
    private void DoPassiveAbility(CharacterAdventureEntity walker)
    {
        if (walker is not { firewalkActivated: true, IsAlive: true,
            Character.CharacterDesign.SpecialAbilityType: SpecialAbilityType.FireWalk }) return;
        foreach (CharacterAdventureEntity member in battleCharacterEntities)
        {
            member.AddAbilityModifier(new()
            {
                abilityType = SpecialAbilityType.FireWalk,
                turnsLeft = 1,
                damageReceived = walker.AbilityPower,
            });
        }
    }
}
