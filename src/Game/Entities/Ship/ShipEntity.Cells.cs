using Orvane.Game.Entities.Rooms;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Entities.Ship;

/// <summary>The cells, rooms and lifts of the ship.</summary>
public partial class ShipEntity
{
    private const double HalfCell = Grid.GRID_WIDTH / 2;

    /// <summary>The cells stay as they were built, so what was found for a block holds.</summary>
    [NoSync] private readonly Dictionary<(int, int, int, int), List<Grid>> dicTargetedGrids = [];

    /// <summary>The cars, one for each shaft.</summary>
    [NoSync] public List<LiftMainEntity> lifts = [];

    /// <summary>Makes the cells from the hull's mask, then calls back before it returns.</summary>
    public void CreateGridsNew(Action<ShipEntity>? del, bool flip, bool createGridObjects)
    {
        int columns = OvShip?.columns ?? 0;
        int rows = OvShip?.rows ?? 0;
        int id = 0;
        gridMap = new(new Grid[columns, rows]) { isFlipped = flip };
        for (int row = 0; row < rows; row++)
        for (int column = 0; column < columns; column++)
            gridMap.grid[column, row] = new(this, ++id, column, row, OvShip!.mask[column, row], flip);
        dicTargetedGrids.Clear();
        Figure?.ShowGrids(gridMap, createGridObjects);
        del?.Invoke(this);
    }

    /// <summary>The cell under a place on the ship; none beside it.</summary>
    public Grid? ConvertPositionToGrid(Vector2Double position)
    {
        if (OvShip is not { } ship || gridMap == null) return null;
        (int column, int row) = (ship.Geometry with { IsMirrored = isFlipped }).CellAt(position);
        return ship.Geometry.Contains(column, row) ? gridMap.grid[column, row] : null;
    }

    /// <summary>
    /// Adds the cells of rooms in a box around the target; the radius is in
    /// hundredths of a cell. Rooms of one row, such as lifts, are spared, but for the target.
    /// </summary>
    public void GetGridsWithinRadiusOfPosition(GameEntity target, int radius, List<Grid> cells)
    {
        double x = target.Position.x + target.Width * 0.5 - HalfCell;
        double y = target.Position.y - target.Height * 0.5 + HalfCell;
        double fromLeft = Math.Abs(isFlipped ? x - Width / 2 : x + Width / 2);
        double fromTop = Math.Abs(y - Height / 2);
        double reach = Grid.GRID_WIDTH * radius / 100;
        List<Grid> near = GetAllGridsFromBounds(Floor(fromLeft - reach), Ceiling(fromLeft + reach),
            Floor(fromTop - reach), Ceiling(fromTop + reach));
        foreach (Grid cell in near)
            if (cell.RoomEntity is { } room && (room == target || room.RoomDesign is { Rows: > 1 })) cells.Add(cell);

        static int Floor(double place) => (int)Math.Floor(place / Grid.GRID_WIDTH);
        static int Ceiling(double place) => (int)Math.Ceiling(place / Grid.GRID_WIDTH);
    }

    /// <summary>The cells from the first column and row up to, but not including, the last ones. Do not change the list.</summary>
    public List<Grid> GetAllGridsFromBounds(int minX, int maxX, int minY, int maxY)
    {
        if (dicTargetedGrids.TryGetValue((minX, maxX, minY, maxY), out List<Grid>? known)) return known;
        List<Grid> block = [];
        if (gridMap != null)
        {
            foreach ((int column, int row) in new CellBlock(minX, minY, maxX - minX, maxY - minY).Cells)
                if (OvShip!.Geometry.Contains(column, row)) block.Add(gridMap.grid[column, row]);
        }
        return dicTargetedGrids[(minX, maxX, minY, maxY)] = block;
    }

    /// <summary>Call it when a room has come, gone or moved: the crew walks other ways then.</summary>
    public void UpdateWays(OvRoom changed)
    {
        if (changed.RoomType == RoomType.Lift) BuildLift();
        gridMap?.Initialize(this);
    }

    /// <summary>Joins the lift rooms into shafts.</summary>
    public void BuildLift()
    {
        List<RoomEntity> rooms = roomEntities.FindAll(room => room.Room is { RoomType: RoomType.Lift, RoomStatus: RoomStatus.Normal });
        BuildLiftWithSortedDictionary(SortLift(rooms).GroupBy(room => room.Room!.Column)
            .ToDictionary(column => column.Key, column => column.ToList()));
    }

    /// <summary>The lifts of a shaft, from the bottom up.</summary>
    public List<RoomEntity> SortLift(List<RoomEntity> liftsList) => [.. liftsList.OrderByDescending(room => room.Room!.Row)];

    /// <summary>The lift rooms by column, each column from the bottom up.</summary>
    public virtual void BuildLiftWithSortedDictionary(IReadOnlyDictionary<int, List<RoomEntity>> liftDictionary)
    {
        foreach (LiftMainEntity car in lifts) car.Object?.Destroy();
        lifts.Clear();
        foreach (LiftLane lane in LanesOf(liftDictionary)) lifts.Add(new(this, lane, lifts.Count));
    }

    protected List<LiftLane> LanesOf(IReadOnlyDictionary<int, List<RoomEntity>> liftDictionary) =>
    [
        .. LiftShafts.Of(liftDictionary.Values.SelectMany(column => column), lift => (lift.Room!.Column, lift.Room.Row))
            .Select(shaft => new LiftLane { tracks = shaft, liftSprite = CarOf(shaft[0].Room!.RoomDesignId, shaft[0].Room!.CurrentSkin) }),
    ];

    /// <summary>The skin of the lowest lift decides, then the lift's own looks, then the hull.</summary>
    public SpriteDesign? CarOf(int roomDesignId, Skin? skin) => skin?.SkinDesignMetadata?.LiftOverrideSprite
        ?? Lookups.Current.ListOf<RoomDesignSprite>().Where(look => look.RoomDesignId == roomDesignId && look.SkinKey == 0)
            .OrderByDescending(static look => look.RaceId)
            .Select(static look => look.Metadata?.LiftOverrideSprite).FirstOrDefault(static sprite => sprite != null)
        ?? OvShip?.ShipDesign?.LiftSprite;
}
