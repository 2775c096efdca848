using Orvane.Game.Battle.Ship.Rooms.Systems;

namespace Orvane.Game.Battle.Crew;

public sealed partial class CharacterBattleEntity
{
    [NoSync] public CharacterControlMode controlMode;

    /// <summary>The teleport through which it last left its ship.</summary>
    [NoSync] public TeleportRoomEntity? lastTeleportRoomEntity;

    [NoSync] public int lastAttackFrame;

    /// <summary>Frames since the member's last blow.</summary>
    public int CombatTimeElapsed => Battle.currentFrame - lastAttackFrame;
}
