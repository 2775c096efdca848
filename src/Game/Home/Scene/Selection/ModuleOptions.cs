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
        if (design.IsDestroyed) yield return Repair(design);
        yield return new("moduleRemoveButton", "ui/icon/store", "Store".Translate(), RoomStore.Instance!.StoreModuleToInventory);
    }

    private static SelectionOption Repair(ItemDesign design) => RoomPrice.ToMend(design) is { Main: { } cost } price
        ? new("moduleRepairButton", "", cost.quantity.ToWholeString(), RoomServices.Instance!.RepairModule)
        {
            Sprite = cost.resourceType.Sign,
            IsTooExpensive = !price.IsAtHand,
        }
        : new("moduleRepairButton", "card/stat/repair/16", "Repair".Translate(), RoomServices.Instance!.RepairModule);
}
