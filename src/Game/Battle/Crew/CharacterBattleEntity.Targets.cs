using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Crew;

/// <summary>Where the member's orders send it.</summary>
public sealed partial class CharacterBattleEntity
{
    private const int Farthest = 99_999_999;

    [Sync] private readonly TargetMemory previousTargets = new();

    /// <summary>An order has named rooms by a condition; from then on, beacons that call the crew count.</summary>
    [Sync] private bool checkForRecallBeacons;

    /// <summary>Gives it the orders of its design, in place of any that it had.</summary>
    public void TakeNewActions(IEnumerable<CharacterDesignAction> designActions) => Character?.Follow(designActions);

    public override void AICheck()
    {
        if (TargetRoom is { } target && target.OwnerId != OwnerId && target.shipEntity != currentShip) CheckWayAcross(target);
        if (!IsManualTargeting && !isBoardingLift) TargetEventChoose();
    }

    /// <summary>
    /// No teleport leads into an enemy's room that is torn open, and one that is torn open itself leads nowhere. Then the member takes
    /// another one, or goes back to its work.
    /// </summary>
    private void CheckWayAcross(RoomBattleEntity target)
    {
        bool isInVain = IsManualTargeting && target.IsDisabled;
        if (!isInVain && (!isTargetingAnotherShip || LeadsToTeleport)) return;
        if (!isInVain && (HasWayToTeleport || CanBoardAtOnce))
        {
            GoToPoint(targetGrid, target);
            return;
        }
        if (IsManualTargeting) Battle.View.Say(this, isInVain ? CrewReply.TornOpen : CrewReply.NoPath);
        FollowOwnOrders();
    }

    /// <summary>What the player told the member counts no more. At home, and without orders of its own, it goes back to its work.</summary>
    private void FollowOwnOrders()
    {
        IsManualTargeting = false;
        isManualUsePower = false;
        RoomBattleEntity? work = IsOnAnotherShip || OriginRoom?.HasPlaceFor(this) == false ? TargetRoom : OriginRoom;
        if (work == null || work.shipEntity == currentShip) GoToRoom(work);
        else TakeOtherPlace();
    }

    /// <summary>Somebody else has taken its place at home while it was on its way to the enemy.</summary>
    private void TakeOtherPlace()
    {
        using ListStack<RoomBattleEntity>.Loan rooms = Battle.RoomLists.Lend();
        foreach (RoomBattleEntity room in currentShip!.RoomEntitiesWithHp) AddIfOpen(rooms.List, room);
        ChooseOwnRoom(rooms.List);
    }

    private void TargetEventChoose()
    {
        if (Character is not { } record) return;
        foreach (BattleOrder order in new OrderWalk(Battle, record.targetActionList, this, ref skipTargetCommands))
            if (TargetEvent(order)) return;
    }

    /// <summary>True when the order has taken effect.</summary>
    private bool TargetEvent(BattleOrder order)
    {
        ActionTypeDesign action = order.Action;
        if (Stamina <= 0 && OvBattleCharacter is not { WalkSpeed: > 0 }) return false;
        if (action.ActionTypeKey == "TargetCurrentTarget")
        {
            if (TargetRoom is not { } current || !current.IsOpenTo(this)) return false;
            CheckReturnTeleport();
            return true;
        }
        using ListStack<RoomBattleEntity>.Loan found = Battle.RoomLists.Lend();
        List<RoomBattleEntity> rooms = found.List;
        ConditionTypeCategory side = AddMeantRooms(rooms, order);
        if (rooms.Count == 0) return false;
        if (TargetRoom is { CanFunction: true } kept && rooms.Contains(kept) && CheckReturnTeleport()) return Keeps(kept);
        rooms.Sort(static (one, other) => one.Id.CompareTo(other.Id));
        for (int i = rooms.Count - 1; i >= 0; i--)
            if (rooms[i].GetCharacterPositionFromRoom(this, getTrue: false) == -1) rooms.RemoveAt(i);

        bool wantsOther = action.ActionTypeKey == "TargetAnotherTarget" && TargetRoom != null;
        bool wantsEnemy = side == ConditionTypeCategory.EnemyShip || (wantsOther && TargetRoom!.OwnerId != OwnerId);
        RoomBattleEntity? choice;
        if (IsOnAnotherShip)
            choice = wantsEnemy ? Nearest(rooms)
                : side == ConditionTypeCategory.CurrentRoom ? rooms.FirstOrDefault()
                : ShipBattleEntity is { Cloaking: false } home ? Nearest(rooms, home) : null;
        else if (wantsEnemy) choice = rooms.Count > 0 && (HasWayToTeleport || CanBoardAtOnce) ? Battle.Choose(rooms, 0, 0) : null;
        else if (side == ConditionTypeCategory.YourShip || wantsOther) return ChooseOwnRoom(rooms);
        else choice = rooms.FirstOrDefault();
        if (choice != null) TargetRoomDecided(choice);
        return choice != null;
    }

    /// <summary>The rooms that the order means, and on which side they are.</summary>
    private ConditionTypeCategory AddMeantRooms(List<RoomBattleEntity> rooms, BattleOrder order)
    {
        ActionTypeDesign action = order.Action;
        ConditionTypeCategory side = action.ConditionTypeCategory;
        switch (action.ActionTypeKey)
        {
            case "TargetConditionRoom":
                checkForRecallBeacons = true;
                AddThoseThatMeet(order.Condition, rooms);
                if (rooms is [.., var last])
                    side = last.OwnerId == OwnerId ? ConditionTypeCategory.YourShip : ConditionTypeCategory.EnemyShip;
                break;
            case "TargetAnotherTarget":
                if (TargetRoom is { } target) AddNext(rooms, target, order.Condition);
                break;
            default:
                if (side == ConditionTypeCategory.OriginRoom) AddIfOpen(rooms, OriginRoom);
                else if (side != ConditionTypeCategory.CurrentRoom)
                    Battle.GetValidRoomsFromCharacterActionType(rooms, this, action, targetDestruction: false);
                else if (CurrentRoom?.RoomDesign is { IsSingleGrid: false }) AddIfOpen(rooms, CurrentRoom);
                break;
        }
        return side;
    }

    private void AddThoseThatMeet(ConditionTypeDesign condition, List<RoomBattleEntity> rooms)
    {
        using ListStack<int>.Loan ids = Battle.IdLists.Lend();
        Battle.AddIdsThatSatisfy(condition, this, ids.List);
        foreach (int id in ids) AddIfOpen(rooms, Battle.FindRoomEntityByRoomId(id));
    }

    private bool Keeps(RoomBattleEntity target)
    {
        if ((target.OwnerId == OwnerId ? target.friendlyTargetingCharacters : target.enemyTargetingCharacters).Contains(this)) return true;
        if (target.GetCharacterPositionFromRoom(this, getTrue: false) == -1) return false;
        target.CanTriggerRecallModule(this);
        return true;
    }

    private void TargetRoomDecided(RoomBattleEntity room)
    {
        if (room.OwnerId != OwnerId && !CanTarget && EnemyShip is { } enemy)
        {
            // What hides the ship can always be found.
            if (enemy.RoomsOfType(RoomType.Stealth) is not [var cloak, ..]) return;
            TargetRoom = cloak;
            if (CurrentRoom == cloak
                && cloak.enemyCharactersInRoom.Exists(static member => member is { IsAlive: true, IsInvulnerable: false, Cloaking: false }))
                cloak.TriggerModules(this);
            return;
        }
        if (room.OwnerId == OwnerId && Path.Count > 0) room.CanTriggerRecallModule(this);
        GoToRoom(room);
    }

    /// <summary>The nearest room on the ship where the member is; on its home, if given, from the teleport where it would arrive.</summary>
    private RoomBattleEntity? Nearest(List<RoomBattleEntity> rooms, ShipBattleEntity? home = null)
    {
        RoomBattleEntity? best = null;
        int shortest = Farthest;
        foreach (RoomBattleEntity room in rooms)
        {
            if (noPathRoom.Contains(room) || LengthTo(room, home) is not { } length) previousTargets.Add(room);
            else if (length == 0) ForgetUnreachable(room);
            else if (length < shortest)
            {
                shortest = length;
                best = room;
            }
        }
        return best;
    }

    /// <summary>0 without a way; null when no teleport at home works.</summary>
    private int? LengthTo(RoomBattleEntity room, ShipBattleEntity? home)
    {
        Grid? place = room.GetGridByPositionNum(room.GetCharacterPositionFromRoom(this, getTrue: true));
        if (home == null) return currentShip!.FindingPathFromStart(currentGrid, place).Length;
        return home.GetClosestTeleportPointToGrid(place, checkRoomState: true) is { } point
            ? home.FindingPathFromStart(point, place).Length : null;
    }

    /// <summary>The nearest room of its own ship. One beside it comes first, then one with a beacon that calls it.</summary>
    private bool ChooseOwnRoom(List<RoomBattleEntity> rooms)
    {
        RoomBattleEntity? best = null;
        int shortest = Farthest;
        bool isBeside = false, hasBeacon = false;
        foreach (RoomBattleEntity room in rooms)
        {
            int place = room.GetCharacterPositionFromRoom(this, getTrue: true);
            if (place == -1) continue;
            bool calls = checkForRecallBeacons && HasRecallModule(room);
            if (noPathRoom.Contains(room))
            {
                if (calls) best = room;
                previousTargets.Add(room);
                continue;
            }
            ReadOnlySpan<Grid> way = currentShip!.FindingPathFromStart(currentGrid, room.GetGridByPositionNum(place));
            if (way.IsEmpty)
            {
                if (!HasRecallModule(room)) ForgetUnreachable(room);
                continue;
            }
            bool adjoins = room.IsCharacterInAdjacentRoom(this, way);
            bool isShorter = way.Length < shortest;
            bool isBetter = isShorter ? adjoins || calls || !hasBeacon : calls && !hasBeacon && !adjoins && !isBeside;
            if (!isBetter) continue;
            best = room;
            shortest = way.Length;
            isBeside = isShorter && adjoins;
            hasBeacon = calls && !isBeside;
        }
        best ??= CalledBy(rooms);
        if (best != null) TargetRoomDecided(best);
        return best != null;
    }

    /// <summary>No way leads to any of the rooms, but one of their beacons may fetch the member.</summary>
    private RoomBattleEntity? CalledBy(List<RoomBattleEntity> rooms)
    {
        foreach (RoomBattleEntity room in rooms)
        {
            if (!room.CanTriggerRecallModule(this)) continue;
            previousTargets.Add(room);
            return room;
        }
        return null;
    }

    private void AddNext(List<RoomBattleEntity> rooms, RoomBattleEntity target, ConditionTypeDesign condition)
    {
        Battle.GetValidRoomsOfSameRoomTargetType(rooms, this, target, target.RoomDesign.RoomType, CategoryType.None,
            targetDestruction: true);
        previousTargets.KeepNext(rooms, target.IsOpenTo(this) ? target : null, IsDoneThere, condition, this);
    }

    private bool HasWayToTeleport => currentShip?.GetClosestTeleportPointToGrid(currentGrid, checkRoomState: false) != null;

    /// <summary>The member is on its way to a teleport, or waits there.</summary>
    private bool LeadsToTeleport => (Path.Count > 0 ? Path[^1] : currentGrid)?.RoomEntity is TeleportRoomEntity { IsDisabled: false };

    private void AddIfOpen(List<RoomBattleEntity> rooms, RoomBattleEntity? room)
    {
        if (room != null && room.IsOpenTo(this)) rooms.Add(room);
    }

    private void ForgetUnreachable(RoomBattleEntity room)
    {
        noPathRoom.Add(room);
        previousTargets.Add(room);
    }

    private static bool HasRecallModule(RoomBattleEntity room)
    {
        foreach (ModuleEntity module in room.modules)
            if (module is RecallModuleEntity { IsAlive: true }) return true;
        return false;
    }
}
