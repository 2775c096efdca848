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
            RoomWorks.StartMaking(room, player.Now.AddSeconds(WarmUp));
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
        Collecting.Clear(player, room);
        Works.Store(player, room);
    }
}
