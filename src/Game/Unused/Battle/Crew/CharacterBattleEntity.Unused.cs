namespace Orvane.Game.Battle.Crew;

public sealed partial class CharacterBattleEntity
{
    /// <summary>Frames since the member's last blow.</summary>
    public int CombatTimeElapsed => Battle.currentFrame - lastAttackFrame;
}
