using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Home.Items.Combine;

/// <summary>Fuses fragments into an item.</summary>
public sealed class ItemCompositeMenuPanel : MenuPanel<OvItem>
{
    public ItemCard card = null!;
    public RecipePanel recipe = null!;

    /// <summary>A spent module, which names the whole one that it was. That has a recipe.</summary>
    protected override OvItem Sample => new OvMainItem
    {
        ItemDesignId = ItemManager.Instance.GetItemDesignsList()
            .Find(static design => design.ParentDesign is { Ingredients.Count: > 0 })!.ItemDesignId,
    };

    /// <summary>What the fragments make.</summary>
    private ItemDesign Whole => Subject.ItemDesign!.ParentDesign!;

    public override void ShowMenu()
    {
        if (Subject.ItemDesign?.ParentDesign == null)
        {
            Leave();
            return;
        }
        base.ShowMenu();
        ShowName(Whole.ItemDesignName, Whole.Rarity);
        card.Show(Whole);
        recipe.Show(Whole);
    }

    public void CombineItems()
    {
        ItemManager.Instance.ChinaCombineItem(Whole.ItemDesignId, recipe.currentUpgradeQuantity,
            this.WaitForAnswer<List<OvItem>>(ItemsCombined, "Combining...".Translate()));
        SoundManager.Instance.PlaySound("weld.ogg");
    }

    private void ItemsCombined(Outcome<List<OvItem>> ended)
    {
        AlertController.ShowFailure(ended);
        if (!ended.Succeeded) return;
        Flights.Instance?.CreateUINotificationForCombineItemSuccessfully(Whole, card.profileImage.Object);
    }
}
