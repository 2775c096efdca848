namespace Orvane.Game.Entities.Rooms;

/// <summary>A room of a ship, or a design that is shown as one.</summary>
public partial class RoomEntity : GameEntity
{
    /// <summary>None for a design that is no room of anybody.</summary>
    public virtual OvRoom? Room { get; set; }

    /// <summary>What is shown without a record.</summary>
    public RoomDesign? inventoryRoomDesign;

    public List<ModuleEntity> modules = [];

    /// <summary>Crew of the room's own side that stands in it.</summary>
    public List<CharacterEntity> friendlyCharactersInRoom = [];

    /// <summary>The cells that it covers.</summary>
    public List<Grid> occupiedGrids = [];

    /// <summary>The cells beside it.</summary>
    public List<Grid> surroundingGrids = [];

    /// <summary>Its width in cells.</summary>
    public int positionNum;

    /// <summary>It is on the player's own ship.</summary>
    public bool isMainSceneEntity = true;

    public override GameEntityType GameEntityType => GameEntityType.Room;
    public override int Id => Room?.RoomId ?? 0;

    public override double Width => (RoomDesign?.Columns ?? 0) * Grid.GRID_WIDTH;
    public override double Height => (RoomDesign?.Rows ?? 0) * Grid.GRID_WIDTH;

    /// <summary>The place that its record keeps.</summary>
    public override Vector2Double Position
    {
        get => Room?.Position ?? default;
        set
        {
            if (Room != null) Room.Position = value;
        }
    }

    public override Vector2Double PositionInWorld => Pending.Noted(Position);
    public override Vector2Double LocalPosition => Pending.Noted(Position);

    /// <summary>The record's design, or the one that is shown without a record.</summary>
    public RoomDesign? RoomDesign => Pending.Noted(inventoryRoomDesign);

    /// <summary>Power in whole units, of what the design has at its best.</summary>
    public int AvailableSystemPower => (Room?.SystemPower ?? 0) / 100;

    public override int MaxSystemPower => RoomDesign?.ServerMaxSystemPower ?? 0;
    public override int MaxPowerGenerated => RoomDesign?.ServerMaxPowerGenerated ?? 0;

    /// <summary>What the crew in it adds to the value that the room lives by.</summary>
    public virtual double CharacterBonus => Pending.Noted(0d);

    public void UpdateSurroundingGrids() => Pending.Note();
    public void ArrangeOccupiedGrids() => Pending.Note();

    /// <summary>What the walls around it add.</summary>
    public void CountTotalArmorBuff(out int totalArmor, out int totalFR)
    {
        Pending.Note();
        totalArmor = totalFR = 0;
    }

    /// <summary>Takes over how much faster the boosters beside it make it.</summary>
    public virtual void CalculateReloadModifier() => Pending.Note();

    /// <summary>Looks at what the room has to tell the player.</summary>
    public virtual void CheckNotifications() { }

    /// <summary>The same after so many seconds, and a little more.</summary>
    public void DelayedNotificationCheck(double delay) => Pending.Note();
}
