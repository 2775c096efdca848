using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Where rooms stand: on the ship or in the store.</summary>
internal static class RoomPlaceAnswers
{
    /// <summary>In seconds. What comes out of the store has to warm up.</summary>
    private const int WarmUp = 60;

    private const int Stored = -1;

    private const string NoRoom = "There is no room for it here.";

    /// <summary>Also takes a room out of the store.</summary>
    [Serves("/RoomService/MoveRoom")]
    [Serves("/WebApi/RoomService/MoveRoom", League = true)]
    private static Reply Move(Player player, int roomId, int row, int column)
    {
        OvMainRoom room = player.Get<OvMainRoom>(roomId);
        Check(player, room, column, row, isSwap: false);
        Place(player, room, column, row);
        return new(player.Save(room));
    }

    /// <summary>Several move at once, each perhaps to where another one of them still stands.</summary>
    /// <param name="places">A room, its column and its row for each: "12:3:1,13:0:4". Those at -1 go into the store.</param>
    [Serves("/RoomService/ArrangeRooms")]
    [Serves("/WebApi/RoomService/ArrangeRooms", League = true)]
    private static Reply Arrange(Player player, string places)
    {
        OvMainShip ship = player.Ship;
        Dictionary<int, CellBlock> goals = [];
        foreach (string place in places.Split(','))
        {
            int[] numbers = [.. place.Split(':').Select(static part => int.TryParse(part, out int number) ? number : int.MinValue)];
            if (numbers is not [var id, var column, var row] || ship.GetRoomByRoomId(id) is not OvMainRoom { RoomDesign: { } design } room
                || room.RoomStatus == RoomStatus.Inventory || room.RoomType == RoomType.Lift) throw new Refusal(NoRoom);
            CellBlock goal = column == Stored ? default : room.Cells with { Column = column, Row = row };
            if (column == Stored ? RoomRemoval.Refuse(ship, room) != null : !RoomPlacement.Fits(ship.ShipDesign!, design, goal))
                throw new Refusal(NoRoom);
            goals[id] = goal;
        }
        HashSet<(int, int)> taken = [];
        if (!ship.PlacedRooms.SelectMany(room => goals.GetValueOrDefault(room.RoomId, room.Cells).Cells).All(taken.Add))
            throw new Refusal(NoRoom);
        List<OvMainRoom> moved = [.. goals.Keys.Select(id => player.Get<OvMainRoom>(id))];
        foreach (OvMainRoom room in moved)
        {
            if (goals[room.RoomId] is { Size: > 0 } goal) Place(player, room, goal.Column, goal.Row);
            else TakeOutRoom(player, room, null);
            player.Save(room);
        }
        return new(moved);
    }

    /// <summary>Two rooms of the same size change places. If one was in the store, the other is now.</summary>
    [Serves("/RoomService/SwapRoom")]
    [Serves("/WebApi/RoomService/SwapRoom", League = true)]
    private static Reply Swap(Player player, int roomId, int newRoomId)
    {
        OvMainRoom room = player.Get<OvMainRoom>(roomId);
        OvMainRoom other = player.Get<OvMainRoom>(newRoomId);
        if (other.RoomStatus == RoomStatus.Inventory) (room, other) = (other, room);
        if (other.RoomStatus == RoomStatus.Inventory) throw new Refusal("One of the rooms must be on the ship.");
        int column = other.Column;
        int row = other.Row;
        Check(player, room, column, row, isSwap: true);
        if (room.RoomStatus == RoomStatus.Inventory) TakeOutRoom(player, other, room);
        else Place(player, other, room.Column, room.Row);
        Place(player, room, column, row);
        return new(player.Save(room), player.Save(other));
    }

    [Serves("/RoomService/RemoveRoom")]
    [Serves("/WebApi/RoomService/RemoveRoom", League = true)]
    private static Reply Remove(Player player, int shipId, int roomId)
    {
        OvMainRoom room = player.Get<OvMainRoom>(roomId);
        if (room.ShipId != shipId || room.RoomStatus != RoomStatus.Normal) throw new Refusal("This room can't be stored now.");
        TakeOutRoom(player, room, null);
        return new();
    }

    private static void Check(Player player, OvMainRoom room, int column, int row, bool isSwap)
    {
        if (room.RoomDesign is not { } design) throw new Refusal("Nobody knows this room any more.");
        RoomPlacement place = RoomPlacement.Test(player.Ship, design, column, row, room);
        if (place.IsInvalid || place.IsSwap != isSwap)
            throw new Refusal(place.Reason == "" ? NoRoom : place.Reason);
    }

    private static void Place(Player player, OvMainRoom room, int column, int row)
    {
        if (room.ServerRoomStatus == RoomStatus.Inventory)
        {
            room.ServerRoomStatus = RoomStatus.Normal;
            room.ManufactureStartDate = player.Now.AddSeconds(WarmUp);
        }
        room.Column = column;
        room.Row = row;
    }

    /// <summary>What the other stores can't take is thrown away; the player has agreed to it.</summary>
    private static void TakeOutRoom(Player player, OvMainRoom room, OvMainRoom? replacement)
    {
        OvMainShip ship = player.Ship;
        if (RoomRemoval.Refuse(ship, room, replacement) is { } refusal) throw new Refusal(refusal.Message);
        RoomDesign design = room.RoomDesign!;
        if (RoomRemoval.Excess(ship, design, replacement?.RoomDesign) is > 0 and var excess)
            player.Pay(new(design.ManufactureType == ItemType.Mineral ? CurrencyType.Mineral : CurrencyType.Gas, excess));
        foreach (OvItem item in AmmoStores.Drop(ship, room)) player.Save(item);
        Collecting.Empty(player, room);
        Works.Store(player, room);
    }
}
