using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Adventure.Fights;

/// <summary>The places of a line on the ground.</summary>
public sealed class AdventureBattleLines : Component
{
    public SceneObject playerStartSlot = null!, playerDefenseSlot = null!, playerAttackSlot = null!;
    public SceneObject enemyStartSlot = null!, enemyDefenseSlot = null!, enemyAttackSlot = null!, enemySpawnSlot = null!;

    public SceneObject SlotOf(int team, GroundSpot spot) => (team == CharacterAdventureEntity.PlayersTeam, spot) switch
    {
        (true, GroundSpot.Start) => playerStartSlot,
        (true, GroundSpot.Defence) => playerDefenseSlot,
        (true, _) => playerAttackSlot,
        (false, GroundSpot.Start) => enemyStartSlot,
        (false, GroundSpot.Defence) => enemyDefenseSlot,
        _ => enemyAttackSlot,
    };
}
