using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Home.Entities;

/// <summary>The player's own ship at home.</summary>
public sealed partial class ShipMainEntity : ShipRendererEntity
{
    /// <summary>Null while nobody looks.</summary>
    public ShipHomeFigure? HomeFigure => Picture as ShipHomeFigure;

    public OvMainShip? OvMainShip => OvShip as OvMainShip;

    private IEnumerable<RoomMainEntity> HomeRooms => roomEntities.OfType<RoomMainEntity>().Where(room => room.Room != null);

    /// <summary>Where a place among the ship's cells is in the scene.</summary>
    public Vector2 InWorld(Vector2 place) => Vector2.Transform(place, Figure!.templateLayer!.Box.ToRoot);

    /// <summary>The room that covers a point of the room layer. A line between two belongs to the larger one, not to armor.</summary>
    public RoomMainEntity? GetRoomEntityAtPosition(Vector2 pos) => HomeRooms
        .Where(room => Math.Abs(pos.X - room.LocalPosition.x) <= room.Width / 2
            && Math.Abs(pos.Y - room.LocalPosition.y) <= room.Height / 2)
        .MaxBy(static room => room.Width * room.Height);

    public RoomMainEntity? GetRoomEntityOnShipByID(int roomId) => HomeRooms.FirstOrDefault(room => room.Id == roomId);
    public CharacterEntity? GetCharacterEntityByCharacterId(int characterId) => characterEntities.Find(member => member.Id == characterId);

    /// <summary>What is being built, the next to be ready first.</summary>
    public IEnumerable<RoomMainEntity> Sites => HomeRooms.Where(static room => room.Room!.ConstructionTimeRemaining > 0)
        .OrderBy(static room => room.Room!.ConstructionTimeRemaining);

    public RoomMainEntity? GetRoomWithShortestConstructionTime() => Sites.FirstOrDefault();

    /// <summary>Shows what the rooms have made.</summary>
    public void InitializeRoomCollectibles()
    {
        foreach (RoomMainEntity room in HomeRooms.Where(room => room.Room!.RoomStatus == RoomStatus.Normal)) room.CheckRoomResources();
    }
}
