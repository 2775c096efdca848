namespace Orvane.Game.Battle.Ship.Rooms.Weapons;

/// <summary>Makes an enemy room attack this one. It needs no charge, only its pause between two hacks.</summary>
public sealed class HackerRoomEntity : WeaponRoomEntity
{
    protected override bool CanShoot => (TargetRoom is { Id: not 0 } || !NeedsTarget) && HasCharge;

    protected override bool KeepsTarget(ActionTypeDesign action) =>
        TargetRoom?.RoomDesign?.HasFlag(RoomFlags.RequireTarget) == true && base.KeepsTarget(action);

    /// <summary>Of several rooms it takes one that aims: the others have nothing to turn on it.</summary>
    protected override bool AimAtOneOf(List<RoomBattleEntity> candidates)
    {
        if (candidates.Exists(static room => room.RoomDesign.HasFlag(RoomFlags.RequireTarget)))
            candidates.RemoveAll(static room => !room.RoomDesign.HasFlag(RoomFlags.RequireTarget));
        return base.AimAtOneOf(candidates);
    }

    protected override void BattleEvent()
    {
        if (AssignedPower < 1 || Waits()) return;
        if (!CanShoot || IsKeptFrom(TargetRoom) || BeginsActivation()) return;
        Pay(AmmoItem);
        ActivateHack();
    }

    /// <summary>One that was hacked turns its own hack back.</summary>
    private void ActivateHack()
    {
        if (ForcedTargetRoom != null) TargetRoom = ForcedTargetRoom;
        ForcedTargetRoom = null;
        TargetRoom?.ForcedTargetRoom = this;
        hasAttackedTarget = true;
        ResetProgress();
        CooldownRemaining = CooldownTime;
    }
}
