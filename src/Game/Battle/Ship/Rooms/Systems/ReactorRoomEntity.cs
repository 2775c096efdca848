using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Makes the ship's power, as much as it has whole hit points. While it is protected it makes none.</summary>
public sealed class ReactorRoomEntity : RoomBattleEntity
{
    /// <summary>How many whole units the room feeds into the ship now.</summary>
    [Sync] private int supportingEnergy;

    public override int TotalPowerGenerated => supportingEnergy;

    public override int InvulnerableCount
    {
        get;
        set
        {
            if (value >= 1 && field < 1) UpdatePower(0);
            else if (value == 0 && field > 0) UpdatePower(WholePoints);
            field = value;
        }
    }

    public override void PrepareForBattle()
    {
        base.PrepareForBattle();
        if (Room.RoomStatus == RoomStatus.Building) return;
        supportingEnergy = Room.MaxPowerGeneratable / 100;
        ShipBattleEntity?.ReportEnergyGenerated(supportingEnergy);
    }

    public override void ReceiveDamage(int totalDamage)
    {
        base.ReceiveDamage(totalDamage);
        UpdatePower(WholePoints);
    }

    public override void RepairRoom(int repair)
    {
        base.RepairRoom(repair);
        if (InvulnerableCount < 1) UpdatePower(WholePoints);
    }

    private int WholePoints => BattleMath.Saturate(Hp / 100);

    private void UpdatePower(int power)
    {
        if (power != supportingEnergy) ShipBattleEntity?.ReadjustEnergyReactorAvailablePower(power - supportingEnergy);
        supportingEnergy = power;
    }
}
