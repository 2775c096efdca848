namespace Orvane.Game.Battle.Ship;

/// <summary>What others want to know of the ship's rooms, of what it has sent out, and of its shape.</summary>
public sealed partial class ShipBattleEntity
{
    /// <summary>Rooms that can be damaged.</summary>
    public List<RoomBattleEntity> RoomEntitiesWithHp => Pending.Noted<List<RoomBattleEntity>>([]);

    /// <summary>The box around the cells that the hull has.</summary>
    public double InnerWidth => Pending.Noted(0d);

    public double InnerHeight => Pending.Noted(0d);
    public Vector2Double InnerCenterPosition => Pending.Noted(Position);

    public List<RoomBattleEntity> GetRoomEntitiesByType(RoomType type, bool includeNoHp) => Pending.Noted<List<RoomBattleEntity>>([]);

    /// <summary>Each caller has an id of its own.</summary>
    public List<RoomBattleEntity> GetRoomEntitiesWithPowerByCategoryAndRoomType(CategoryType categoryType, RoomType roomType,
        bool includeDestroyedRoom, int callerID, int excludedRoomId) => Pending.Noted<List<RoomBattleEntity>>([]);

    /// <summary>The radius is in hundredths of a cell. Without all targets only rooms that can be damaged.</summary>
    public List<RoomBattleEntity> GetRoomsWithinRadiusOfPosition(GameEntity target, int radius, bool getAllTargets) =>
        Pending.Noted<List<RoomBattleEntity>>([]);

    // Of one kind, with all its levels, or of all for 0.
    public List<CraftEntity> GetDeployedCraftsFromShip(int rootCraftDesignId) => Pending.Noted<List<CraftEntity>>([]);
    public List<MissileEntity> GetDeployedMissilesFromShip(int rootMissileDesignId) => Pending.Noted<List<MissileEntity>>([]);

    /// <summary>A point above or below the ship, for 1 or -1, so far from the hull.</summary>
    public Vector2Double GetInnerCraftFlightPathMiddlePosition(int flipMod, int distance) => Pending.Noted(Position);
}
