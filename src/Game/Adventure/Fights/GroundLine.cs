using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Adventure.Fights;

/// <summary>One of the player's crew, and the enemy across from them.</summary>
public sealed class GroundLine
{
    public CharacterAdventureEntity? playerSlotEntity { get; set; }
    public CharacterAdventureEntity? enemySlotEntity { get; set; }

    public bool Has(CharacterAdventureEntity member) => playerSlotEntity == member || enemySlotEntity == member;
}
