using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Startup.Files;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Menus.Skins;

/// <summary>The page of a menu with the looks that something can have. Sets that the player doesn't own yet are bought here.</summary>
public sealed partial class SkinPage : Component
{
    private const int DownloadsAtOnce = 20;

    public SceneObject skinContainer = null!, skinSelectionsPanel = null!;
    public SkinSetInfoPanel skinSetInfoPanel = null!;
    public Text skinNameText = null!, skinDescriptionText = null!, confirmSkinButtonText = null!;
    public Button confirmSkinButton = null!;
    public Template skinSelectionTemplate = null!;

    /// <summary>None for the thing's own look.</summary>
    public Skin? selectedSkin;

    /// <summary>The entry that is drawn as chosen.</summary>
    public SkinSelectionBase? currentSkinSelection;

    private CompletionHandler? download;
    private IDressingRoom host = null!;
    private SceneObject? mainPage;

    private static OvUser User => UserManager.Instance.user;

    /// <summary>Goes on once the pictures of all looks are there, or can't be had.</summary>
    public void Fetch(IEnumerable<Skin> looks, Action done)
    {
        HashSet<int> files = [];
        foreach (Skin skin in looks) AssetDownloadHelper.ExtractFileIds(files, skin);
        OvsTypedActionCompletionHandler<bool> finished = new(Object, _ => done());
        download = finished;
        if (files.Count > 0) AlertController.StartAssetDownload(files, DownloadsAtOnce, null, finished);
        else finished.Invoke(true);
    }

    /// <summary>The menu closes.</summary>
    public void StopFetching() => download?.Invalidate();

    /// <summary>Lists the thing's own look and one for each set, in place of the other page. False when there is nothing to choose.</summary>
    public bool List(IDressingRoom dressed, SceneObject otherPage)
    {
        host = dressed;
        mainPage = otherPage;
        List<Skin> skins = [.. host.Looks.Where(IsOffered).DistinctBy(static skin => skin.SkinSetId)];
        if (skins.Count == 0 && host.Wears(null)) return false;
        selectedSkin = skins.Find(host.Wears);
        SharedManager.Instance.DestroyAllChildObjects(skinSelectionsPanel);
        foreach (Skin? skin in (Skin?[])[null, .. skins])
        {
            SkinSelectionBase entry = skinSelectionTemplate.Create<SkinSelectionBase>(skinSelectionsPanel);
            host.Describe(entry, skin, () => SkinSelected(entry));
            if (skin == selectedSkin) currentSkinSelection = entry;
            entry.SetSelectionState(skin == selectedSkin ? SkinSelectionState.Selected : StateOf(skin));
        }
        UpdateSelectedSkin();
        return true;
    }

    public void Open() => Turn(isOpen: true);

    public void CloseSkinsPanel()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        Turn(isOpen: false);
    }

    public void SkinSelected(SkinSelectionBase entry)
    {
        if (currentSkinSelection is { } last && last != entry) last.SetSelectionState(StateOf(last.skin));
        selectedSkin = entry.skin;
        currentSkinSelection = entry;
        UpdateSelectedSkin();
    }

    /// <summary>Shows the chosen look, and what the player can do about it.</summary>
    public void UpdateSelectedSkin()
    {
        host.Preview(skinContainer, selectedSkin);
        (skinNameText.Value, skinDescriptionText.Value) = selectedSkin == null ? host.OwnLook : (selectedSkin.SkinName ?? "", selectedSkin.SkinDescription ?? "");
        SkinSet? set = selectedSkin?.SkinSet;
        skinSetInfoPanel.Object.Active = set != null;
        if (set != null) skinSetInfoPanel.InitializeSkinSetInfo(set);

        bool isMet = selectedSkin != null && ExpressionHelper.EvaluateForPlayer(set?.RequirementString ?? "") && ExpressionHelper.EvaluateForPlayer(selectedSkin.RequirementString ?? "");
        bool isOwned = selectedSkin == null || User.HasUnlockedSkin(selectedSkin.SkinSetId);
        bool isForSale = isMet && !isOwned && set is { CanBePurchased: true }, hasPrice = isForSale && !string.IsNullOrWhiteSpace(set!.CostString);
        purchaseSkinButton.Object.Active = hasPrice;
        confirmSkinButton.Object.Active = !hasPrice && (!host.Wears(selectedSkin) || isForSale);
        if (hasPrice) ShowSkinPrice(set!);
        else if (isForSale) OfferSkin("Free", isOpen: true);
        else if (isOwned && (isMet || selectedSkin == null)) OfferSkin("Activate Skin", isOpen: true);
        else OfferSkin(isMet || !isOwned ? "Skin Set Not Unlocked" : "Requirements Not Met", isOpen: false);
    }

    /// <summary>Puts the look on. A set that costs nothing becomes the player's first.</summary>
    public void ConfirmSkinSelection()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        confirmSkinButton.Interactable = false;
        if (selectedSkin is { SkinSet: { } set } && !User.HasUnlockedSkin(set.SkinSetId) && string.IsNullOrWhiteSpace(set.CostString))
            UserManager.Instance.PurchaseSkin(set.SkinSetId, bought => SkinPurchased(bought, []));
        else host.Wear(selectedSkin);
    }

    private static bool IsOffered(Skin skin) => skin.SkinSetId != 0 && !string.IsNullOrWhiteSpace(skin.SkinName)
        && (skin.RaceId is null or 0 || skin.RaceId == ShipManager.Instance.PlayerShip.ShipDesign?.RaceId)
        && (!skin.HideIfRequirementNotMet
            || (User.HasUnlockedSkin(skin.SkinSetId) || skin.SkinSet is { CanBePurchased: true }) && ExpressionHelper.EvaluateForPlayer(skin.RequirementString ?? ""));

    private void Turn(bool isOpen)
    {
        Object.Active = isOpen;
        mainPage!.Active = !isOpen;
    }

    private SkinSelectionState StateOf(Skin? skin) => host.Wears(skin) ? SkinSelectionState.Current : SkinSelectionState.Unselected;

    private void OfferSkin(string words, bool isOpen)
    {
        confirmSkinButtonText.Value = words.Translate().ToUpperInvariant();
        confirmSkinButton.Interactable = isOpen;
    }
}
