using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Home.Items.Combine;

/// <summary>Fuses fragments into an item.</summary>
public sealed class ItemCompositeMenuPanel : MenuPanel
{
    public ItemCard card = null!;
    public RecipePanel recipe = null!;

    private ItemDesign? parentDesign;
    private Action<bool>? upgradeEndAction;

    /// <summary>Takes the stack of fragments, before the menu is shown. The action runs after the first fusion.</summary>
    public void initData(OvItem item, Action<bool>? endAction)
    {
        parentDesign = item.ItemDesign?.ParentDesign;
        upgradeEndAction = endAction;
    }

    public override void ShowMenu()
    {
        if (parentDesign == null) return;
        base.ShowMenu();
        titleText!.Value = parentDesign.ItemDesignName;
        card.Show(parentDesign);
        recipe.Show(parentDesign);
    }

    public void CombineItems()
    {
        AlertController.ShowWaitPanel("Combining...".Translate());
        ItemManager.Instance.ChinaCombineItem(parentDesign!.ItemDesignId, recipe.currentUpgradeQuantity, this.WhileHere<List<OvItem>>(ItemsCombined));
        SoundManager.Instance.PlaySound("weld.ogg");
    }

    /// <summary>A spent module names the whole one that it was, which has a recipe.</summary>
    protected internal override void TakeSample() => initData(ShipManager.Instance.PlayerShip.ItemsBelongingToShip.Find(static item => item.ItemDesign?.ParentDesign != null)
        ?? new OvMainItem { ItemDesignId = ItemManager.Instance.GetItemDesignsList().Find(static design => design.ParentDesign is { Ingredients.Count: > 0 })!.ItemDesignId }, null);

    private void ItemsCombined(Outcome<List<OvItem>> ended)
    {
        AlertController.HideWaitPanel();
        SimpleManager.ReloadAfter(ended);
        if (!ended.Succeeded) return;
        recipe.UpdateUpgradeQuantities();
        Action<bool>? first = upgradeEndAction;
        upgradeEndAction = null;
        first?.Invoke(true);
    }
}
