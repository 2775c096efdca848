using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Ship;

/// <summary>The station that supports the defender from afar: each of its rooms shoots whenever its time has come.</summary>
public sealed class StationEntity : GameEntity
{
    [Sync] private int[] stationRoomLastActionFrame = [];

    [NoSync] public ShipDesign? stationShipDesign;
    [NoSync] public List<RoomDesign> stationRoomDesigns = [];

    public override GameEntityType GameEntityType => GameEntityType.Other;

    /// <summary>All its rooms may shoot.</summary>
    public void InitializeRooms() => stationRoomLastActionFrame = new int[stationRoomDesigns.Count];

    public override void RunNextFrame()
    {
        for (int i = 0; i < stationRoomDesigns.Count; i++)
        {
            RoomDesign room = stationRoomDesigns[i];
            if (Battle.currentFrame != stationRoomLastActionFrame[i] + room.ReloadTime) continue;
            stationRoomLastActionFrame[i] = Battle.currentFrame;
            if (room.MissileDesign is { Metadata: not { DisableFiring: true } } missile)
                Battle.AttackFromStationWithMissile(this, Battle.attackingShipEntity!, missile);
        }
    }
}
