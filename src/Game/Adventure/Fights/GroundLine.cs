using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Adventure.Fights;

/// <summary>One of the player's crew, and the enemy across from them.</summary>
public sealed class GroundLine
{
    public CharacterAdventureEntity? Own { get; set; }
    public CharacterAdventureEntity? Enemy { get; set; }

    public CharacterAdventureEntity? Of(int team) => team == CharacterAdventureEntity.PlayersTeam ? Own : Enemy;

    public bool Has(CharacterAdventureEntity member) => Own == member || Enemy == member;
}
