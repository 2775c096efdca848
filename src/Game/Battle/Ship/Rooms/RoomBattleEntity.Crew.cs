namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Who is in the room, who is on the way to it, and their places from its left.</summary>
public partial class RoomBattleEntity
{
    /// <summary>Of the room's side and of the other, in the order in which they came.</summary>
    public override List<CharacterBattleEntity> friendlyCharactersInRoom { get; } = [];

    public List<CharacterBattleEntity> enemyCharactersInRoom = [];

    /// <summary>Those who have chosen the room, by their ids. Their order gives them their places.</summary>
    public GenericKeyedCollection<int, CharacterBattleEntity> friendlyTargetingCharacters = new(member => member.Id);

    public GenericKeyedCollection<int, CharacterBattleEntity> enemyTargetingCharacters = new(member => member.Id);

    /// <summary>Those who wait for the teleport or the lift.</summary>
    public List<CharacterBattleEntity> characterQueue = [];

    public List<CharacterBattleEntity> AllTargetableEnemyCharacterEntitiesInRoom => Pending.Noted<List<CharacterBattleEntity>>([]);

    public virtual void CharacterEnter(CharacterBattleEntity characterEntity) => Pending.Note();
    public virtual void CharacterLeave(CharacterBattleEntity characterEntity) => Pending.Note();
    public virtual void CharacterIsKilled(CharacterBattleEntity characterEntity) { }
    public void CharacterCancelTarget(CharacterBattleEntity characterEntity) => Pending.Note();

    /// <summary>-1 when the room is full. On a mirrored ship the places are counted from the right unless asked otherwise.</summary>
    public int GetCharacterPositionFromRoom(CharacterBattleEntity characterEntity, bool getTrue) => Pending.Noted(-1);

    public CharacterBattleEntity? GetAttackableCharacter(bool sameSideWithRoom) => Pending.Noted<CharacterBattleEntity?>(null);

    /// <summary>False when the member would have to come from another ship and there is no way to the room.</summary>
    public bool CheckLinkFromCharacterEntity(CharacterBattleEntity characterEntity) => Pending.Noted(false);

    /// <summary>The room is the next one on the way.</summary>
    public bool IsCharacterInAdjacentRoom(CharacterBattleEntity characterEntity, List<Grid> path) => Pending.Noted(false);
}
