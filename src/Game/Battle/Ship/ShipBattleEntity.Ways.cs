using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Battle.Ship;

/// <summary>Ways over the ship, its teleports and its lifts.</summary>
public sealed partial class ShipBattleEntity
{
    private FoundWays? _cachedPath;

    /// <summary>The way with both its ends; empty without one, and so between two ships.</summary>
    public ReadOnlySpan<Grid> FindingPathFromStart(Grid? start, Grid? destination) =>
        start?.shipEntity == this && destination?.shipEntity == this
            ? (_cachedPath ??= new(gridMap!)).Between(start, destination)
            : default;

    /// <summary>The nearest teleport that can be reached, and is not torn open. Some ask only for one that works now.</summary>
    public TeleportRoomEntity? GetClosestTeleportRoomToGrid(Grid? start, bool checkRoomState)
    {
        TeleportRoomEntity? best = null;
        int shortest = int.MaxValue;
        foreach (RoomBattleEntity room in RoomsOfType(RoomType.Teleport))
        {
            if (room is not TeleportRoomEntity { Room.RoomStatus: RoomStatus.Normal, IsDisabled: false } teleport) continue;
            if (checkRoomState && teleport is not { IsAlive: true, CanFunction: true, IsPaused: false, AssignedPower: > 0 }) continue;
            if (start?.RoomEntity == teleport) return teleport;
            int length = FindingPathFromStart(start, teleport.teleportGrid).Length;
            if (length == 0 || length >= shortest) continue;
            shortest = length;
            best = teleport;
        }
        return best;
    }

    public Grid? GetClosestTeleportPointToGrid(Grid? start, bool checkRoomState) =>
        GetClosestTeleportRoomToGrid(start, checkRoomState)?.teleportGrid;

    public bool IsRoomLinkedToTeleport(RoomEntity room) =>
        GetClosestTeleportPointToGrid(room.GetGridByPositionNum(0), checkRoomState: false) != null;

    /// <summary>Empty when the ship has no teleport; only the member's cell when none can be reached.</summary>
    public ReadOnlySpan<Grid> FindPathToTeleportRoomForCharacter(CharacterBattleEntity character)
    {
        if (RoomsOfType(RoomType.Teleport).Count == 0) return default;
        Grid? from = character.currentGrid;
        return FindingPathFromStart(from, GetClosestTeleportPointToGrid(from, WantsHome(character)) ?? from);
    }

    /// <summary>Lets the member queue for the other ship.</summary>
    public void TeleportCharacter(CharacterBattleEntity character)
    {
        Grid? from = character.IsOnAnotherShip ? character.targetGrid : character.currentGrid;
        if (character.isTargetingAnotherShip) GetClosestTeleportRoomToGrid(from, WantsHome(character))?.CharacterAskForQueue(character);
    }

    public void CharacterReleaseTeleportRoom(CharacterBattleEntity character)
    {
        foreach (RoomBattleEntity room in RoomsOfType(RoomType.Teleport)) room.CharacterLeaveQueue(character);
    }

    /// <summary>Calls somebody home who boarded the other ship. True when they are back.</summary>
    public bool CheckRetrieveToOriginalShip(CharacterBattleEntity character, RoomBattleEntity? room, Grid? returnGrid) =>
        character is { IsOnAnotherShip: true, isTargetingAnotherShip: false } && room != null
        && battle.RetrieveToShip(this, character, room, returnGrid);

    /// <summary>Calls the lift at the cell. 0 without a lift there, -1 when it was empty, otherwise the id of who was in it.</summary>
    public int CharacterGettingIntoLiftAtNextGrid(CharacterBattleEntity character, Grid nextGrid)
    {
        if (LiftAt(nextGrid) is not { } lift) return 0;
        if (GetLiftEntityByCharacter(character) != lift) LeaveOtherLifts(character, lift);
        int carried = lift.TakingCharacter?.Id ?? -1;
        lift.CharacterCalledLift(character);
        return carried;
    }

    /// <summary>The id of the member whom the lift at that cell takes; -1 for nobody, 0 without a lift. The lift isn't called.</summary>
    public int GridBelongsToLift(Grid grid) => LiftAt(grid) is { } lift ? lift.TakingCharacter?.Id ?? -1 : 0;

    public void CharacterReleaseLift(CharacterBattleEntity character)
    {
        foreach (LiftBattleEntity lift in battleLifts) lift.CharacterLeaveLift(character);
    }

    /// <summary>Whoever thinks again about where to go keeps their place in the queue.</summary>
    private void LeaveOtherLifts(CharacterBattleEntity character, LiftBattleEntity called)
    {
        foreach (LiftBattleEntity lift in battleLifts)
            if (lift != called) lift.CharacterLeaveLift(character);
    }

    /// <summary>How fast the lift takes the member; 0 outside one.</summary>
    public double GetYSpeedOfCharacterEntity(CharacterBattleEntity character)
    {
        foreach (LiftBattleEntity lift in battleLifts)
            if (lift.TakingCharacter?.Id == character.Id) return lift.Speed;
        return 0;
    }

    /// <summary>A car for each shaft.</summary>
    public override void BuildLiftWithSortedDictionary(IReadOnlyDictionary<int, List<RoomEntity>> liftDictionary)
    {
        battleLifts.Clear();
        IEnumerable<List<RoomEntity>> shafts = LiftShafts.Of(liftDictionary.Values.SelectMany(static column => column),
            static lift => (lift.Room!.Column, lift.Room.Row));
        foreach (List<RoomEntity> shaft in shafts)
            battleLifts.Add(new(this, shaft));
    }

    private static bool WantsHome(CharacterBattleEntity character) => character is { IsOnAnotherShip: true, isTargetingAnotherShip: false };

    private LiftBattleEntity? LiftAt(Grid cell)
    {
        foreach (LiftBattleEntity lift in battleLifts)
            if (lift.TracksContainsGrid(cell)) return lift;
        return null;
    }

    private LiftBattleEntity? GetLiftEntityByCharacter(CharacterBattleEntity character)
    {
        foreach (LiftBattleEntity lift in battleLifts)
            if ((character.currentGrid is { } cell && lift.TracksContainsGrid(cell)) || lift.TakingCharacter?.Id == character.Id)
                return lift;
        return null;
    }
}
