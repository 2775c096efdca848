using System.Collections.ObjectModel;
using System.Xml;

namespace Orvane.Game.Home.Rooms;

/// <summary>Rooms as the server sends them. Reading one stores it nowhere.</summary>
public sealed partial class RoomManager
{
    public List<T> ParseRooms<T>(string xml) where T : OvRoom, new() => RoomContainer<T>.LoadFromText(xml).rooms;

    public static ObservableCollection<T> SortRoomsByID<T>(ObservableCollection<T> roomList) where T : OvRoom =>
        [.. roomList.OrderBy(room => room.RoomId)];

    /// <summary>Reads the room lists of that element name in a reply. The last room comes first.</summary>
    public void ReadRooms(Action<Outcome<Stack<OvMainRoom>>>? del, OvsWebRequest webRequest, string name)
    {
        Stack<OvMainRoom> rooms = [];
        try
        {
            OvServerMessage? refusal = new ReplyScanner()
                .On(name, xml => ParseRooms<OvMainRoom>(xml).ForEach(rooms.Push)).Scan(webRequest.xmlText);
            del?.Invoke(refusal == null ? new Outcome<Stack<OvMainRoom>>(rooms) : refusal);
        }
        catch (Exception error) when (error is XmlException or WireException)
        {
            GameRun.Current.Log.Error(error);
            del?.Invoke(new(rooms, new("XML Parse Error".Translate())));
        }
    }

    /// <summary>The rooms of the player's ship; the last one comes first.</summary>
    public void DownloadRooms(Action<Outcome<Stack<OvMainRoom>>>? del) =>
        Send(Request.Get("/RoomService/ListRoomsViaAccessToken").Authorized().Timed(), ended =>
        {
            if (ended.Value is { } reply) ReadRooms(del, new() { xmlText = reply.Text }, "Rooms");
            else del?.Invoke(ended.Error!);
        }, static reply => reply, "ListRoomsViaAccessToken");
}
