using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>
/// A room that charges, waits until it has something to do, and then does it. Kinds whose action may wait for a delay of their design act
/// when the wait begins and again when it ends, unless they say otherwise.
/// </summary>
public abstract class ReloadRoomEntity : RoomBattleEntity
{
    /// <summary>The room is charged, and asks in each frame whether it may act.</summary>
    [Sync] protected bool isReady;

    protected ReloadRoomEntity() => reloadFunction = true;

    /// <summary>There is something to do now.</summary>
    protected virtual bool CanDo => CanFunction;

    public override void RunActions()
    {
        if (!isWorking) return;
        if (CooldownRemaining <= 0) UpdateProgress();
        Reload();
    }

    public override void StopWorking()
    {
        base.StopWorking();
        ResetProgress();
        isReady = false;
    }

    protected virtual void Reload()
    {
        if (Waits()) return;
        if (!isReady)
        {
            if (CooldownRemaining > 0 || AssignedPower < 1 || !IsFullProgress) return;
            isReady = true;
        }
        if (CanDo) RoomAction();
    }

    protected virtual void RoomAction()
    {
        if (HasWaited()) RoomActivated();
    }

    /// <summary>True when the action may be done; otherwise its wait has begun.</summary>
    protected bool HasWaited()
    {
        int delay = RoomDesign.ActivationDelay;
        if (_isActivating || delay < 1) return true;
        _isActivating = true;
        activateDelay = delay;
        return false;
    }

    /// <summary>Uses up the charge.</summary>
    protected void RoomActivated()
    {
        _isActivating = false;
        isReady = false;
        ResetProgress();
        CooldownRemaining = CooldownTime;
        Room.RoomReport?.activations += 1;
        Battle.View.Activated(this);
    }
}
