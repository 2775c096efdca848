namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Makes androids that fight for the ship.</summary>
public sealed class AndroidRoomEntity : ReloadRoomEntity
{
    /// <summary>Those that are alive.</summary>
    public List<CharacterBattleEntity> activeAndroids = [];
}
