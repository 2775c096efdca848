using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Adventure.Fights;

/// <summary>A power that is being used.</summary>
public sealed record GroundCast(GroundBattle Battle, GroundStage Stage, CharacterAdventureEntity Caster,
    CharacterAdventureEntity Target, double Strength)
{
    /// <summary>How long the effect lasts, in frames or as a number of blows.</summary>
    public int Length => (int)Strength;

    public IEnumerable<CharacterAdventureEntity> Friends => Battle.Living(Caster.adventureTeam);
    public IEnumerable<CharacterAdventureEntity> Foes =>
        Battle.BattleCharacterEntities.Where(member => member.IsAlive && member.adventureTeam != Caster.adventureTeam);
    public IEnumerable<CharacterAdventureEntity> OpenFoes =>
        Foes.Where(static member => member is { IsInvulnerable: false, IsPhaseShifted: false });

    /// <summary>Takes the place of what the same power did to that member before.</summary>
    public void Mark(CharacterAdventureEntity member, AdventureAbilityModifiers modifiers)
    {
        modifiers.abilityType = Caster.Character!.CharacterDesign!.SpecialAbilityType;
        member.AddAbilityModifier(modifiers);
        Stage.ShowMember(member);
    }
}
