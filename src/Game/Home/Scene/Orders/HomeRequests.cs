using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Home.Scene.Orders;

/// <summary>
/// What the player has changed aboard, told to the server after the ship shows it. In the league they are aboard another ship, for which the
/// server has requests of its own. What it refuses is undone by a new start.
/// </summary>
internal static class HomeRequests
{
    private static bool IsInLeague => UserManager.leagueLogin;
    private static RoomManager Rooms => RoomManager.Instance;
    private static CharacterManager Crew => CharacterManager.Instance;

    public static void MoveRoom(OvRoom room, int row, int column)
    {
        if (IsInLeague) Rooms.MoveRoomByChinaApi(room, row, column, SimpleManager.ReloadAfter);
        else Rooms.MoveRoom(room, row, column, SimpleManager.ReloadAfter);
    }

    public static void SwapRoom(OvRoom room, OvRoom other)
    {
        if (IsInLeague) Rooms.SwapRoomByChinaApi(room, other, SimpleManager.ReloadAfter);
        else Rooms.SwapRoom(room, other, SimpleManager.ReloadAfter);
    }

    public static void RemoveRoom(int shipId, int roomId, Action<Outcome> ended)
    {
        if (IsInLeague) Rooms.RemoveRoomByChinaApi(shipId, roomId, ended);
        else Rooms.RemoveRoom(shipId, roomId, ended);
    }

    public static void RefillRoom(int roomId)
    {
        if (IsInLeague) Rooms.RefillRoomByChinaApi(roomId);
        else Rooms.RefillRoom(roomId);
    }

    public static void FitModules(OvRoom room)
    {
        if (IsInLeague) Rooms.UpdateItemsForRoomByChinaApi(room.RoomId, room.ModuleItemIdsString);
        else Rooms.UpdateItemsForRoom(room.RoomId, room.ModuleItemIdsString);
    }

    public static void MoveModule(int fromRoomId, int toRoomId, int itemId)
    {
        if (IsInLeague) Rooms.MoveItemToRoomByChinaApi(fromRoomId, toRoomId, itemId);
        else Rooms.MoveItemToRoom(fromRoomId, toRoomId, itemId);
    }

    /// <summary>Room 0 is the inventory.</summary>
    public static void MoveCrew(int characterId, int roomId)
    {
        if (IsInLeague) Crew.MoveCharacterToRoomByChinaApi(characterId, roomId, SimpleManager.ReloadAfter);
        else Crew.MoveCharacterToRoom(characterId, roomId, SimpleManager.ReloadAfter);
    }

    public static void Equip(int characterId, int itemId)
    {
        if (IsInLeague) Crew.WearItemByChinaApi(characterId, itemId, SimpleManager.ReloadAfter);
        else Crew.WearItem(characterId, itemId, SimpleManager.ReloadAfter);
    }
}
