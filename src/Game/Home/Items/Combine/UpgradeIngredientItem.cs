using Orvane.Game.Store;

namespace Orvane.Game.Home.Items.Combine;

/// <summary>One line of a recipe. A click tells what it is.</summary>
public sealed class UpgradeIngredientItem : Component
{
    public OvResourceGroup? ingredient;
    public Image icon = null!;
    public Text amountText = null!;

    public void ShowItemInfo() => InfoCards.ShowItemInfoPanel(ItemManager.Instance.GetItemDesignByID(ingredient?.resourceId ?? 0));
}
