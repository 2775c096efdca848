using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Rooms.Figures;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Game.Home.Entities;

namespace Orvane.Game.Home.Rooms;

/// <summary>Rooms on the screen: on a ship, in the inventory and in menus.</summary>
public sealed partial class RoomManager
{
    private static readonly PointerMoment[] roomMoments =
    [
        PointerMoment.Click, PointerMoment.DragStart, PointerMoment.Drag, PointerMoment.DragEnd, PointerMoment.Enter,
        PointerMoment.Exit, PointerMoment.Wheel,
    ];

    /// <summary>The pictures of a design without its skins, by race: those for one race first when descending.</summary>
    public List<RoomDesignSprite> GetRoomDesignSpritesWithRoomDesignId(int roomDesignId, bool orderByDescending)
    {
        IEnumerable<RoomDesignSprite> sprites = roomDesignSpriteDictionary.GetValueOrDefault(roomDesignId, [])
            .Where(sprite => sprite.SkinKey == 0);
        return [.. orderByDescending ? sprites.OrderByDescending(sprite => sprite.RaceId) : sprites.OrderBy(sprite => sprite.RaceId)];
    }

    /// <summary>Builds all rooms that stand on a ship. Then the action gets the ship, before this returns.</summary>
    public void CreateRendererRooms(bool isBattle, ShipEntity shipEntity, Action<ShipEntity>? del, RoomButtonClickDelegate? buttonDel,
        bool createSmoke, bool isMainSceneEntity)
    {
        foreach (OvRoom room in shipEntity.OvShip?.Rooms ?? [])
            if (room is { RoomDesign: { } design, RoomStatus: not RoomStatus.Inventory })
                CreateRoom(isBattle, shipEntity, room, design, buttonDel, IsBeingBuilt(room), createSmoke, isMainSceneEntity);
        shipEntity.Figure?.SortRoomsSiblingOrder();
        del?.Invoke(shipEntity);
    }

    /// <summary>Shows only what rooms have on the hull, for a ship on a canvas.</summary>
    public void CreateCanvasRooms(ShipEntity shipEntity, Action<ShipEntity>? del, bool persistSprites)
    {
        shipEntity.Figure?.UpdateAllRoomExteriorSkins(shipEntity.OvShip?.SkinItemDesign?.LogoSprite);
        // What stands further left covers what is to its right.
        foreach (OvRoom room in (shipEntity.OvShip?.Rooms ?? []).OrderByDescending(room => room.Column))
        {
            if (room.RoomStatus == RoomStatus.Inventory || room.RoomDesign is not { } design
                || shipEntity.Figure is not { exteriorWeaponsLayer: { } layer } figure) continue;
            if (RoomLooks.Of(design, room.CurrentSkin, shipEntity.OvShip).Sprite(RoomSpriteType.Exterior) is not { } sprite) continue;
            if (persistSprites) sprite.Persist();
            Vector2Double place = (shipEntity.OvShip!.Geometry with { IsMirrored = shipEntity.gridMap is { isFlipped: true } })
                .CenterOf(room.Cells);
            RoomPicture.AddToHull(layer, $"{shipEntity.Object?.Name}{design.RoomName}-{room.RoomId}-Exterior", sprite,
                place.ConvertToVector2(), figure.Paint, figure);
        }
        del?.Invoke(shipEntity);
    }

    /// <summary>
    /// Builds a room at its place on a ship, with a picture where the ship has one. In a battle its type decides what it can do.
    /// </summary>
    public RoomEntity CreateRoom(bool battleEntity, ShipEntity shipEntity, OvRoom ovRoom, RoomDesign roomDesign,
        RoomButtonClickDelegate? del, bool constructing, bool createSmoke, bool isMainSceneEntity)
    {
        RoomEntity room = battleEntity ? BattleRooms.Create(roomDesign.RoomType) : new RoomMainEntity();
        room.shipEntity = shipEntity;
        room.Room = ovRoom;
        room.positionNum = roomDesign.Columns;
        room.isMainSceneEntity = isMainSceneEntity;
        // Only battles count a room's power: there it begins whole.
        if (battleEntity) (ovRoom.SystemPower, ovRoom.PowerGenerated) = (roomDesign.MaxSystemPower, roomDesign.MaxPowerGenerated);
        ovRoom.Hp = ovRoom.MaxHp;
        ovRoom.constructing = (constructing && roomDesign.ConstructionTime > 0) || ovRoom.ConstructionTimeRemaining > 0;
        if (roomDesign.IsSingleGrid) ovRoom.RoomStatus = RoomStatus.Normal;
        room.PlaceOnCells();
        if (shipEntity.Figure is { } look) ShowRoom(room, look, del, createSmoke);
        shipEntity.roomEntities.Add(room);
        room.ArrangeModules();
        return room;
    }

    /// <summary>Rooms of missions have no work to wait for.</summary>
    private static bool IsBeingBuilt(OvRoom room) =>
        room.RoomStatus is RoomStatus.Building or RoomStatus.Upgrading && My.User.UserType != UserType.Mission;

    /// <summary>Gives a room of a ship that is seen its picture.</summary>
    internal static void ShowRoom(RoomEntity room, ShipFigure look, RoomButtonClickDelegate? del, bool createSmoke)
    {
        ShipEntity ship = room.shipEntity!;
        OvRoom record = room.Room!;
        RoomLooks looks = RoomLooks.Of(record.RoomDesign!, record.CurrentSkin, ship.OvShip);
        RoomFigure figure = RoomPicture.Build(room, look.roomLayer!,
            $"{ship.Object?.Name}{record.RoomName}-{record.RoomId}", looks, look.Paint);
        RoomPicture.Dress(figure, look.frameLayer!, look.overlayLayer!);
        if (room is RoomMainEntity home)
        {
            RoomPicture.AddSigns(figure);
            home.AddLesson();
            home.FollowNotice();
            figure.FollowStock();
        }
        RoomPicture.AddExterior(figure, look.exteriorWeaponsLayer!, !record.constructing);
        AddRoomEventTriggers(figure.Object, del);
        figure.RefreshImage();
        if (record.constructing && createSmoke) figure.CreateBuildSmokeParticles();
    }

    /// <summary>Lets the room hear of the pointer.</summary>
    private static void AddRoomEventTriggers(SceneObject room, RoomButtonClickDelegate? del)
    {
        if (del == null) return;
        room.Get<Image>()!.BlocksPointer = true;
        foreach (PointerMoment moment in roomMoments) SharedManager.Instance.SetEventTrigger(room, moment, data => del(room, moment, data));
    }
}
