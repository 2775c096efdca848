using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Crew;

/// <summary>
/// Commands to go somewhere, and the way there. Positions are sums of rounded steps. On its way the member waits for lifts, and for
/// a teleport when the way leads to the other ship.
/// </summary>
public sealed partial class CharacterBattleEntity
{
    public void GoToRoom(RoomBattleEntity? room)
    {
        // Whoever can't move or come home may hold a command for later: the way to the present target has to replace that.
        bool isUnderWay = room == TargetRoom && preferredTargetRoom == null;
        if (room == null || isUnderWay || currentShip is not { } ship) return;
        Grid? cell = ship.GetGridForRoomEntry(room, this);
        ship.CheckRetrieveToOriginalShip(this, room, cell);
        GoToPoint(cell, room);
    }

    public void GoToGrid(Grid cell)
    {
        if (cell == targetGrid || currentShip is not { } ship) return;
        SetPath(ship.FindingPathFromStart(currentGrid, cell));
        GoToPoint(cell, null);
    }

    /// <summary>The lift that it called is here.</summary>
    public void LiftArrived()
    {
        isWaitingLift = false;
        isBoardingLift = true;
    }

    /// <summary>Somebody who is sent there would come there. Only for the player to see.</summary>
    public bool HasWayTo(RoomBattleEntity room)
    {
        if (currentGrid == null || currentShip is not { } ship || room.BeaconFor(this) != null) return true;
        if (room.shipEntity == ship) return !ship.FindingPathFromStart(currentGrid, room.GetGridByPositionNum(0)).IsEmpty;
        return IsOnAnotherShip ? room.CheckLinkFromCharacterEntity(this) : CanBoardAtOnce || HasWayToTeleport;
    }

    private void ObeyMoveCommand(RoomBattleEntity room)
    {
        if (room.RoomDesign?.RoomType != RoomType.Stealth && !CanTarget && room.OwnerId != OwnerId) return;
        if (!room.CheckLinkFromCharacterEntity(this)) return;
        if (room.GetCharacterPositionFromRoom(this, getTrue: false) == -1) Battle.View.Say(this, CrewReply.RoomIsFull);
        else if (IsOnAnotherShip && room.OwnerId == OwnerId && !CheckForPathing(room)) Battle.View.Say(this, CrewReply.NoPath);
        else
        {
            Battle.View.Say(this, CrewReply.Goes);
            IsManualTargeting = true;
            GoToRoom(room);
        }
    }

    private void GoToPoint(Grid? cell, RoomBattleEntity? room)
    {
        if (currentShip is not { } ship || (cell != null && !ChooseWay(ship, cell, room))) return;
        if (CheckIfNeedToDropFirstGrid()) Path.RemoveAt(0);
        if (Path.Count > 0) CallLift(ship, goToRoom: room != null);
        if (!isTargetingAnotherShip) room?.CanTriggerRecallModule(this);
        StepNone();
    }

    /// <summary>False when no way leads there.</summary>
    private bool ChooseWay(ShipBattleEntity ship, Grid cell, RoomBattleEntity? room)
    {
        if (room != null && IsOnAnotherShip && !isTargetingAnotherShip)
        {
            // Only a teleporter at home can fetch the member. Until one does, it goes on with what it does here.
            isTargetingAnotherShip = true;
            preferredTargetRoom = room;
            return false;
        }
        if (room != null && isTargetingAnotherShip && CanBoardAtOnce && !HasWayToTeleport)
        {
            preferredTargetRoom = IsPaused ? room : null;
            return !IsPaused && BoardAtOnce(ship, cell, room);
        }
        ReadOnlySpan<Grid> way = FindPathToGrid(cell);
        if (!way.IsEmpty && CheckIfNeedToDropFirstGrid()) way = way[1..];
        if (way.IsEmpty && TargetRoom != null && (room == null || !room.CanTriggerRecallModule(this)))
        {
            Battle.View.Say(this, CrewReply.NoPath);
            preferredTargetRoom = room;
            return false;
        }
        if (!isTargetingAnotherShip) ship.CharacterReleaseTeleportRoom(this);
        SetPath(way);
        if (Path.Count == 0 && currentGrid != null && currentGrid.LocalPosition != Position) Path.Add(currentGrid);
        if (Path.Count == 0)
        {
            preferredTargetRoom = room;
            return true;
        }
        targetGrid = cell;
        if (room == null) return true;
        preferredTargetRoom = IsPaused && room != TargetRoom ? room : null;
        if (IsPaused || room == TargetRoom) return true;
        ship.CharacterChangeTargetRoom(room, this);
        TargetRoom = room;
        return true;
    }

    /// <summary>False when something over there keeps the member out: then it goes back to its work.</summary>
    private bool BoardAtOnce(ShipBattleEntity ship, Grid cell, RoomBattleEntity room)
    {
        ship.CharacterChangeTargetRoom(room, this);
        TargetRoom = room;
        targetGrid = cell;
        CastSuperPower();
        if (!IsOnAnotherShip) FollowOwnOrders();
        return IsOnAnotherShip;
    }

    /// <summary>0 is no lift, and the member's own id one that it is in.</summary>
    private void CallLift(ShipBattleEntity ship, bool goToRoom)
    {
        int carried = ship.CharacterGettingIntoLiftAtNextGrid(this, Path[0]);
        if (carried == 0)
        {
            if (!goToRoom) isWaitingLift = false;
            if (currentGrid == null || ship.GridBelongsToLift(currentGrid) != 0) return;
            isWaitingLift = false;
            ship.CharacterReleaseLift(this);
            return;
        }
        if (carried == Id) return;
        if (carried == -1) isWaitingLift = true;
        if (isWaitingLift || currentGrid == null) return;
        Path.Insert(0, currentGrid);
        ship.CharacterReleaseLift(this);
    }

    /// <summary>Settles where the member is without a step.</summary>
    private void StepNone()
    {
        if (Path.Count == 0 || currentShip is not { } ship) return;
        isTurning = false;
        UpdateCell(ship);
        if (Path.Count == 0 || !(OvBattleCharacter!.speed > DistanceTo(Path[0].LocalPosition))) return;
        Arrive();
        if (Path.Count > 0)
        {
            int carried = ship.CharacterGettingIntoLiftAtNextGrid(this, Path[0]);
            if (carried != 0 && carried != Id) WaitForLift();
        }
        else WaitForTeleport(ship);
    }

    private void Move()
    {
        if (Path.Count == 0)
        {
            if (!AdjustLastPosition()) BeginAction();
            return;
        }
        int walks = OvBattleCharacter!.WalkSpeed;
        int runs = OvBattleCharacter.RunSpeed;
        if (walks >= 1)
        {
            for (int i = 0; i < walks; i++)
                if (i == 0 || ShouldBonusWalk()) Walk();
        }
        else if (Status == CharacterStatus.Lift) Walk();
        else if (Stamina >= 1)
        {
            if (runs >= 1 && Status != CharacterStatus.Move)
            {
                Status = CharacterStatus.Move;
                actionCounter = 0;
            }
        }
        else if (Status == CharacterStatus.Move)
        {
            // A member who can only run and is out of breath stays put.
            if (TargetRoom != CurrentRoom && CurrentRoom?.RoomDesign is { IsSingleGrid: false }) GoToRoom(CurrentRoom);
            Walk();
        }
        if (Stamina <= 0 || !ShouldBonusWalk() || walks >= runs) return;
        Stamina--;
        bool hasRun = false;
        for (int i = walks; i < runs; i++)
        {
            if (!ShouldBonusWalk()) continue;
            Walk();
            hasRun = true;
        }
        if (hasRun) React(CollectionTriggerType.Walk, room: CurrentRoom);
    }

    /// <summary>More than one step a frame is for level ground. A lift goes at its own speed.</summary>
    private bool ShouldBonusWalk()
    {
        if (isWaitingLift || Path.Count == 0 || Status is not (CharacterStatus.Move or CharacterStatus.Lift)) return false;
        Vector2Double next = Path[0].LocalPosition;
        if (next.x != Position.x) return true;
        if (next.y != Position.y) Status = CharacterStatus.Lift;
        return false;
    }

    private void Walk()
    {
        if (Path.Count == 0 || currentShip is not { } ship || OvBattleCharacter is not { } record) return;
        Vector2Double next = Path[0].LocalPosition;
        int across = next.x == Position.x ? 0 : next.x < Position.x ? -1 : 1;
        int up = 0;
        if (across != 0 && Status != CharacterStatus.Move)
        {
            Status = CharacterStatus.Move;
            actionCounter = 0;
        }
        if (next.y != Position.y && Math.Abs(next.y - Position.y) > 0.0001)
        {
            Status = CharacterStatus.Lift;
            up = next.y < Position.y ? -1 : 1;
        }
        double step = record.speed * (IsOnAnotherShip ? ship.EnemyMoveSpeedModifier : 1);
        record.speed = step > Math.Abs(next.x - Position.x) ? ship.GetYSpeedOfCharacterEntity(this) : 1;
        if (isTurning)
        {
            Position = next;
            LeaveFirstCell();
            isTurning = false;
        }
        else Position = new(Position.x + BattleMath.Round(step * across, 2), Position.y + BattleMath.Round(record.speed * up, 2));
        UpdateCell(ship);
        IsWorming = CurrentRoom?.RoomDesign is { RoomType: RoomType.Corridor };
        // Nothing slows a lift down: who rides one is there within its own step.
        double reach = up == 0 ? step : Math.Max(step, record.speed);
        if (Path.Count == 0 || !((int)Math.Round(DistanceTo(Path[0].LocalPosition) * 100.0) / 100.0 < reach)) return;
        Arrive();
        if (Path.Count == 0) WaitForTeleport(ship);
        else if (ship.CharacterGettingIntoLiftAtNextGrid(this, Path[0]) != 0) WaitForLift();
    }

    /// <summary>Has come to the next cell, unless the way turns there: then it goes exactly to its middle first.</summary>
    private void Arrive()
    {
        CheckIsTurning();
        if (!isTurning) LeaveFirstCell();
    }

    private void LeaveFirstCell()
    {
        previousGrid = Path[0];
        Path.RemoveAt(0);
    }

    private void CheckIsTurning()
    {
        if (Path.Count <= 1)
        {
            isTurning = false;
            return;
        }
        Vector2Double one = Path[0].LocalPosition;
        Vector2Double two = Path[1].LocalPosition;
        if (one.x != two.x && one.y != two.y) isTurning = false;
        else if (Math.Abs(one.x == two.x ? Position.x - two.x : Position.y - two.y) > 0.001) isTurning = true;
    }

    private void WaitForLift()
    {
        isWaitingLift = true;
        Status = CharacterStatus.Stand;
    }

    private void WaitForTeleport(ShipBattleEntity ship)
    {
        if (IsOnAnotherShip == isTargetingAnotherShip) return;
        Status = CharacterStatus.Stand;
        ship.TeleportCharacter(this);
    }

    private void UpdateCell(ShipBattleEntity ship)
    {
        Grid? under = ship.ConvertPositionToGrid(Position);
        if (under == currentGrid) return;
        currentGrid = under;
        ship.SetCharacterCurrentRoom(this, null);
    }

    private bool AdjustLastPosition()
    {
        if (previousGrid == null || previousGrid != currentGrid || DistanceTo(previousGrid.LocalPosition) <= 0.0001f) return false;
        Position = previousGrid.LocalPosition;
        return true;
    }

    /// <summary>Leads to the cell, or to a teleport when the cell is on the other ship.</summary>
    private ReadOnlySpan<Grid> FindPathToGrid(Grid cell) => IsOnAnotherShip == isTargetingAnotherShip
        ? currentShip!.FindingPathFromStart(currentGrid, cell)
        : currentShip!.FindPathToTeleportRoomForCharacter(this);

    /// <summary>The member is nearer to the second cell of its way than the first one is.</summary>
    private bool CheckIfNeedToDropFirstGrid() =>
        Path.Count >= 2 && DistanceTo(Path[1].LocalPosition) <= Vector2Double.RoundedDistance(Path[0].LocalPosition, Path[1].LocalPosition);

    private void SetPath(ReadOnlySpan<Grid> way)
    {
        Path.Clear();
        Path.AddRange(way);
    }

    /// <summary>
    /// For a member aboard the enemy's ship: whether the room can be
    /// reached from a teleport of its own. Rooms that can't are remembered.
    /// </summary>
    private bool CheckForPathing(RoomBattleEntity room)
    {
        if (ShipBattleEntity is not { } home || noPathRoom.Contains(room)) return false;
        if (home.GetClosestTeleportPointToGrid(home.GetGridForRoomEntry(room, this), checkRoomState: true) is not { } point) return false;
        if (!home.FindingPathFromStart(point, room.GetGridByPositionNum(room.GetCharacterPositionFromRoom(this, getTrue: true))).IsEmpty)
            return true;
        noPathRoom.Add(room);
        return false;
    }

    private bool CheckReturnTeleport() => !IsOnAnotherShip || isTargetingAnotherShip
        || (currentShip is { } ship && TargetRoom is { } target
            && ship.CheckRetrieveToOriginalShip(this, target, ship.GetGridForRoomEntry(target, this)));
}
