using Orvane.Game.Battle.Simulation;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Battle.Ship.Rooms.Weapons;

/// <summary>The room that it aims at: by its orders, or by the player's hand.</summary>
public partial class WeaponRoomEntity
{
    /// <summary>Below this, nobody can aim at the enemy ship.</summary>
    private const int LeastExposed = -2;

    [Sync] private readonly TargetMemory previousTargets = new();

    private RoomBattleEntity? _targetRoom;

    /// <summary>
    /// A new captain learns to aim it: no order does that for them. Its first command tells so, since whoever watches the battle, or judges
    /// it, knows no more.
    /// </summary>
    [Sync] public bool IsLesson { get; private set; }

    /// <summary>What the player told it to hit is torn open, and they have told it nothing since that it has yet to obey.</summary>
    public bool IsAimedInVain =>
        IsManualTargeting && TargetRoom is { IsDisabled: true } && DesiredTargetRoom == null && !HasCommandsLeft;

    /// <summary>The target has had a volley since it was chosen.</summary>
    [Sync] protected bool hasAttackedTarget;

    /// <summary>A volley under way keeps its target.</summary>
    public override RoomBattleEntity? TargetRoom
    {
        get => _targetRoom;
        set
        {
            if (value != null && NeedsTarget && IsInVolley) return;
            if (value != _targetRoom) hasAttackedTarget = false;
            if (_targetRoom != null) _targetRoom.NumberOfTargetingRooms--;
            _targetRoom = value;
            Room.TargetRoomId = value?.Id ?? 0;
            if (value == null) return;
            value.NumberOfTargetingRooms++;
            previousTargets.Add(value);
        }
    }

    protected bool CanTarget => EnemyShip.ExposeValue >= LeastExposed;

    private bool IsInVolley => volley > 0 && volley < MissileDesign?.Volley;

    /// <summary>With ammunition that is used up it would stay silent for the rest of the fight, though it has some of its own.</summary>
    private bool HoldsNothing => AmmoItem is { Quantity: < 1 } && (volley == 0 || volley == maxVolley) && RoomDesign.HasOwnShots;

    protected override bool CanObey => base.CanObey && !_isActivating;

    public override void RunCommand(OvCommand psCommand)
    {
        switch (psCommand.CommandType)
        {
            case BattleCommandType.SetItem:
                ManualSetAmmo(ItemOf(psCommand));
                IsManualItem = true;
                break;
            case BattleCommandType.SetTarget:
                RoomBattleEntity? target = psCommand.target as RoomBattleEntity;
                if (target != null && !CanTarget && target.RoomDesign?.RoomType != RoomType.Stealth) break;
                if (target == null && (IsLesson || TargetRoom is { IsDisabled: true })) Disown(psCommand);
                // Without one it chooses by itself again.
                IsManualTargeting = target != null;
                DesiredTargetRoom = target;
                if (target == null) TargetRoom = null;
                IsLesson = false;
                break;
            default:
                if (BattleCommands.IsLesson(psCommand))
                {
                    IsLesson = true;
                    TargetRoom = null;
                }
                base.RunCommand(psCommand);
                break;
        }
    }

    public override void AICheck()
    {
        base.AICheck();
        if (HoldsNothing) ManualSetAmmo(null);
        if (IsManualTargeting)
        {
            if (DesiredTargetRoom == null || IsInVolley) return;
            TargetRoom = DesiredTargetRoom;
            DesiredTargetRoom = null;
        }
        else if (!IsLesson) TargetEventChoose();
    }

    /// <summary>
    /// The weapon would have stayed silent: the game frees it and gives back the power that the lesson took. The player has decided
    /// nothing.
    /// </summary>
    private void Disown(OvCommand release)
    {
        release.manual = false;
        if (IsLesson)
            foreach (OvCommand command in ShipBattleEntity!.manualCommands)
                if (command.Frame == release.Frame && command.CommandType == BattleCommandType.SetPower) command.manual = false;
        ShipBattleEntity!.CountCommands();
    }

    private void TargetEventChoose()
    {
        foreach (BattleOrder order in new OrderWalk(Battle, Room.targetActionList, this, ref skipTargetCommands))
            if (TargetEvent(order)) return;
    }

    /// <summary>True when the order has settled the target, even on none.</summary>
    private bool TargetEvent(BattleOrder order)
    {
        ActionTypeDesign action = order.Action;
        switch (action.ActionTypeKey)
        {
            case "SetNoTarget":
                TargetRoom = null;
                return true;
            case "TargetCurrentTarget": return TargetRoom is { CanFunction: true };
            case "TargetAnotherTarget" when TargetRoom == null: return false;
            case "TargetConditionRoom": return AimAtOneThatMeets(order.Condition);
        }
        using ListStack<RoomBattleEntity>.Loan rooms = Battle.RoomLists.Lend();
        if (action.ActionTypeKey == "TargetAnotherTarget") AddNext(rooms.List, TargetRoom!, order.Condition);
        else if (KeepsTarget(action)) return true;
        else Battle.GetValidRoomsFromRoomActionType(rooms.List, this, action, targetDestruction: false);
        return AimAtOneOf(rooms.List);
    }

    private bool AimAtOneThatMeets(ConditionTypeDesign condition)
    {
        using ListStack<int>.Loan ids = Battle.IdLists.Lend();
        Battle.AddIdsThatSatisfy(condition, this, ids.List);
        using ListStack<RoomBattleEntity>.Loan rooms = Battle.RoomLists.Lend();
        foreach (int id in ids)
            if (Battle.FindRoomEntityByRoomId(id) is { CanFunction: true } room && room.OwnerId != OwnerId) rooms.List.Add(room);
        return AimAtOneOf(rooms.List);
    }

    /// <summary>The order means the present target, and nothing comes before it. So it is in most frames.</summary>
    private bool KeepsTarget(ActionTypeDesign action) =>
        TargetRoom is { } target && BattleFrameController.Means(action, this, target);

    private bool AimAtOneOf(List<RoomBattleEntity> candidates)
    {
        if (candidates.Count == 0) return false;
        if (TargetRoom != null && candidates.Contains(TargetRoom)) return true;
        RoomBattleEntity choice = Battle.Choose(candidates, 0, 0)!;
        if (choice.shipEntity == shipEntity) return false;
        if (CanTarget) TargetRoom = choice;
        else
        {
            // What hides the ship can always be found. Of several it keeps the last, and the others count as aimed at.
            foreach (RoomBattleEntity cloak in EnemyShip.RoomsOfType(RoomType.Stealth)) TargetRoom = cloak;
        }
        return true;
    }

    private void AddNext(List<RoomBattleEntity> rooms, RoomBattleEntity target, ConditionTypeDesign condition)
    {
        Battle.GetValidRoomsOfSameRoomTargetType(rooms, this, target, target.RoomDesign.RoomType, CategoryType.None,
            targetDestruction: true);
        previousTargets.KeepNext(rooms, target.CanFunction ? target : null, hasAttackedTarget, condition, this);
    }
}
