using Orvane.Game.Ai;
using Orvane.Game.Places;

namespace Orvane.Game.Home.Rooms;

/// <summary>Requests that write a room's orders. They leave the records to the caller.</summary>
public sealed partial class RoomManager
{
    private static readonly OrderRequests orders = OrderRequests.OfRooms;

    /// <summary>Gives all rooms of the player's ship their orders.</summary>
    public void DownloadRoomActions(Action<Outcome>? del, int shipId) =>
        Send(Request.Get("/RoomService/ListAllRoomActionsOfShip").With("shipId", shipId).Authorized(), del, static reply =>
        {
            reply.Keep();
            My.Ship.ArrangeRoomActions();
        }, "ListAllRoomActionsOfShip");

    /// <summary>An order of a room that isn't aboard is nobody's.</summary>
    public static void TakeOrder(OvRoomAction order)
    {
        List<OvRoomAction>? orders = My.Ship.Rooms.FirstOrDefault(room => room.RoomId == order.RoomId)?.RoomActions;
        if (orders?.Exists(held => held.RoomActionId == order.RoomActionId) == false) orders.Add(order);
    }

    public void DeleteRoomAction(int roomActionId, Action<Outcome>? endAction) =>
        Send(orders.Delete(roomActionId).ForThisShip("/WebApi/RoomService/DeleteRoomAction"), endAction);

    public void DeleteAllRoomActions(int roomId, Action<Outcome>? endAction) => Send(orders.Clear(roomId)
        .ForThisShip("/WebApi/RoomService/DeleteRoomActions"), endAction);

    /// <summary>Copies the orders of one room to another, whose own are gone then, and hands back the copies.</summary>
    public void PasteRoomActions(int roomId, int toRoomId, Action<Outcome<List<OvRoomAction>>>? endAction) =>
        Send(orders.Copy(roomId, toRoomId)
            .ForThisShip("/WebApi/RoomService/CopyRoomActions"), endAction, static reply => reply.All<OvRoomAction>());

    public void MoveRoomAction(int roomActionId, int newIndex, Action<Outcome>? endAction) =>
        Send(orders.Move(roomActionId, newIndex).ForThisShip("/WebApi/RoomService/MoveRoomAction"), endAction);

    public void CreateRoomAction(int roomId, int roomActionIndex, int actionTypeId, int conditionTypeId,
        Action<Outcome<OvRoomAction>>? endAction) =>
        Send(orders.Create(roomId, roomActionIndex, actionTypeId, conditionTypeId)
            .ForThisShip("/WebApi/RoomService/CreateRoomAction"), endAction,
            static reply => reply.All<OvRoomAction>().LastOrDefault());

    public void EditRoomAction(int roomActionId, int actionTypeId, int conditionTypeId, Action<Outcome>? endAction) =>
        Send(orders.Edit(roomActionId, actionTypeId, conditionTypeId).ForThisShip("/WebApi/RoomService/EditRoomAction"), endAction);
}
