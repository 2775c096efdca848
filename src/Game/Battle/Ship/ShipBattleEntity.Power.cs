using Orvane.Game.Battle.Ship.Rooms;

namespace Orvane.Game.Battle.Ship;

/// <summary>
/// The power of the ship: what its reactors make, and what of it no room has. Rooms take and give back; when less is left than
/// nothing, the rooms with the most lose some.
/// </summary>
public sealed partial class ShipBattleEntity
{
    private int _totalPowerAvailable, _totalPowerGenerated;

    /// <summary>Power that no room has.</summary>
    [Sync] public int TotalPowerAvailable
    {
        get => _totalPowerAvailable;
        set
        {
            _totalPowerAvailable = Math.Max(0, value);
            PowerInHand = Math.Min(PowerInHand, TotalPowerAvailable);
            if (value < 0) RetrievePowerFromRooms(-value);
        }
    }

    /// <summary>Free power that the player has taken from rooms, and may be about to give to others.</summary>
    [Sync] public int PowerInHand { get; set; }

    public override int TotalPowerGenerated
    {
        get => _totalPowerGenerated;
        set
        {
            _totalPowerGenerated = value;
            if (value < TotalPowerAvailable) TotalPowerAvailable = value;
        }
    }

    public override int AssignedPower => TotalPowerAvailable;
    public override int MaxSystemPower => OvShip?.MaxPower ?? 0;
    public override int MaxPowerGenerated => OvShip?.MaxPower ?? 0;
    public override int PowerReduced => MaxPowerGenerated - TotalPowerGenerated;

    /// <summary>Takes as much as there is, up to what is asked for.</summary>
    public int AcquireForPower(int power)
    {
        int granted = Math.Min(power, TotalPowerAvailable);
        TotalPowerAvailable -= granted;
        return granted;
    }

    public void ReleasePower(int power)
    {
        TotalPowerAvailable += power;
        if (TotalPowerAvailable > TotalPowerGenerated) TotalPowerAvailable = TotalPowerGenerated;
    }

    /// <summary>A reactor begins. Nobody has any power then, so all of it is free.</summary>
    public void ReportEnergyGenerated(int power)
    {
        TotalPowerGenerated += power;
        TotalPowerAvailable = TotalPowerGenerated;
        OvBattleShip?.totalPowerForShip = TotalPowerGenerated;
    }

    /// <summary>A reactor makes more than before, or less.</summary>
    public void ReadjustEnergyReactorAvailablePower(int power)
    {
        TotalPowerAvailable += power;
        TotalPowerGenerated += power;
    }

    /// <summary>One unit after the other, from whoever has the most then. It is lost, not free.</summary>
    public void RetrievePowerFromRooms(int energy)
    {
        for (; energy > 0; energy--)
        {
            RoomBattleEntity? richest = null;
            foreach (RoomBattleEntity room in roomEntities)
                if (room.AssignedPower > (richest?.AssignedPower ?? 0)) richest = room;
            if (richest == null) return;
            richest.AssignPower(richest.AssignedPower - 1);
        }
    }
}
