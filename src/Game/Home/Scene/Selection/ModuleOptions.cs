using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Scene.Orders;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Home.Scene.Selection;

/// <summary>What the player can do with a module in a room.</summary>
internal static class ModuleOptions
{
    public static IEnumerable<SelectionOption> Of(ModuleEntity module)
    {
        ItemDesign design = module.Item!.ItemDesign!;
        yield return new("moduleProfileButton", "ui/icon/info", "Module profile".Translate(), ItemOrders.Instance!.ShowModuleInfo);
        if (design.IsDestroyed) yield return Repair(design);
        yield return new("moduleRemoveButton", "ui/icon/store", "Store".Translate(), RoomStore.Instance!.StoreModuleToInventory);
    }

    private static SelectionOption Repair(ItemDesign design) => design.ManufactureCost is [var cost, ..]
        ? new("moduleRepairButton", "", cost.quantity.ToWholeString(), RoomServices.Instance!.RepairModule)
        {
            Sprite = cost.GetSpriteForReward(),
            IsTooExpensive = PaymentHelper.Instance.CurrencyLackAmount(cost) > 0,
        }
        : new("moduleRepairButton", "card/stat/repair/16", "Repair".Translate(), RoomServices.Instance!.RepairModule);
}
