using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Options;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Blending;

/// <summary>What can be made of the points, and what a few more would open.</summary>
public sealed partial class BlenderMenuPanel
{
    public Text currentUnlockRarityText = null!, nextUnlockRarityText = null!, nextUnlockRarityCostText = null!;
    public Button previousUnlockedRarityButton = null!, nextUnlockedRarityButton = null!;
    public ScrollList currentUnlockItemsContainer = null!, nextUnlockItemsContainer = null!;

    public SceneObject allPlate = null!, purchasePanel = null!, purchasePanelButtonsPanel = null!, nothingOpenText = null!;
    public Text purchasePanelTitleText = null!, purchasePanelInfoText = null!, purchasePanelYesButtonText = null!,
        purchaseAmountText = null!;
    public Button purchasePanelYesButton = null!;
    public Slider purchaseSlider = null!;
    public ItemCard purchaseCard = null!;

    private Rarity highestUnlockedRarity = Rarity.None, currentUnlockRarity = Rarity.None;
    private ItemDesign? selectedItemDesign;
    private Routine? countdown;

    /// <summary>The next rarity that the room can make at all.</summary>
    private Rarity nextUnlockRarity =>
        (Rarity)Math.Max((int)Rarity.Common, Math.Min((int)highestUnlockedRarity + 1, (int)DnaPoints.Open(Capacity)));

    /// <summary>Whoever can make better things is offered no more than two rarities below.</summary>
    private Rarity lowestUnlockedRarity => (Rarity)Math.Max((int)Rarity.Common, (int)highestUnlockedRarity - 2);

    private int currentPurchaseQuantity => Math.Max(1, (int)purchaseSlider.Value);

    /// <summary>Before the lowest rarity comes the list of all of them.</summary>
    public void PreviousUnlockedRarity() => Browse(currentUnlockRarity <= lowestUnlockedRarity ? Rarity.None : currentUnlockRarity - 1);

    public void NextUnlockedRarity() =>
        Browse((Rarity)Math.Clamp((int)currentUnlockRarity + 1, (int)lowestUnlockedRarity, (int)highestUnlockedRarity));

    public void AddPurchaseAmount(int mod) => purchaseSlider.Value += mod;

    public void UpdatePurchaseQuantities()
    {
        if (selectedItemDesign is not { } design) return;
        purchaseAmountText.Value = $"{currentPurchaseQuantity}";
        purchasePanelInfoText.Value = "Consume {0} DNA to manufacture {1} {2}? {3}".Translate(
            $"<color=yellow>{DnaPoints.For(design.Rarity) * currentPurchaseQuantity}</color>", currentPurchaseQuantity,
            $"<color=lime>{design.ItemDesignName}</color>", "").TrimEnd();
    }

    public void YesButtonClicked()
    {
        if (selectedItemDesign is { } design) CreateBlenderItemConfirmed(design, currentPurchaseQuantity);
        ClosePurchasePanel();
    }

    public void ClosePurchasePanel()
    {
        if (purchasePanel.Active) SoundManager.Click();
        countdown?.Stop();
        purchasePanel.Active = false;
    }

    private void RefreshPoints()
    {
        highestUnlockedRarity = DnaPoints.Open(currentPoints);
        currentUnlockRarity = highestUnlockedRarity == Rarity.None
            ? Rarity.None : (Rarity)Math.Clamp((int)currentUnlockRarity, (int)lowestUnlockedRarity, (int)highestUnlockedRarity);
    }

    private void Browse(Rarity rarity)
    {
        SoundManager.Click();
        currentUnlockRarity = rarity;
        ShowItems();
    }

    private void ShowItems()
    {
        previousUnlockedRarityButton.Interactable = currentUnlockRarity >= Rarity.Common;
        nextUnlockedRarityButton.Interactable = currentUnlockRarity < highestUnlockedRarity;
        bool isAll = currentUnlockRarity == Rarity.None;
        // What stands for no rarity is written too dark for the window.
        allPlate.Active = isAll;
        ShowName(currentUnlockRarityText, currentUnlockRarity, isAll ? "ALL" : $"{currentUnlockRarity}");
        currentUnlockItemsContainer.Show(Made(design =>
            isAll ? design.Rarity >= lowestUnlockedRarity && design.Rarity <= highestUnlockedRarity : design.Rarity == currentUnlockRarity),
            CreateBlenderItem);
        nothingOpenText.Active = highestUnlockedRarity == Rarity.None;
        ShowName(nextUnlockRarityText, nextUnlockRarity, $"{nextUnlockRarity}");
        nextUnlockRarityCostText.Value = $"{DnaPoints.For(nextUnlockRarity)}";
        nextUnlockItemsContainer.Show(Made(design => design.Rarity == nextUnlockRarity), PreviewBlenderItem);
    }

    private static void ShowName(Text text, Rarity rarity, string name)
    {
        text.Value = name.Translate().ToUpperInvariant();
        text.Color = rarity.RarityColor();
    }

    private static ItemDesign[] Made(Func<ItemDesign, bool> fits) =>
    [
        .. ItemManager.Instance.GetItemDesignsList()
            .Where(design => DnaPoints.CanMake(design) && fits(design))
            .OrderBy(static design => design.Rarity).ThenBy(static design => design.ItemSubType)
            .ThenBy(static design => design.EnhancementType).ThenBy(static design => design.Priority),
    ];

    private void CreateBlenderItem(ItemDesign design)
    {
        UpdatePurchasePanel(design, isOpen: true);
        purchaseSlider.Max = Math.Max(1, currentPoints / DnaPoints.For(design.Rarity));
        purchaseSlider.Value = 1;
        UpdatePurchaseQuantities();
        countdown = Run(StartConfirmationCountdown(Math.Clamp((int)design.Rarity - 2, 0, LongestCountdown)));
    }

    private void PreviewBlenderItem(ItemDesign design)
    {
        UpdatePurchasePanel(design, isOpen: false);
        purchasePanelInfoText.Value = "";
    }

    private void UpdatePurchasePanel(ItemDesign design, bool isOpen)
    {
        SoundManager.Click();
        CloseValues();
        countdown?.Stop();
        selectedItemDesign = design;
        purchasePanel.Active = true;
        purchasePanelTitleText.Value = (isOpen ? "Recycle" : design.ItemDesignName).Translate();
        purchasePanelButtonsPanel.Active = isOpen;
        purchaseCard.Show(design);
    }

    /// <summary>The button for something dear counts down first, so that nobody presses it by mistake.</summary>
    private System.Collections.IEnumerator StartConfirmationCountdown(int seconds)
    {
        purchasePanelYesButton.Interactable = false;
        for (; seconds > 0; seconds--)
        {
            purchasePanelYesButtonText.Value = $"{seconds}";
            yield return Yielders.Get(1);
        }
        purchasePanelYesButtonText.Value = "Yes".Translate();
        purchasePanelYesButton.Interactable = true;
    }

    private void CreateBlenderItemConfirmed(ItemDesign design, int quantity) =>
        CharacterManager.Instance.RedeemItem(Subject.RoomId, design.ItemDesignId, quantity,
            AlertController.WaitForAnswer(AlertController.ShowFailure));
}
