using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms.Figures;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Entities.Rooms;

/// <summary>A room of a ship, or a design that is shown as one: the record, the place on the ship and the rules.</summary>
public abstract partial class RoomEntity : GameEntity
{
    private const double HalfCell = Grid.GRID_WIDTH / 2;

    /// <summary>The steps to the cells beside one.</summary>
    private static readonly (int Across, int Down)[] sides = [(-1, 0), (1, 0), (0, -1), (0, 1)];

    /// <summary>Null while nobody looks.</summary>
    public RoomFigure? Figure => Picture as RoomFigure;

    /// <summary>Null for a design that nobody has built.</summary>
    public OvRoom? Room { get; set; }

    /// <summary>The record that finds a new place when the player moves the room.</summary>
    public virtual OvRoom? MovingRoom => Room;

    /// <summary>The design that is shown when there is no record.</summary>
    [NoSync] public RoomDesign? inventoryRoomDesign;

    public List<ModuleEntity> modules = [];

    /// <summary>
    /// Crew of the room's own side that stands in it, in the order in
    /// which it came. Each kind of room keeps the crew of its kind.
    /// </summary>
    public abstract IReadOnlyList<CharacterEntity> friendlyCharactersInRoom { get; }

    /// <summary>The cells of the room that lie on the ship. Its neighbors are looked for from here.</summary>
    [NoSync] public List<Grid> surroundingGrids = [];

    /// <summary>The room's width in cells.</summary>
    [NoSync] public int positionNum;

    /// <summary>The room is on the player's own ship.</summary>
    [NoSync] public bool isMainSceneEntity = true;

    public override GameEntityType GameEntityType => GameEntityType.Room;
    public override int Id => Room?.RoomId ?? 0;

    public override double Width => (RoomDesign?.Columns ?? 0) * Grid.GRID_WIDTH;
    public override double Height => (RoomDesign?.Rows ?? 0) * Grid.GRID_WIDTH;

    /// <summary>The middle of its upper left cell, as its record keeps it. <see cref="LocalPosition"/> is the middle of the room.</summary>
    public override Vector2Double Position
    {
        get => Room?.Position ?? default;
        set => Room?.Position = value;
    }

    public override Vector2Double LocalPosition => new(Position.x + Width * 0.5 - HalfCell, Position.y - Height * 0.5 + HalfCell);

    public override Vector2Double PositionInWorld =>
        shipEntity == null ? LocalPosition : shipEntity.Position + new Vector2Double(LocalPosition.x * shipEntity.Scale.X, LocalPosition.y);

    /// <summary>The record's design, or the one that is shown without a record.</summary>
    public RoomDesign? RoomDesign => Room?.RoomDesign ?? inventoryRoomDesign;

    /// <summary>Power in whole units, of what the design has at its best.</summary>
    public int AvailableSystemPower => (Room?.SystemPower ?? 0) / 100;

    public override int MaxSystemPower => RoomDesign?.ServerMaxSystemPower ?? 0;
    public override int MaxPowerGenerated => RoomDesign?.ServerMaxPowerGenerated ?? 0;

    /// <summary>What the crew in it adds to the value that the room lives by.</summary>
    public virtual double CharacterBonus
    {
        get
        {
            double bonus = 0;
            if (RoomDesign is not { } design) return bonus;
            for (int i = 0; i < friendlyCharactersInRoom.Count; i++)
                bonus += friendlyCharactersInRoom[i].Character?.currentStats.GetStatsFromEnhancementType(design.EnhancementType) ?? 0;
            return bonus;
        }
    }

    /// <summary>Takes the cells of its record, and its place there. A mirrored ship has the room's last column on the left.</summary>
    public void PlaceOnCells()
    {
        if (shipEntity?.gridMap is not { grid: { Length: > 0 } cells } map || Room is not { } record) return;
        UpdateSurroundingGrids();
        foreach (Grid cell in surroundingGrids) cell.RoomEntity = this;
        int column = record.Column + (map.isFlipped ? record.Cells.Columns - 1 : 0);
        Position = cells[Math.Min(column, cells.GetLength(0) - 1), Math.Min(record.Row, cells.GetLength(1) - 1)].LocalPosition;
    }

    /// <summary>Call it when the room stands somewhere else.</summary>
    public void UpdateSurroundingGrids() => surroundingGrids = CellsOnShip();

    /// <summary>What the walls around it add: a wall that touches it twice counts twice.</summary>
    public void CountTotalArmorBuff(out int totalArmor, out int totalFR)
    {
        totalArmor = totalFR = 0;
        foreach (RoomEntity neighbor in Neighbours())
        {
            if (neighbor.RoomDesign is not { RoomType: RoomType.Wall } wall) continue;
            totalArmor += wall.Capacity;
            if (wall.EnhancementType == EnhancementType.FireResistance) totalFR += wall.ManufactureCapacity;
        }
    }

    /// <summary>Takes over how much faster the boosters beside it make it.</summary>
    public virtual void CalculateReloadModifier()
    {
        if (Room == null) return;
        double sum = Neighbours().Where(neighbor => neighbor.RoomDesign is { RoomType: RoomType.Booster } && neighbor.Id != Id)
            .DistinctBy(booster => booster.Id).Sum(booster => (booster.CharacterBonus + 100) * booster.RoomDesign!.Capacity / 100);
        Room.ReloadModifier = sum / 100 + 1;
    }

    public virtual void ForceReloadModifierUpdate() { }

    /// <summary>Shows what the fleet's printer has ready for the player.</summary>
    public virtual void CheckPrint() { }

    private List<Grid> CellsOnShip()
    {
        if (Room is not { } room || shipEntity?.gridMap?.grid is not { Length: > 0 } cells) return [];
        List<Grid> covered = new(room.Cells.Size);
        foreach ((int column, int row) in room.Cells.Cells)
            covered.Add(cells[Math.Min(column, cells.GetLength(0) - 1), Math.Min(row, cells.GetLength(1) - 1)]);
        return covered;
    }

    /// <summary>What stands left, right, above and below of each of its cells. It can be the room itself.</summary>
    private IEnumerable<RoomEntity> Neighbours()
    {
        foreach (Grid cell in surroundingGrids)
        {
            Grid[,] cells = shipEntity!.gridMap!.grid;
            foreach ((int across, int down) in sides)
            {
                int column = cell.column + across;
                int row = cell.row + down;
                if (column >= 0 && column < cells.GetLength(0) && row >= 0 && row < cells.GetLength(1)
                    && cells[column, row].RoomEntity is { } neighbor)
                    yield return neighbor;
            }
        }
    }
}
