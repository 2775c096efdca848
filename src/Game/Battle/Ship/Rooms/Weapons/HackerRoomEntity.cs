namespace Orvane.Game.Battle.Ship.Rooms.Weapons;

/// <summary>Makes an enemy room attack this one. It needs no charge, only its pause between two hacks.</summary>
public sealed class HackerRoomEntity : WeaponRoomEntity
{
    protected override bool CanShoot => (TargetRoom is { Id: not 0 } || !NeedsTarget) && HasCharge;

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
