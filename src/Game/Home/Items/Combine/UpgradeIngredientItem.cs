namespace Orvane.Game.Home.Items.Combine;

/// <summary>One line of a recipe. A click tells what it is.</summary>
public sealed class UpgradeIngredientItem : Component
{
    public OvResourceGroup? ingredient;
    public Image icon = null!;
    public Text amountText = null!;

    public void ShowItemInfo() => AlertController.ShowItemInfoPopup(ItemManager.Instance.GetItemDesignByID(ingredient?.resourceId ?? 0));
}
