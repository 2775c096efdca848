using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>
/// The room's share of the ship's power. Only <see cref="AssignPower"/> changes it; whoever calls that has taken the difference from the
/// ship before, or gives it back.
/// </summary>
public partial class RoomBattleEntity
{
    /// <summary>The power that the player has given it.</summary>
    [Sync] private int targetEnergy;

    [Sync] protected bool isWorking = true;

    /// <summary>The room's action is under way; its power can't be changed meanwhile.</summary>
    [Sync] protected bool hasActivated;

    /// <summary>How many frames the room waits before its action.</summary>
    [Sync] protected int activateDelay;

    [Sync] protected bool _isActivating;

    /// <summary>The power that orders have given it, though it may have lost some since.</summary>
    [Sync] public int OrderedPower { get; private set; }

    /// <summary>False while the room's action is under way.</summary>
    public bool CanSetPower => !hasActivated && activateDelay < 1;

    /// <summary>
    /// Once the player has moved power, a room that has lost some takes it back: up to what they gave it, or to what orders gave it before.
    /// </summary>
    public bool IsRecovering => ShipBattleEntity is { IsManualPower: true } ship && AvailableSystemPower > AssignedPower && (IsManualPower
        ? targetEnergy > AssignedPower && ship.TotalPowerAvailable > 0
        : OrderedPower > AssignedPower && ship.TotalPowerAvailable > ship.PowerInHand);

    /// <summary>As much of the design's capacity as the room has power for.</summary>
    protected double PoweredCapacity =>
        RoomDesign is { MaxSystemPower: > 0 } design ? (double)(design.Capacity * AssignedPower) / design.MaxSystemPower : 0;

    /// <summary>A frame of the wait before its action has passed. False when there is none left.</summary>
    protected bool Waits()
    {
        if (activateDelay < 1) return false;
        activateDelay--;
        return true;
    }

    public override void RunCommand(OvCommand psCommand)
    {
        if (psCommand.CommandType != BattleCommandType.SetPower || !CanSetPower || ShipBattleEntity is not { } ship) return;
        ship.IsManualPower = true;
        ship.OvBattleShip?.ShipReport?.hasMovedPower = true;
        IsManualPower = true;
        int wanted = Math.Max(psCommand.Parameter, 0);
        int before = AssignedPower, inHand = ship.PowerInHand;
        if (wanted > before) AssignPower(before + ship.AcquireForPower(Math.Min(wanted, AvailableSystemPower) - before));
        else if (wanted >= MaxPowerGenerated)
        {
            ship.ReleasePower(before - wanted);
            AssignPower(wanted);
        }
        targetEnergy = AssignedPower;
        ship.PowerInHand = Math.Max(0, inHand + before - targetEnergy);
        if (targetEnergy != before) Battle.View.Sound($"energy{targetEnergy}", this);
    }

    /// <summary>
    /// Orders about power count until the player moves some, in whichever room. Then they only wake rooms that have been given none so far,
    /// such as a turret without a target.
    /// </summary>
    public override void AICheck()
    {
        if (!RoomDesign.HasFlag(RoomFlags.RequirePower)) return;
        if (ShipBattleEntity is { IsManualPower: true } && OrderedPower + targetEnergy > 0) RecoverManualEnergy();
        else EnergyActionChoose();
    }

    /// <summary>Gives the room so much power, in whole units.</summary>
    public virtual void AssignPower(int value)
    {
        if (value < 1 && AssignedPower > 0) StopWorking();
        if (value >= 1 && AssignedPower < 1) KeepWorking();
        Room.AssignedPower = value;
    }

    public override void KeepWorking() => isWorking = true;

    public override void StopWorking()
    {
        ResetActivation();
        isWorking = false;
    }

    protected void ResetActivation()
    {
        activateDelay = 0;
        _isActivating = false;
        hasActivated = false;
    }

    /// <summary>One unit a frame.</summary>
    private void RecoverManualEnergy()
    {
        if (IsRecovering) AssignPower(AssignedPower + ShipBattleEntity!.AcquireForPower(1));
    }

    private void EnergyActionChoose()
    {
        int passedOver = 0;
        foreach (BattleOrder order in new OrderWalk(Battle, Room.setPowerActionList, this, ref passedOver))
            if (EnergyEvent(order.Action)) return;
    }

    /// <summary>False when the order can't be carried out now, so that the next one may be.</summary>
    private bool EnergyEvent(ActionTypeDesign action)
    {
        if (!CanSetPower) return false;
        if (action.ActionTypeKey == "KeepCurrentPower" || action.ActionTypeCategory != ActionTypeCategory.SetPower
            || ShipBattleEntity is not { } ship) return true;
        int value = action.ActionTypeParameterValue, has = AssignedPower;
        int wanted = action.ActionTypeParameterRelativity switch
        {
            ActionTypeParameterRelativity.Absolute => Math.Clamp(value, 0, Math.Max(0, AvailableSystemPower)),
            // A damaged room may hold more than it can use now; asking for more takes nothing away.
            ActionTypeParameterRelativity.Relative when value > 0 => Math.Max(has, Math.Min(has + value, AvailableSystemPower)),
            ActionTypeParameterRelativity.Relative => Math.Max(0, has + value),
            _ => has,
        };
        if (wanted > has)
        {
            AssignPower(has + ship.AcquireForPower(Math.Min(wanted - has, ship.TotalPowerAvailable - ship.PowerInHand)));
            OrderedPower = Math.Max(OrderedPower, AssignedPower);
            IsManualPower = false;
        }
        else if (wanted < has)
        {
            AssignPower(wanted);
            ship.ReleasePower(has - wanted);
            OrderedPower = wanted;
        }
        return true;
    }
}
