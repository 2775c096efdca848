using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Entities.Rooms;

public partial class RoomEntity
{
    public List<CharacterEntity> OwnedFriendlyCharactersInRoom =>
        [.. friendlyCharactersInRoom.Where(member => member.Character is { IsOwnedByPlayer: true })];

    /// <summary>Somebody in the room isn't free, such as two who are becoming one.</summary>
    public bool HasPrestigingCrew() => friendlyCharactersInRoom.Any(member => member.Character is { IsAvailable: false });

    /// <summary>The room's upper left corner, counted from the lower left corner of the ship.</summary>
    public Vector2 TopLeftPointShipRelative => Room is { } room && shipEntity?.OvShip is { } ship
        ? new(room.Column * (float)Grid.GRID_WIDTH, (ship.rows - room.Row) * (float)Grid.GRID_WIDTH)
        : default;

    /// <summary>How many have room: less than the room is wide, and no more than the player has researched.</summary>
    public int ModuleCapacity => RoomDesign is not { } design || (Room == null && design.Rows < 2) ? 0
        : RoomWorks.ModulePlaces(design, Lookups.Current.ListOf<OvResearch>());

    /// <summary>The cells that the room itself covers.</summary>
    [NoSync] public List<Grid> occupiedGrids { get; private set; } = [];

    public void ArrangeOccupiedGrids() => occupiedGrids = CellsOnShip();
}
