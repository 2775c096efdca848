/*
 * Ties the player's home ship to its rooms, crew and ammunition. Lookups search the entities held
 * by the base class, and most room work goes through HomeRooms. Appear and Vanish connect the ship
 * to RoomManager's rearming news and cut it off again, while Live drives the upgrade countdown.
 * Whenever modules change, UpdateShipRooms or RearmCompleteDelegate ends in Rebuild, which brings
 * a room's modules and notices up to date.
 */
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Rooms.Home;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Game.Home.Rooms;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Entities.Ship.Home;

/// <summary>The player's own ship at home.</summary>
public sealed partial class ShipMainEntity : ShipRendererEntity
{
    /// <summary>
    /// True while RearmCompleteDelegate is subscribed. It keeps a second Appear from subscribing
    /// twice, which would handle each rearming twice.
    /// </summary>
    private bool hearsOfRearming;

    /// <summary>None while nobody looks.</summary>
    public ShipHomeFigure? HomeFigure => Picture as ShipHomeFigure;

    /// <summary>
    /// Null when there is no record or it is of another kind; the ammunition methods then count 0
    /// and drop nothing.
    /// </summary>
    public OvMainShip? OvMainShip => OvShip as OvMainShip;

    /// <summary>The player's own crew that is lent to the fleet.</summary>
    public List<OvCharacter> CrewDonatedToAlliance => [.. (OvShip?.Characters ?? []).Where(static member => member.IsOwnCrewDonatedToFleet)];

    /// <summary>
    /// Leaves out entities of other kinds and those without a record, which is why its users may
    /// read Room without a check.
    /// </summary>
    private IEnumerable<RoomMainEntity> HomeRooms => roomEntities.OfType<RoomMainEntity>().Where(room => room.Room != null);

    /// <summary>The room that covers a point of the room layer.</summary>
    public RoomMainEntity? GetRoomEntityAtPosition(Vector2 pos) => roomEntities.Find(room => room.Room != null
        && Math.Abs(pos.X - room.LocalPosition.x) < room.Width / 2 && Math.Abs(pos.Y - room.LocalPosition.y) < room.Height / 2) as RoomMainEntity;

    public RoomMainEntity? GetRoomEntityOnShipByID(int roomId) => HomeRooms.FirstOrDefault(room => room.Id == roomId);
    public CharacterEntity? GetCharacterEntityByCharacterId(int characterId) => characterEntities.Find(member => member.Id == characterId);

    /// <summary>Of those that are being built.</summary>
    public RoomMainEntity? GetRoomWithShortestConstructionTime() =>
        HomeRooms.Where(room => room.Room!.ConstructionTimeRemaining > 0).MinBy(room => room.Room!.ConstructionTimeRemaining);

    /// <summary>How much ammunition is lost without the room, queued units included.</summary>
    public int CountAmmoRemoved(RoomEntity removingRoom) => OvMainShip is { } ship && removingRoom.Room is OvMainRoom room ? AmmoStores.CountLost(ship, room) : 0;

    public void RemoveExcessAmmo(RoomEntity removingRoom)
    {
        if (OvMainShip is { } ship && removingRoom.Room is OvMainRoom room) AmmoStores.Drop(ship, room);
    }

    /// <summary>Shows what the rooms have made.</summary>
    public void InitializeRoomCollectibles()
    {
        foreach (RoomMainEntity room in HomeRooms.Where(room => room.Room!.RoomStatus == RoomStatus.Normal)) room.CheckRoomResources();
    }

    /// <summary>Takes modules that were made anew out of the ship's store, and builds the modules of all rooms.</summary>
    public void UpdateShipRooms()
    {
        // Without a record there is no store to take modules from, so the rooms stay as they are.
        if (OvShip is not { } ship) return;
        foreach (RoomEntity entity in roomEntities)
        {
            if (entity.Room is not { } room) continue;
            // A module whose design names a parent gives way to the ship's item of that parent
            // design. For a parent id of 7, the item of design 7 takes its place; if the ship has
            // none, the old module stays.
            room.ModuleItems = [.. room.ModuleItems.Select(module =>
                module.ItemDesign is { ParentItemDesignId: not 0 and var whole } && ship.GetItemByItemDesignId(whole) is { } stored ? stored : module)];
            // Comes after the swap, so that it works on the new list.
            room.InitializeModules(ship);
            Rebuild(entity);
        }
    }

    public void RearmCompleteDelegate(List<OvMainRoom> returnedRooms, List<OvMainItem> returnedItems)
    {
        foreach (OvMainRoom returned in returnedRooms)
        {
            // Rooms are matched by id, and the ship's own record is used from here on, not the
            // returned one. Rooms that are no longer aboard are passed over.
            if (roomEntities.Find(room => room.Id == returned.RoomId) is not { Room: { } room } entity) continue;
            // A room in the inventory is not rebuilt, but its rearming mark is still cleared
            // below.
            if (room.RoomStatus != RoomStatus.Inventory) Rebuild(entity);
            if (room is OvMainRoom own) own.rearming = false;
        }
    }

    public override void Appear()
    {
        if (!hearsOfRearming) RoomManager.Instance.rearmCompleteDelegate += RearmCompleteDelegate;
        hearsOfRearming = true;
    }

    public override void Vanish()
    {
        // HasInstance is asked first because the manager may be gone before the ship; the mark is
        // cleared either way, so a later Appear subscribes anew.
        if (hearsOfRearming && RoomManager.HasInstance) RoomManager.Instance.rearmCompleteDelegate -= RearmCompleteDelegate;
        hearsOfRearming = false;
    }

    public override void Live(float seconds)
    {
        base.Live(seconds);
        CountDownUpgrade();
    }

    private static void Rebuild(RoomEntity room)
    {
        room.ArrangeModules();
        room.CheckNotifications();
    }
}
