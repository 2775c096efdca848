using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Modules hang in rooms. Their stacks stay what they are: a room only names them.</summary>
internal static class ModuleAnswers
{
    [Serves("/RoomService/UpdateItemIdsForRoom2", Checksum = "roomId itemIds clientDateTime accessToken key")]
    [Serves("/WebApi/RoomService/UpdateItemIdsForRoom2", League = true, Checksum = "roomId itemIds clientDateTime accessToken key")]
    private static Reply FitModules(Player player, int roomId, int[] itemIds)
    {
        OvMainRoom room = player.Get<OvMainRoom>(roomId);
        room.ModuleItemIds = [.. itemIds];
        SaveModules(player, room);
        return new();
    }

    [Serves("/RoomService/MoveItemIdToRoom2", Checksum = "roomId toRoomId itemId clientDateTime accessToken key")]
    [Serves("/WebApi/RoomService/MoveItemIdToRoom2", League = true, Checksum = "roomId toRoomId itemId clientDateTime accessToken key")]
    private static Reply Carry(Player player, int roomId, int toRoomId, int itemId)
    {
        OvMainRoom from = player.Get<OvMainRoom>(roomId);
        OvMainRoom to = player.Get<OvMainRoom>(toRoomId);
        if (!from.ModuleItemIds.Contains(itemId)) throw new Refusal("This isn't in the room any more.");
        from.ModuleItemIds.Remove(itemId);
        player.Save(from);
        to.ModuleItemIds.Add(itemId);
        SaveModules(player, to);
        return new();
    }

    private static void SaveModules(Player player, OvMainRoom room)
    {
        int places = player.League > 0 || ModulePlaces.HasCeiling(room) ? ModulePlaces.In(room) : 0;
        if (room.ModuleItemIds.Count > places) throw new Refusal("There is no room for more modules.");
        List<int> used = [.. player.All<OvMainRoom>().SelectMany(other => other.ModuleItemIds)];
        foreach (int id in room.ModuleItemIds.Distinct())
        {
            OvMainItem stack = player.Get<OvMainItem>(id);
            if (stack.ItemDesign?.ItemSubType != ItemSubType.Module || used.Count(other => other == id) > stack.Quantity)
                throw new Refusal("You don't have this module.");
        }
        player.Save(room);
    }
}
