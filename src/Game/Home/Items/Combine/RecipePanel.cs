using System.Globalization;
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Home.Items.Combine;

/// <summary>What something is made of, how many the player makes at once, and whether there is enough for them.</summary>
public sealed class RecipePanel : Component
{
    private const float LookInterval = 0.1f;

    public SceneObject upgradeMaterialsPanel = null!;
    public Template upgradeIngredientTemplate = null!;
    public Slider upgradeSlider = null!;
    public Text upgradeAmountText = null!;
    public Button upgradeCombineButton = null!;

    /// <summary>Counts the pieces that the player has chosen, where they have to, and tells whether they are enough.</summary>
    public Func<bool>? CountPieces;

    /// <summary>Runs when the player wants another number of them.</summary>
    public Action? Changed;

    private List<UpgradeIngredientItem> upgradeIngredientItemList = [];
    private ItemDesign? product;

    public int currentUpgradeQuantity { get; private set; } = 1;

    public void Show(ItemDesign newProduct)
    {
        product = newProduct;
        upgradeIngredientItemList = upgradeIngredientTemplate.Fill(upgradeMaterialsPanel, product.Ingredients,
            static (UpgradeIngredientItem cell, OvResourceGroup entry) => cell.ingredient = entry);
        UpdateUpgradeQuantities();
    }

    public void AddUpgradeAmount(int mod)
    {
        upgradeSlider.Value += mod;
        UpdateUpgradeAmount();
    }

    public void UpdateUpgradeAmount()
    {
        int wanted = Math.Max(1, (int)upgradeSlider.Value);
        if (product == null || wanted == currentUpgradeQuantity) return;
        currentUpgradeQuantity = wanted;
        Changed?.Invoke();
        UpdateUpgradeQuantities();
    }

    public void UpdateUpgradeQuantities()
    {
        OvMainShip ship = My.Ship;
        int most = Recipes.Possible(ship, product!);
        upgradeSlider.Min = 1;
        upgradeSlider.Max = most;
        currentUpgradeQuantity = Math.Clamp(currentUpgradeQuantity, 1, most);
        upgradeAmountText.Value = string.Create(CultureInfo.InvariantCulture, $"x{currentUpgradeQuantity}");
        bool isReady = true;
        foreach (UpgradeIngredientItem cell in upgradeIngredientItemList)
        {
            OvResourceGroup entry = cell.ingredient!;
            int held = Recipes.AmountHeld(ship, entry.resourceId);
            long needed = Recipes.Needed(entry, currentUpgradeQuantity);
            cell.icon.SetPicture(entry.GetSpriteForReward());
            cell.amountText.Value = string.Create(CultureInfo.InvariantCulture, $"{held}/{needed}");
            cell.amountText.Color = held < needed ? ColorHelper.Red : Color.White;
            isReady &= held >= needed;
        }
        upgradeCombineButton.Interactable = CountPieces?.Invoke() ?? isReady;
    }

    protected override void Start() => Follow(() =>
        (product?.Ingredients ?? []).Select(static entry => Recipes.AmountHeld(My.Ship, entry.resourceId)).ToArray(), _ =>
        {
            if (product != null) UpdateUpgradeQuantities();
        }, LookInterval);
}
