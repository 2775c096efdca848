using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Weapons;

namespace Orvane.Game.Battle.Ship;

/// <summary>
/// The power of the ship: what its reactors make, and what of it no room has. Rooms take and give back; when less is left than
/// nothing, the rooms with the most lose some.
/// </summary>
public sealed partial class ShipBattleEntity
{
    /// <summary>So many groups of rooms take power one after the other.</summary>
    private const int Turns = 4;

    private int _totalPowerAvailable, _totalPowerGenerated;

    /// <summary>Power that no room has.</summary>
    public int TotalPowerAvailable
    {
        get => _totalPowerAvailable;
        set
        {
            _totalPowerAvailable = Math.Max(0, value);
            if (value < 0) RetrievePowerFromRooms(-value);
        }
    }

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

    /// <summary>
    /// For a room to which the player gives power: what lies idle, and then what others have of what they share. It silences nobody.
    /// </summary>
    public int AcquireFor(RoomBattleEntity room, int power)
    {
        int granted = AcquireForPower(power);
        while (granted < power && Richest(room) is { } other)
        {
            other.AssignPower(other.AssignedPower - 1);
            granted++;
        }
        return granted;
    }

    /// <summary>There is power for the room, idle or with somebody who shares it.</summary>
    public bool HasPowerFor(RoomBattleEntity room) => TotalPowerAvailable > 0 || Richest(room) != null;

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

    /// <summary>
    /// Once the player has moved power, they move what matters to them, and no more lies idle for it: rooms that they have given some get
    /// it back first, then weapons take what they can use, then shields, then all others. So does a battle begin, or a new gun would find
    /// nothing left; after that, each room takes its part when its turn comes.
    /// </summary>
    private void SharePower()
    {
        if (!IsManualPower && battle.currentFrame > 1) return;
        for (int turn = 0; turn < Turns; turn++)
        {
            foreach (RoomBattleEntity room in battleRooms)
                if (turn == TurnOf(room) && !room.IsPaused && !room.IsDisabled) room.TakePower();
        }
    }

    private static int TurnOf(RoomBattleEntity room) =>
        room.IsManualPower ? 0 : room is WeaponRoomEntity ? 1 : room.RoomDesign?.RoomType == RoomType.Shield ? 2 : Turns - 1;

    /// <summary>The room that can best spare some of what they share: no weapon, if possible.</summary>
    private RoomBattleEntity? Richest(RoomBattleEntity asker)
    {
        RoomBattleEntity? richest = null;
        foreach (RoomBattleEntity room in battleRooms)
        {
            if (room == asker || room.IsManualPower || room.AssignedPower < 2 || !room.CanSetPower) continue;
            if (richest == null || (TurnOf(room), room.AssignedPower).CompareTo((TurnOf(richest), richest.AssignedPower)) > 0)
                richest = room;
        }
        return richest;
    }
}
