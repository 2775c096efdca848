/*
 * Answers whether a crew member may use a special power, and has it cast. Both ways build a new
 * SpecialPower from the character, the room they are in and the type, then ask HasUse or call
 * Cast. The short overloads take the type from the character's design and hand on to the long
 * ones.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Battle.Simulation;

/// <summary>Who uses a special power. What it does is <see cref="SpecialPower"/>'s.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>Crew who answer what others' answers did to them.</summary>
    [NoSync] internal int nestedAnswers;

    public bool CanCharacterCastSuperPower(CharacterBattleEntity character) =>
        CanCharacterCastSuperPower(character, character.Character?.CharacterDesign?.SpecialAbilityType ?? SpecialAbilityType.None);

    public bool CanCharacterCastSuperPower(CharacterBattleEntity character, SpecialAbilityType type) =>
        character is { Character.Level: >= CrewLevels.FirstAbility, CurrentRoom: { } room }
        && new SpecialPower(character, room, type).HasUse;

    public bool CharacterCastSuperPower(CharacterBattleEntity character) =>
        character.Character is { Level: >= CrewLevels.FirstAbility, CharacterDesign: { } design }
        && CharacterCastSuperPower(character, design.SpecialAbilityType, 0);

    /// <summary>
    /// The level is not asked here, only in the overload above. Without a record or a current room
    /// the answer is false.
    /// </summary>
    public bool CharacterCastSuperPower(CharacterBattleEntity character, SpecialAbilityType type, double abilityStat) =>
        character is { Character: not null, CurrentRoom: { } room } && new SpecialPower(character, room, type, abilityStat).Cast();
}
