/*
 * Turns the item, with other ingredients, into a better one. Open collects the designs that take
 * it as an ingredient, and UpdateUpgradeItemPanel sets the page up for the current Target. Clicks
 * on the pieces change selectedIngredientItems, while the recipe panel holds the amount and is
 * given callbacks to count the pieces and to drop those too many. CombineItems asks the player,
 * Combine sends the request, and ItemsCombined sets the page up again after a success. Open has to
 * come first, because Target needs a filled list.
 */
using Orvane.Game.Home.Items.Combine;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Startup.Files;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Home.Items.Options.Pages;

/// <summary>Making something better out of the item. Of fine gear the player chooses the pieces that go.</summary>
public sealed class UpgradePage : ItemOptionsPage
{
    public Text upgradeToText = null!;
    public SceneObject previousUpgradeItemButton = null!, nextUpgradeItemButton = null!, upgradeIngredientsPanel = null!,
        upgradeIngredientsContainer = null!, upgradeIngredientsCounterPanel = null!;
    public RecipePanel recipe = null!;
    public Template upgradeIngredientTemplate = null!, upgradeIngredientSelectionTemplate = null!;

    /// <summary>
    /// In the order of choosing, on which DropSurplus relies. A change here goes with a
    /// ToggleSelectionDisplay on the matching cell, or the marks would no longer fit the list.
    /// </summary>
    private readonly List<OvItem> selectedIngredientItems = [];
    private List<UpgradeIngredientSelection> pieces = [];
    private List<ItemDesign> validUpgrades = [];
    /// <summary>
    /// Counts from zero, while the title shows it from one.
    /// </summary>
    private int currentUpgradeIndex;

    private ItemDesign Target => validUpgrades[currentUpgradeIndex];

    /// <summary>When nothing can be made of the item, the page stays closed.</summary>
    public void Open()
    {
        validUpgrades = ItemManager.Instance.GetItemDesignsList()
            .FindAll(design => design.Ingredients.Exists(entry => entry.resourceId == Item.ItemDesignId));
        if (validUpgrades.Count == 0) return;
        currentUpgradeIndex = 0;
        recipe.upgradeSlider.Value = 1;
        recipe.UpdateUpgradeAmount();
        Panel.ShowPage(Object);
        previousUpgradeItemButton.Active = nextUpgradeItemButton.Active = validUpgrades.Count > 1;
        UpdateUpgradeItemPanel();
    }

    /// <summary>Shows another target, whose pictures may have to be fetched first.</summary>
    private void SwitchUpgadeItem(int mod)
    {
        if (mod == 0) return;
        // Goes round at both ends. Adding the count keeps the remainder from turning negative:
        // with 3 targets, a step of -1 from index 0 gives 2 % 3 = 2, and a step of 1 from index 2
        // gives 6 % 3 = 0.
        currentUpgradeIndex = (currentUpgradeIndex + mod + validUpgrades.Count) % validUpgrades.Count;
        this.Fetch(FilesOf(Target), UpdateUpgradeItemPanel);
    }

    private void UpdateUpgradeItemPanel()
    {
        upgradeToText.Value = "Upgrade To".Translate()
            + (validUpgrades.Count > 1 ? $" ({currentUpgradeIndex + 1}/{validUpgrades.Count})" : "");
        // The cells are filled anew below, and pieces chosen for another target or already used up
        // must not stay chosen.
        selectedIngredientItems.Clear();
        bool asks = Recipes.AsksForPieces(My.Ship, Target);
        upgradeIngredientsPanel.Active = asks;
        // Cells are offered for one-of-a-kind ingredients alone; other ingredients are counted
        // from what the ship holds. When the recipe asks for no pieces, the list is empty.
        IEnumerable<OvResourceGroup> open = !asks
            ? [] : Target.Ingredients.Where(static entry => Recipes.IsOneOfAKind(ItemManager.Instance.GetItemDesignByID(entry.resourceId)));
        pieces = upgradeIngredientSelectionTemplate.Fill(upgradeIngredientsContainer,
            open.SelectMany(static entry => My.Ship.GetAllItemsByItemDesignId(entry.resourceId)).Where(static piece => piece.Quantity > 0),
            (UpgradeIngredientSelection cell, OvItem piece) => cell.Initialize(piece, IngredientItemSelected));
        // Both callbacks are set before Show, so that the recipe doesn't work with those of the
        // previous target. Null means that there are no pieces to count.
        recipe.CountPieces = asks ? RefreshSelectionIngredientCounter : null;
        recipe.Changed = DropSurplus;
        recipe.Show(Target);
        Panel.UpdateSelectionPanel(Target);
    }

    private void CombineItems() => AlertController.Ask(
        ItemTolls.Combine(My.Ship, Target, selectedIngredientItems, recipe.currentUpgradeQuantity), Target.ItemDesignName,
        "Make it all the same?".Translate(), Combine, sprite: Target.ImageSprite);

    private void Combine()
    {
        // The chosen pieces travel as their ids joined by commas, so pieces 12 and 15 become
        // "12,15".
        ItemManager.Instance.CombineItem(string.Join(',', selectedIngredientItems.Select(static item => item.ItemId)), Target.ItemDesignId,
            recipe.currentUpgradeQuantity, this.WaitForAnswer<List<OvItem>>(ItemsCombined, "Combining...".Translate()));
        SoundManager.Instance.PlaySound("weld.ogg");
    }

    private void ItemsCombined(Outcome<List<OvItem>> ended)
    {
        AlertController.ShowFailure(ended);
        // After a failure the choice stays as it was, and upgradeEndAction is kept for a later
        // success.
        if (!ended.Succeeded) return;
        UpdateUpgradeItemPanel();
        Panel.upgradeEndAction?.Invoke();
        Panel.upgradeEndAction = null;
        // The last item of the answer is the one shown flying; an empty list or an item without a
        // design shows none.
        if (ended.Value is [.., { ItemDesign: { } made }])
            Flights.Instance?.CreateUINotificationForCombineItemSuccessfully(made, Panel.card.profileImage.Object);
    }

    private void IngredientItemSelected(UpgradeIngredientSelection piece)
    {
        OvItem item = piece.item!;
        // A click on a chosen piece takes it back. Otherwise it is added while its design still
        // has room: if 2 are needed and 2 are chosen, a click on a third returns without touching
        // list or mark.
        if (!selectedIngredientItems.Remove(item))
        {
            if (Target.Ingredients.Find(entry => entry.resourceId == item.ItemDesignId) is not { } entry
                || selectedIngredientItems.Count(other => other.ItemDesignId == item.ItemDesignId)
                    >= Recipes.Needed(entry, recipe.currentUpgradeQuantity)) return;
            selectedIngredientItems.Add(item);
        }
        piece.ToggleSelectionDisplay();
        recipe.UpdateUpgradeQuantities();
    }

    /// <summary>Shows how many of each ingredient go into it. What nobody has to choose counts as it is. True when all is there.</summary>
    private bool RefreshSelectionIngredientCounter()
    {
        bool isReady = true;
        upgradeIngredientTemplate.Fill(upgradeIngredientsCounterPanel, Target.Ingredients,
            (UpgradeIngredientItem cell, OvResourceGroup entry) =>
        {
            // One-of-a-kind ingredients count by the pieces chosen, so owning enough of them is
            // not sufficient; the rest count by what is held.
            int picked = Recipes.IsOneOfAKind(ItemManager.Instance.GetItemDesignByID(entry.resourceId))
                ? selectedIngredientItems.Count(item => item.ItemDesignId == entry.resourceId)
                : Recipes.AmountHeld(My.Ship, entry.resourceId);
            long needed = Recipes.Needed(entry, recipe.currentUpgradeQuantity);
            cell.ingredient = entry;
            cell.icon.SetPicture(entry.GetSpriteForReward());
            cell.amountText.Value = $"<color={(picked < needed ? "red" : "lime")}>{picked}</color>/{needed}";
            // One ingredient that falls short makes the whole result false. With 2 of 3 the cell
            // reads 2/3 in red, and later ingredients can't make up for it.
            isReady &= picked >= needed;
        });
        return isReady;
    }

    /// <summary>Keeps the pieces that were chosen first, as many as fewer products take.</summary>
    private void DropSurplus()
    {
        foreach (OvResourceGroup entry in Target.Ingredients)
        {
            // Skips as many as are still needed and takes the rest. If A, B and C were chosen in
            // that order and the need falls to 2, C is dropped.
            OvItem[] surplus = [.. selectedIngredientItems.Where(item => item.ItemDesignId == entry.resourceId)
                .Skip((int)Recipes.Needed(entry, recipe.currentUpgradeQuantity))];
            // The marks are taken off the cells to match the removal below. The surplus is a
            // finished array, so removing from the list doesn't change it.
            foreach (UpgradeIngredientSelection piece in pieces.Where(piece => surplus.Contains(piece.item)))
                piece.ToggleSelectionDisplay();
            selectedIngredientItems.RemoveAll(surplus.Contains);
        }
    }

    /// <summary>
    /// Gathers the files of the target, its ingredients and, if it shows its reward, its content.
    /// The set keeps a file that several of them share from being listed twice.
    /// </summary>
    private static HashSet<int> FilesOf(ItemDesign design)
    {
        HashSet<int> files = [];
        AssetDownloadHelper.ExtractFileIds(files, design, includeContent: true);
        foreach (OvResourceGroup entry in design.Ingredients.Concat(design.ShowReward ? design.Content : []))
            AssetDownloadHelper.ExtractFileIds(files, entry);
        return files;
    }
}
