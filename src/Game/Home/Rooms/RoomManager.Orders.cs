using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Transport.Requests;
using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Home.Rooms;

/// <summary>Requests that write a room's orders. They leave the records to the caller.</summary>
public sealed partial class RoomManager
{
    public OvRoomAction? ParseRoomAction(string xml) => OvObject.Deserialize<OvRoomAction>(xml);

    /// <summary>Gives all rooms of the player's ship their orders.</summary>
    public void DownloadRoomActions(OvsDownloadCompletionHandler? del, int shipId) =>
        Send(Request.Get("/RoomService/ListAllRoomActionsOfShip").With("shipId", shipId).Authorised(), del, reply => reply.Each<OvRoomAction>(TakeOrder));

    /// <summary>An order of a room that isn't aboard is nobody's.</summary>
    public static void TakeOrder(OvRoomAction order)
    {
        List<OvRoomAction>? orders = ShipManager.Instance.PlayerShip.Rooms.FirstOrDefault(room => room.RoomId == order.RoomId)?.RoomActions;
        if (orders?.Exists(held => held.RoomActionId == order.RoomActionId) == false) orders.Add(order);
    }

    public void DeleteRoomAction(int roomActionId, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void DeleteRoomActionByChinaApi(int roomActionId, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void DeleteAllRoomActions(int roomId, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void DeleteAllRoomActionsByChinaApi(int roomId, Action<Outcome>? endAction) => Pending.Fail(endAction);

    /// <summary>Copies the orders of one room to another and hands back the copies.</summary>
    public void PasteRoomActions(int roomId, int toRoomId, Action<Outcome<List<OvRoomAction>>>? endAction) => Pending.Fail(endAction);

    public void PasteRoomActionsByChinaApi(int roomId, int toRoomId, Action<Outcome<List<OvRoomAction>>>? endAction) =>
        Pending.Fail(endAction);

    public void MoveRoomAction(int roomActionId, int newIndex, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void MoveRoomActionByChinaApi(int roomActionId, int newIndex, Action<Outcome>? endAction) => Pending.Fail(endAction);

    public void CreateRoomAction(int roomId, int roomActionIndex, int actionTypeId, int conditionTypeId,
        Action<Outcome<OvRoomAction>>? endAction) => Pending.Fail(endAction);

    public void CreateRoomActionByChinaApi(int roomId, int roomActionIndex, int actionTypeId, int conditionTypeId,
        Action<Outcome<OvRoomAction>>? endAction) => Pending.Fail(endAction);

    public void EditRoomAction(int roomActionId, int actionTypeId, int conditionTypeId, Action<Outcome>? endAction) =>
        Pending.Fail(endAction);

    public void EditRoomActionByChinaApi(int roomActionId, int actionTypeId, int conditionTypeId, Action<Outcome>? endAction) =>
        Pending.Fail(endAction);
}
