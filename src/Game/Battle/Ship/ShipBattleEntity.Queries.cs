using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Ship;

/// <summary>
/// What others want to know of the ship's rooms, of what it has sent out, and of its shape. Whoever asks for a choice lends the
/// list that it is written to.
/// </summary>
public sealed partial class ShipBattleEntity
{
    /// <summary>The box around the cells that the hull has: its size, and how far its middle is from the ship's.</summary>
    [NoSync] private (double Width, double Height, Vector2Double Aside)? inner;

    [Sync] private Vector2Double? _innerCenter;

    public double InnerWidth => Inner.Width;
    public double InnerHeight => Inner.Height;

    /// <summary>
    /// Crafts circle around the place where the box's middle was when the first of them asked. So only the battle may ask, and no view.
    /// </summary>
    public Vector2Double InnerCenterPosition => _innerCenter ??= Position + Inner.Aside;

    private (double Width, double Height, Vector2Double Aside) Inner => inner ??= MeasureInner();

    /// <summary>Rooms that can be damaged, of a category and a type; none of either stands for all.</summary>
    public void GetRoomEntitiesWithPowerByCategoryAndRoomType(List<RoomBattleEntity> list, CategoryType category, RoomType type,
        bool includeDestroyed, int excludedRoomId = 0)
    {
        foreach (RoomBattleEntity room in type == RoomType.None ? RoomEntitiesWithHp : RoomsOfType(type))
            if (room.IsChoiceFor(category, type, includeDestroyed) && (excludedRoomId == 0 || room.Id != excludedRoomId)) list.Add(room);
    }

    /// <summary>The radius is in hundredths of a cell. Without all targets only rooms that can be damaged.</summary>
    public void GetRoomsWithinRadiusOfPosition(List<RoomBattleEntity> list, GameEntity target, int radius, bool getAllTargets)
    {
        using ListStack<Grid>.Loan cells = battle.CellLists.Lend();
        GetGridsWithinRadiusOfPosition(target, radius, cells.List);
        foreach (Grid cell in cells)
            if (cell.RoomEntity is RoomBattleEntity room && (getAllTargets || room.MaxHp > 0) && !list.Contains(room)) list.Add(room);
    }

    /// <summary>Leaves out armor, lifts and whatever else has one cell.</summary>
    public List<RoomBattleEntity> TargetableRoomEntities =>
        RoomsOfType(RoomType.None).FindAll(static room => !room.RoomDesign.IsSingleGrid);

    public override int FriendlyTargetingCountWithReference(GameEntity gameEntity, int stopValue) =>
        CountCrew(gameEntity, stopValue, friends: true);
    public override int EnemyTargetingCountWithReference(GameEntity gameEntity, int stopValue) =>
        CountCrew(gameEntity, stopValue, friends: false);

    // Of one kind, with all its levels, or of all for 0.
    public void GetDeployedCraftsFromShip(List<CraftEntity> list, int rootCraftDesignId = 0)
    {
        foreach (RoomBattleEntity room in RoomsOfType(RoomType.Carrier))
        {
            if (room is not CarrierRoomEntity carrier) continue;
            foreach (CraftEntity craft in carrier.crafts)
                if (rootCraftDesignId == 0 || craft.OvCraft.CraftDesign?.RootCraftDesignId == rootCraftDesignId) list.Add(craft);
        }
    }

    public void GetDeployedMissilesFromShip(List<MissileEntity> list, int rootMissileDesignId = 0)
    {
        foreach (RoomBattleEntity room in RoomsOfType(RoomType.Missile))
        {
            if (room is not MissileRoomEntity launcher) continue;
            foreach (MissileEntity missile in launcher.deployedMissiles)
                if (rootMissileDesignId == 0 || missile.missileDesign?.RootMissileDesignId == rootMissileDesignId) list.Add(missile);
        }
    }

    /// <summary>A point above or below the ship, for 1 or -1, so far from the hull.</summary>
    public Vector2Double GetInnerCraftFlightPathMiddlePosition(int flipMod, int distance) =>
        new(InnerCenterPosition.x, InnerCenterPosition.y + (InnerHeight / 2 + distance) * (IsAttacker ? 1 : -1) * flipMod);

    private bool IsAttacker => battle.attackingShipEntity == this;

    private int CountCrew(GameEntity asker, int stopValue, bool friends)
    {
        int sum = 0;
        foreach (RoomBattleEntity room in RoomsOfType(RoomType.None))
        {
            sum += friends ? room.FriendlyCountWithReference(asker) : room.EnemyCountWithReference(asker);
            if (sum == stopValue) break;
        }
        return sum;
    }

    private (double Width, double Height, Vector2Double Aside) MeasureInner()
    {
        int[,] mask = OvShip!.mask;
        int left = int.MaxValue, right = 0, top = int.MaxValue, bottom = 0;
        for (int column = 0; column < OvShip.columns; column++)
        {
            for (int row = 0; row < OvShip.rows; row++)
            {
                if (mask[column, row] == 0) continue;
                left = Math.Min(left, column);
                right = Math.Max(right, column);
                top = Math.Min(top, row);
                bottom = Math.Max(bottom, row);
            }
        }
        if (left == int.MaxValue) left = top = 0;
        // The far margins are a cell too wide. Crafts have always flown by them.
        double across = (left - (OvShip.columns - right)) * Grid.GRID_WIDTH / 2;
        double up = (OvShip.rows - bottom - top) * Grid.GRID_WIDTH / 2;
        return ((right - left + 1) * Grid.GRID_WIDTH, (bottom - top + 1) * Grid.GRID_WIDTH, new(IsAttacker ? across : -across, up));
    }
}
