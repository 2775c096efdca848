using Orvane.Game.Cosmetics;
using Orvane.Game.Startup.Files;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Menus.Skins;

/// <summary>The page of a menu with the looks that something can have. Sets that the player doesn't own yet are bought here.</summary>
public sealed class SkinPage : Component
{
    public SceneObject skinContainer = null!;
    public ScrollList skinSelectionsPanel = null!;
    public SkinSetInfoPanel skinSetInfoPanel = null!;
    public Text skinNameText = null!, skinDescriptionText = null!, confirmSkinButtonText = null!;
    public Button confirmSkinButton = null!;

    /// <summary>Null for the thing's own look.</summary>
    public Skin? selectedSkin;

    /// <summary>The server has been asked to put on the chosen look.</summary>
    public bool isBusy;

    public Button purchaseSkinButton = null!;
    public SkinPrice purchaseSkinCostPanel = null!;

    private IDressingRoom host = null!;
    private SceneObject? mainPage;
    private bool isLeaving;

    private bool IsBusy => isBusy || Till.IsBusy;
    private bool IsOwned => selectedSkin == null || My.User.HasUnlockedSkin(selectedSkin.SkinSetId);

    private SkinSetTill Till => Object.Get<SkinSetTill>()!;

    /// <summary>Goes on once the pictures of all looks are there, or can't be had.</summary>
    public void DownloadAssetFiles(IEnumerable<Skin> looks, Action done) => this.Fetch(AssetDownloadHelper.FilesOf(looks), () =>
    {
        if (!isLeaving) done();
    });

    /// <summary>Called when the menu closes.</summary>
    public void InvalidateDownloadHandlers() => isLeaving = true;

    /// <summary>
    /// Lists the thing's own look and one for each set, in place of the other page. False when there is nothing to choose.
    /// </summary>
    /// <param name="wished">The set that the player wants to put on, if they have said so.</param>
    public bool InitializeSkinsPanel(IDressingRoom dressed, SceneObject otherPage, int wished = 0)
    {
        host = dressed;
        mainPage = otherPage;
        List<Skin> skins = [.. host.Looks.Where(IsOffered).DistinctBy(static skin => skin.SkinSetId)];
        if (skins.Count == 0 && host.Wears(null)) return false;
        selectedSkin = skins.Find(skin => skin.SkinSetId == wished) ?? skins.Find(host.Wears);
        skinSelectionsPanel.Chosen = new SkinChoice(host, selectedSkin);
        skinSelectionsPanel.Show(((Skin?[])[null, .. skins]).Select(skin => new SkinChoice(host, skin)), SkinSelected);
        return true;
    }

    public void OpenSkinsPanel() => ShowPage(isOpen: true);

    public void CloseSkinsPanel() => ShowPage(isOpen: false);

    public void SkinSelected(SkinChoice choice) => selectedSkin = choice.Skin;

    /// <summary>Puts the look on. A set that costs nothing becomes the player's first.</summary>
    public void ConfirmSkinSelection()
    {
        if (selectedSkin is { SkinSet: { } set } && !My.User.HasUnlockedSkin(set.SkinSetId) && string.IsNullOrWhiteSpace(set.CostString))
        {
            Till.PurchaseSkin(set);
            return;
        }
        isBusy = true;
        host.Wear(selectedSkin);
    }

    public void PurchaseSkinClicked()
    {
        if (selectedSkin?.SkinSet is not { } set) return;
        SoundManager.Click();
        // The menu may be gone when the player answers.
        SkinSetTill till = Till;
        AlertController.ShowOptionPanel(set.SkinSetName ?? "", "Are you sure you want to purchase this Skin Set?".Translate()
            + MerchantDeal.Hint(new(CurrencyType.Skin, 1, set.SkinSetId)), () => till.PurchaseSkin(set), sprite: set.Sprite);
    }

    /// <summary>Shows the chosen look, and what the player can do about it.</summary>
    protected override void Start()
    {
        Follow(() => selectedSkin, UpdateSelectedSkin);
        Follow(() => (selectedSkin, IsBusy, IsOwned, IsWorn: host.Wears(selectedSkin), Till.Purse), _ => OfferSkin());
    }

    private void UpdateSelectedSkin(Skin? skin)
    {
        host.Preview(skinContainer, skin);
        skinNameText.Value = skin == null ? host.OwnLook.Name : skin.SkinName ?? "";
        skinDescriptionText.Value = skin == null ? host.OwnLook.Description : skin.SkinDescription ?? "";
        if (skin != null && !IsMet(skin))
            skinDescriptionText.Value += $"\n\n{RequirementsHelper.GetUnsatisfiedRequirementsString(skin.CombinedRequirementSets)}";
        skinSetInfoPanel.Object.Active = skin?.SkinSet != null;
        if (skin?.SkinSet is { } set) skinSetInfoPanel.InitializeSkinSetInfo(set);
    }

    private void OfferSkin()
    {
        SkinSet? set = selectedSkin?.SkinSet;
        bool isMet = selectedSkin != null && IsMet(selectedSkin);
        bool isForSale = isMet && !IsOwned && set?.IsForSale() == true;
        bool hasPrice = isForSale && !string.IsNullOrWhiteSpace(set!.CostString);
        purchaseSkinButton.Object.Active = purchaseSkinCostPanel.Object.Active = hasPrice;
        purchaseSkinButton.Interactable = !IsBusy;
        confirmSkinButton.Object.Active = !hasPrice && (!host.Wears(selectedSkin) || isForSale);
        if (hasPrice) purchaseSkinCostPanel.Show(set!);
        else if (isForSale) ShowConfirmButton("Free", isOpen: true);
        else if (IsOwned && (isMet || selectedSkin == null)) ShowConfirmButton("Activate Skin", isOpen: true);
        else ShowConfirmButton(isMet || !IsOwned ? "Skin Set Not Unlocked" : "Requirements Not Met", isOpen: false);
    }

    private static bool IsMet(Skin skin) => skin.IsFor(ExpressionHelper.EvaluateForPlayer);

    private static bool IsOffered(Skin skin) => skin.SkinSetId != 0 && !string.IsNullOrWhiteSpace(skin.SkinName)
        && (skin.RaceId is null or 0 || skin.RaceId == My.Ship.ShipDesign?.RaceId)
        && (!skin.HideIfRequirementNotMet
            || (My.User.HasUnlockedSkin(skin.SkinSetId) || skin.SkinSet?.IsForSale() == true)
                && ExpressionHelper.EvaluateForPlayer(skin.RequirementString ?? ""));

    private void ShowPage(bool isOpen)
    {
        Object.Active = isOpen;
        mainPage!.Active = !isOpen;
    }

    private void ShowConfirmButton(string words, bool isOpen)
    {
        confirmSkinButtonText.Value = words.Translate().ToUpperInvariant();
        confirmSkinButton.Interactable = isOpen && !IsBusy;
    }
}
