/*
 * Fills a panel about one stack and serves as the dressing room in which its skin is chosen.
 * ShowMenu draws everything through UpdateAmmoInfo, then has the skin page fetch the files of the
 * looks with the same method as callback, so drawing must bear being repeated. The skin page calls
 * back through IDressingRoom to list, describe, preview and wear looks. A null skin means the
 * item's own look and is stored as id 0.
 */
using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Menus.Skins;
using Orvane.Game.Home.Scene.Building;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>Something that a room makes: what it costs, what it does beside the best of its line, and the looks that it can have.</summary>
public sealed class AmmoInfoPanel : MenuPanel<OvItem>, IDressingRoom
{
    /// <summary>The pages of the panel, of which one is shown.</summary>
    public SceneObject mainPanel = null!;

    public SkinPage skinPanel = null!;
    public Image selectedAmmoIcon = null!, selectedAmmoCostIcon = null!;
    public Text selectedAmmoNameText = null!, selectedAmmoCategoryText = null!, selectedAmmoBuildTimeText = null!,
        selectedAmmoCostText = null!;
    public Text selectedAmmoSpaceText = null!, selectedAmmoDescriptionText = null!;
    public ScrollList statsContentList = null!;
    public SceneObject skinsButton = null!;

    /// <summary>
    /// First throws if the ship holds no missile item.
    /// </summary>
    protected override OvItem Sample =>
        My.Ship.ItemsBelongingToShip.First(static item => item.ItemDesign?.ItemType == ItemType.Missile);

    (string Name, string Description) IDressingRoom.OwnLook => (Design.ItemDesignName, Design.ItemDesignDescription);

    /// <summary>
    /// One design can wear skins of several kinds, so the lists of all kinds are joined into one.
    /// </summary>
    IEnumerable<Skin> IDressingRoom.Looks => SkinRules.WornByLine(Design)
        .SelectMany(static kind => SkinManager.Instance.GetSkinsOfTypeAndRootId(kind.Type, kind.ReferenceId));

    private ItemDesign Design => Subject.ItemDesign!;

    public override void ShowMenu()
    {
        base.ShowMenu();
        UpdateAmmoInfo();
        skinPanel.DownloadAssetFiles(((IDressingRoom)this).Looks, UpdateAmmoInfo);
    }

    public override void CloseMenu()
    {
        // The handlers go before the panel closes, because the callback from ShowMenu writes into
        // its texts and icons.
        skinPanel.InvalidateDownloadHandlers();
        base.CloseMenu();
    }

    public void UpdateAmmoInfo()
    {
        ItemDesign design = Design;
        selectedAmmoCategoryText.Value = (design.ItemType switch { ItemType.Missile => "Missile", ItemType.Craft => "Craft", _ => "Item" })
            .Translate();
        selectedAmmoIcon.SetPicture(Subject.Skin?.Sprite ?? design.ImageSprite);
        selectedAmmoNameText.Value = design.ItemDesignName;
        OvResourceGroup? price = RoomPrice.Of(design).Main;
        selectedAmmoCostIcon.ShowAny(price?.resourceType.Sign);
        selectedAmmoCostText.Value = price?.quantity.ToWholeString() ?? "";
        selectedAmmoBuildTimeText.Value = SharedManager.Instance.ConvertTimeToString(design.BuildTime);
        selectedAmmoSpaceText.Value = $"{"Space".Translate()}: {design.ItemSpace}";
        selectedAmmoDescriptionText.Value = design.ItemDesignDescription;
        PopulateStats();
        // The button for the skins is shown only if the skin page reports that it has something to
        // offer.
        skinsButton.Active = skinPanel.InitializeSkinsPanel(this, mainPanel);
    }

    /// <summary>
    /// A design without a known top level is measured against itself.
    /// </summary>
    public void PopulateStats() =>
        statsContentList.Show(ItemStats.Describe(Design, ItemManager.Instance.GetTopLevelItemDesign(Design.RootItemDesignId) ?? Design));

    public void ShowSkinsPanel() => skinPanel.OpenSkinsPanel();

    /// <summary>
    /// Null and a stack without a skin meet at 0, so the own look counts as worn then.
    /// </summary>
    bool IDressingRoom.Wears(Skin? skin) => (skin?.SkinId ?? 0) == Subject.SkinId;
    void IDressingRoom.Describe(SkinSelectionBase entry, Skin? skin) =>
        ((ItemSkinSelection)entry).InitializeSkinSelection(Design, skin?.SkinSetId ?? 0);

    void IDressingRoom.Preview(SceneObject place, Skin? skin) => place.ShowPicture(skin?.Sprite ?? Design.ImageSprite);

    /// <summary>
    /// The request carries both the set and the skin id, 0 and 0 for the own look. The rest happens
    /// in the answer, which may come after the panel is gone.
    /// </summary>
    void IDressingRoom.Wear(Skin? skin) =>
        SkinManager.Instance.SetSkin(SkinRules.WornBy(Design).Type, Subject.ItemId, skin?.SkinSetId ?? 0, skin?.SkinId ?? 0, ended =>
        {
            // The stack takes the new skin only on success. After a refusal it keeps the old one
            // and the player sees the message.
            if (ended.Succeeded) Subject.SkinId = skin?.SkinId ?? 0;
            else AlertController.ShowError(ended.Message);
            // Released after a failure too, or the page would stay busy and no other look could be
            // tried.
            skinPanel.isBusy = false;
            // Exists is asked because the player may have left before the answer. A failure leaves
            // the panel open for another choice.
            if (ended.Succeeded && this.Exists()) CloseMenu();
        });
}
