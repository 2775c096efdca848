using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Leaves the ship that began a battle as the battle left it. Its owner repairs and rearms it at home.</summary>
internal static class BattleWear
{
    public static void Book(Player player, BattleVerdict verdict)
    {
        Works.SetHull(player, Math.Max(0, verdict.AttackingHp));
        foreach (OvMainItem stack in player.All<OvMainItem>())
        {
            if (!verdict.UsedItems.TryGetValue(stack.ItemId, out int used) || used <= 0) continue;
            stack.Quantity = Math.Max(0, stack.Quantity - used);
            player.Save(stack);
            if (stack.ItemDesign is { } design) Salvage(player, design, used);
        }
        foreach (OvMainRoom room in player.All<OvMainRoom>())
        {
            int charges = verdict.UsedCharges.GetValueOrDefault(room.RoomId) + FuelOf(room);
            if (charges <= 0) continue;
            room.CapacityUsed = Math.Max(0, room.CapacityUsed - charges);
            player.Save(room);
        }
        foreach ((int roomId, int itemId) in verdict.SpentModules) Spend(player, roomId, itemId);
    }

    /// <summary>Whoever has researched it finds a part of the spent ammunition again, in a crate at the room that made it.</summary>
    private static void Salvage(Player player, ItemDesign spent, int quantity)
    {
        int found = (int)Math.Round(quantity * player.All<OvResearch>().ArgumentOf(ResearchDesignType.AmmoSalvageCapacity) / 100.0,
            MidpointRounding.AwayFromZero);
        if (found == 0 || player.All<OvMainRoom>().Find(room => room is { IsPlaced: true, RoomDesign: { IsAmmoRoom: true } design }
            && design.Makes(spent.ItemType, spent.Rank)) is not { } room) return;
        List<OvResourceGroup> crate = room.SalvageItems;
        ManufactureQueue.Add(crate, spent.ItemDesignId, found);
        room.SalvageItems = crate;
        player.Save(room);
    }

    /// <summary>What a reactor burns in a battle, where it has to be bought.</summary>
    private static int FuelOf(OvMainRoom room) =>
        room.RoomDesign is { RoomType: RoomType.Reactor, RefillCost.Length: > 0 } reactor ? reactor.MaxPowerGenerated / 100 : 0;

    /// <summary>A spent module stays in its place, as another thing, until somebody mends it.</summary>
    private static void Spend(Player player, int roomId, int itemId)
    {
        if (player.Find<OvMainRoom>(roomId) is not { } room || room.ModuleItemIds.IndexOf(itemId) is not (>= 0 and var place)) return;
        if (player.Find<OvMainItem>(itemId) is not { ItemDesign: { IsDestroyed: false } whole }) return;
        if (player.World.Tables.All<ItemDesign>()
            .FirstOrDefault(design => design.IsDestroyed && design.ParentItemDesignId == whole.ItemDesignId) is not { } spent) return;
        OvMainItem stack = player.StackOf(spent.ItemDesignId);
        stack.Quantity++;
        room.ModuleItemIds[place] = player.Save(stack).ItemId;
        player.Save(room);
    }
}
