namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Keeps enemy crew out, or hurts them as they come.</summary>
public sealed class AntiTeleportRoomEntity : ReloadRoomEntity
{
    /// <summary>False when the room lets them pass.</summary>
    public bool AntiTeleportTriggered(CharacterBattleEntity enemyCrewEntity, ref bool canTeleport, ref double damageDealt) =>
        Pending.Noted(false);
}
