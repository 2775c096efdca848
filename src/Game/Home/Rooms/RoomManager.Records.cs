using System.Collections.ObjectModel;
using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Home.Rooms;

/// <summary>Rooms as the server sends them. Reading one stores it nowhere.</summary>
public sealed partial class RoomManager
{
    public T? ParseRoom<T>(string xml) where T : OvRoom, new() => OvObject.Deserialize<T>(xml);
    public List<T> ParseRooms<T>(string xml) where T : OvRoom, new() => RoomContainer<T>.LoadFromText(xml).rooms;

    public ObservableCollection<T> SortRoomsByID<T>(ObservableCollection<T> roomList) where T : OvRoom =>
        [.. roomList.OrderBy(room => room.RoomId)];

    /// <summary>Reads the room lists of that element name in a reply. The last room comes first.</summary>
    public void ReadRooms(OvsDownloadObjectCompletionHandler<Stack<OvMainRoom>>? del, OvsWebRequest webRequest, string name) => Pending.Fail(del);

    /// <summary>The rooms of the player's ship; the last one comes first.</summary>
    public void DownloadRooms(OvsDownloadObjectCompletionHandler<Stack<OvMainRoom>>? del) => Pending.Fail(del);
}
