using Orvane.Game.Cosmetics;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Rooms.Figures;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Entities.Ship.Figures;

namespace Orvane.Game.Home.Rooms;

/// <summary>Rooms that stand on no ship: cards of the inventory, pictures in menus, and what the pointer carries to its place.</summary>
public sealed partial class RoomManager
{
    /// <summary>Shows the stored rooms of a design and a skin as one, asleep.</summary>
    public RoomUIEntity CreateRoomInInventory(ShipEntity shipEntity, RoomDesign roomDesign, int skinId, SceneObject place)
    {
        RoomUIEntity card = ShowCard(place, roomDesign, SkinManager.Instance.GetSkinBySkinId(skinId), shipEntity,
            $"{roomDesign.RoomName}-{roomDesign.RoomDesignId}");
        card.skinId = skinId;
        card.Object!.Get<Image>()!.BlocksPointer = true;
        return card;
    }

    /// <summary>A room of a design alone. A ghost can be seen through; a view for menus is made of images.</summary>
    public RoomTemplate CreateRoomTemplate(RoomDesign thisRoomDesign, OvShip ovShip, bool ghostRoom = false,
        Skin? skin = null, bool isUI = false)
    {
        SceneObject container = Object.AddPart(
            $"{thisRoomDesign.RoomName}Container(Race: {ovShip.ShipDesign?.RaceId}, ID: {thisRoomDesign.RoomDesignId})");
        ShipEntity ship = new() { OvShip = ovShip };
        ShipPaint paint = new();
        paint.Apply(ovShip);
        RoomUIEntity view = ShowCard(container, thisRoomDesign, skin, ship, thisRoomDesign.RoomName, paint);
        container.Box.Size = view.Object!.Box.Size;
        if (isUI && thisRoomDesign.RoomType == RoomType.Lift)
            view.Object.AddPicture("Car", ship.CarOf(thisRoomDesign.RoomDesignId, skin), "RoomOuter").Object.Alpha = 0.5f;
        // A store's pictures tell how full it is: one after the other, it would fill up and run dry all the time.
        if (view.Figure is { interiorAnim: not null, ShowsFill: false } figure)
            figure.Object.Get<AnimationObjectNew>()!.PlayAnimation(loop: true);
        if (ghostRoom) view.TurnIntoGhost();
        return new() { roomDesign = thisRoomDesign, container = container, view = view };
    }

    private static RoomUIEntity ShowCard(SceneObject parent, RoomDesign design, Skin? skin, ShipEntity ship,
        string name, ShipPaint? paint = null)
    {
        RoomUIEntity card = new()
            { shipEntity = ship, inventoryRoomDesign = design, positionNum = design.Columns, isMainSceneEntity = false };
        RoomFigure figure = RoomPicture.Build(card, parent, name, RoomLooks.Of(design, skin, ship.OvShip, withActivation: false),
            paint ?? ship.Figure?.Paint);
        // In the world, too, it is one thing among others.
        figure.Object.Add<SortingGroup>().SortingLayer = "SelectionCanvas";
        RoomPicture.Dress(figure, figure.Object, null);
        return card;
    }
}
