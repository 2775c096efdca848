/*
 * Yields the buttons for a module in a room: its profile, storing it, and repair only if its
 * design counts as destroyed. The module must have an item with a design, otherwise enumerating
 * the options throws.
 */
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Deeds;

namespace Orvane.Game.Home.Scene.Selection;

/// <summary>What the player can do with a module in a room.</summary>
internal static class ModuleOptions
{
    public static IEnumerable<SelectionOption> Of(ModuleEntity module)
    {
        ItemDesign design = module.Item!.ItemDesign!;
        yield return new("moduleProfileButton", "ui/icon/info", "Module profile".Translate(), ItemDeeds.Instance!.ShowModuleInfo);
        yield return new("moduleRemoveButton", "ui/icon/store", "Store".Translate(), RoomStore.Instance!.StoreModuleToInventory);
        if (design.IsDestroyed) yield return Repair(design);
    }

    private static SelectionOption Repair(ItemDesign design)
    {
        // Without a main price the button says "Repair" and has no cost sign; otherwise the
        // quantity is its label.
        RoomPrice price = RoomPrice.ToMend(design);
        return new("moduleRepairButton", "card/stat/repair/16", price.Main?.quantity.ToWholeString() ?? "Repair".Translate(),
            RoomServices.Instance!.RepairModule) { CostSign = price.Main?.resourceType.Sign, IsTooExpensive = !price.IsAtHand };
    }
}
