using System.Collections.ObjectModel;

namespace Orvane.Game.Home.Rooms;

/// <summary>Rooms as the server sends them.</summary>
public sealed partial class RoomManager
{
    public static ObservableCollection<T> SortRoomsByID<T>(ObservableCollection<T> roomList) where T : OvRoom =>
        [.. roomList.OrderBy(room => room.RoomId)];

    /// <summary>The rooms of the player's ship; the last one comes first.</summary>
    public void DownloadRooms(Action<Outcome<Stack<OvMainRoom>>>? del) =>
        Send(Request.Get("/RoomService/ListRoomsViaAccessToken").Authorized().Timed(), del,
            static reply => new Stack<OvMainRoom>(reply.All<OvMainRoom>()), "ListRoomsViaAccessToken");
}
