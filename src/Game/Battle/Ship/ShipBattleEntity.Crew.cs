namespace Orvane.Game.Battle.Ship;

/// <summary>The crew aboard: their rooms, their ways, lifts and teleports.</summary>
public sealed partial class ShipBattleEntity
{
    public void PrepareCharacters() => Pending.Note();
    public void AddCharacterToThisShip(CharacterBattleEntity character) => Pending.Note();

    /// <summary>Gives an android an id that nobody has.</summary>
    public void RegisterAndroidCharacter(OvCharacter record) => Pending.Note();

    /// <summary>The member does its work where it stands: it fights, puts out a fire, repairs or rests.</summary>
    public void CharacterDoAction(CharacterBattleEntity character) => Pending.Note();

    public override void CharacterDie(CharacterEntity characterEntity) => Pending.Note();

    /// <summary>Finds out the room under the member, and tells the rooms that it left and entered.</summary>
    public void SetCharacterCurrentRoom(CharacterBattleEntity character, RoomBattleEntity? room) => Pending.Note();

    public void ChangeRoom(CharacterBattleEntity character, RoomBattleEntity? previousRoom, RoomBattleEntity? newRoom) => Pending.Note();
    public void CharacterChangeTargetRoom(RoomBattleEntity? newTargetRoom, CharacterBattleEntity character) => Pending.Note();

    /// <summary>The cell of the member's place in a room; none when the room is full.</summary>
    public Grid? GetGridForRoomEntry(RoomBattleEntity room, CharacterBattleEntity character) => Pending.Noted<Grid?>(null);

    /// <summary>The way with both its ends, for the caller to change; empty without one.</summary>
    public List<Grid> FindingPathFromStart(Grid? start, Grid? destination) => Pending.Noted<List<Grid>>([]);

    public TeleportRoomEntity? GetClosestTeleportRoomToGrid(Grid? start, bool checkRoomState) => Pending.Noted<TeleportRoomEntity?>(null);
    public Grid? GetClosestTeleportPointToGrid(Grid? start, bool checkRoomState) => Pending.Noted<Grid?>(null);

    /// <summary>None when the ship has no teleport.</summary>
    public List<Grid>? FindPathToTeleportRoomForCharacter(CharacterBattleEntity character) => Pending.Noted<List<Grid>?>(null);

    /// <summary>Lets the member queue for the other ship.</summary>
    public void TeleportCharacter(CharacterBattleEntity character) => Pending.Note();

    public void CharacterReleaseTeleportRoom(CharacterBattleEntity character) => Pending.Note();

    /// <summary>Sends somebody home who has no business here. True when they are gone.</summary>
    public bool CheckRetrieveToOriginalShip(CharacterBattleEntity character, RoomBattleEntity? room, Grid? returnGrid) =>
        Pending.Noted(false);

    /// <summary>Calls the lift at the cell. 0 without a lift there, -1 when it was empty, otherwise the id of who was in it.</summary>
    public int CharacterGettingIntoLiftAtNextGrid(CharacterBattleEntity character, Grid nextGrid) => Pending.Noted(0);

    /// <summary>The same answer without calling.</summary>
    public int GridBelongsToLift(Grid grid) => Pending.Noted(0);

    public void CharacterReleaseLift(CharacterBattleEntity character) => Pending.Note();

    /// <summary>How fast the lift takes the member; 0 outside one.</summary>
    public double GetYSpeedOfCharacterEntity(CharacterBattleEntity character) => Pending.Noted(0d);
}
