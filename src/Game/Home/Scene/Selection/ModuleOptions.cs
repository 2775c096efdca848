using System.Globalization;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Home.Scene.Selection;

/// <summary>What the player can do with a module in a room.</summary>
internal static class ModuleOptions
{
    public static IEnumerable<SelectionOption> Of(MainSceneUIManager home, ModuleEntity module)
    {
        ItemDesign design = module.Item!.ItemDesign!;
        yield return new("moduleProfileButton", "ui/icon/info", "Profile".Translate(), home.ShowModuleInfo);
        if (design.IsDestroyed) yield return Repair(home, design);
        yield return new("moduleRemoveButton", "ui/icon/store", "Store".Translate(), home.StoreModuleToInventory);
    }

    private static SelectionOption Repair(MainSceneUIManager home, ItemDesign design) => design.ManufactureCost is [var cost, ..]
        ? new("moduleRepairButton", "", cost.quantity.ToString(CultureInfo.InvariantCulture), home.RepairModule)
        {
            Sprite = cost.GetSpriteForReward(),
            IsTooExpensive = PaymentHelper.Instance.CurrencyLackAmount(cost) > 0,
        }
        : new("moduleRepairButton", "card/stat/repair/16", "Repair".Translate(), home.RepairModule);
}
