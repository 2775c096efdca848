namespace Orvane.Game.Entities.Ship;

/// <summary>The cells, rooms and lifts of the ship.</summary>
public partial class ShipEntity
{
    /// <summary>The cell under a place on the ship.</summary>
    public Grid? ConvertPositionToGrid(Vector2Double position) => Pending.Noted<Grid?>(null);

    /// <summary>The cells of rooms in a box around the target; the radius is in hundredths of a cell.</summary>
    public List<Grid> GetGridsWithinRadiusOfPosition(GameEntity target, int radius) => Pending.Noted<List<Grid>>([]);

    public RoomEntity? GetFirstRoomEntityOfType(RoomType type) =>
        roomEntities.Find(room => room.RoomDesign?.RoomType == type);

    /// <summary>Joins the lift rooms into shafts. Whoever adds or moves a lift calls it.</summary>
    public void BuildLift() => Pending.Note();

    /// <summary>The lift rooms by column, each column from the bottom up.</summary>
    public virtual void BuildLiftWithSortedDictionary(IReadOnlyDictionary<int, List<RoomEntity>> liftDictionary) => Pending.Note();
}
