using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Items.Market;
using Orvane.Game.Home.Items.Options.Pages;
using Orvane.Game.Home.Menus.Repairs;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Places;
using Orvane.Game.Settings.Account;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Home.Items.Options;

/// <summary>
/// All that the player can do with an item of theirs. A part of it takes the place of the buttons when they have chosen one.
/// </summary>
public partial class ItemOptionsMenuPanel : ItemInfoMenuPanel
{
    public SceneObject buttonsPanel = null!, actionsPanel = null!;
    public WearPage equipPanel = null!;
    public RenamePage renamePanel = null!;
    public UpgradePage upgradePanel = null!;
    public UsePage useItemPanel = null!;
    public Button repairButton = null!, equipButton = null!, useButton = null!, upgradeButton = null!, sellButton = null!,
        cancelButton = null!, donateButton = null!, giftButton = null!, recycleButton = null!;
    public Text giftButtonText = null!;

    /// <summary>Runs once, after something better has been made.</summary>
    public Action? upgradeEndAction;

    /// <summary>The player came straight to one of the pages, not by the buttons.</summary>
    public bool hasOnePage;

    internal OvMainItem Item => (OvMainItem)Subject;
    internal ItemDesign Design => Subject.ItemDesign!;

    protected static MainSceneUIManager? Home => MainSceneUIManager.Instance;

    private static Facilities Facilities => My.Place.Facilities;

    public override void ShowMenu()
    {
        base.ShowMenu();
        if (isShown) CancelActivate();
    }

    public void HideButtonsPanel() => buttonsPanel.Active = false;

    /// <summary>Back to the buttons, and to the item itself.</summary>
    public void CancelActivate()
    {
        if (upgradePanel.Object.Active) card.Show(Subject);
        OfferButtons();
        ShowPage(buttonsPanel);
        actionsPanel.Active = IsOwned;
    }

    /// <summary>
    /// Leads back to the item's buttons. Closes the panel when the player didn't come from there, or when all of the item went into
    /// something better.
    /// </summary>
    public void CancelButtonClicked()
    {
        if (hasOnePage || Item.Quantity < 1)
        {
            HandleClose();
            return;
        }
        if (upgradePanel.Object.Active) UpdateSelectionPanel(Design);
        CancelActivate();
    }

    public void ShowEquipPanel() => equipPanel.Open();

    public void ShowUpgradePanel() => upgradePanel.Open();

    /// <summary>The player has dropped the item on a crew member: offers to use it there.</summary>
    public void ShowItemUseWithTarget(OvCharacter target)
    {
        hasOnePage = true;
        if (Design.ItemSubType == ItemSubType.Rename) renamePanel.ShowRenamePanel([target]);
        else useItemPanel.OfferCrew([target]);
    }

    /// <summary>Guests have to say first who they are, where accounts can be checked.</summary>
    public virtual void ShowSellMenu()
    {
        if (SupportDesk.KnowsPlayer()) SellItemMenuPanel.Open(Item);
    }

    public void DonateButtonClicked() => CloseMenu(() => DonationMenuPanel.Open(Subject));

    public virtual void GiftButtonClicked() => ItemDeeds.Instance?.ShowGiftingUsersMenuForItem(this, Item);

    public void RepairButtonClicked() => RoomServices.Instance?.ShowRepairMenu(Subject);

    public virtual void RecycleButtonClicked()
    {
        EjectionMenuPanel.Open(Item)?.ejectAction = HandleClose;
    }

    protected override void Start() => Follow(() => (Item.Quantity, CanGive), stack =>
    {
        ShowButton(giftButton, stack.CanGive);
        giftButtonText.Value = "Gift".Translate() + (stack.Quantity > 1 ? $" ({stack.Quantity})" : "");
    });

    /// <summary>False for what is only promised: it can be looked at.</summary>
    protected virtual bool IsOwned => true;

    protected virtual bool CanEquip => Item.CanBeWorn;

    protected virtual bool CanUse => Design.ItemSubType switch
    {
        ItemSubType.None or ItemSubType.Artifact => false,
        // What is on the hull can always be taken off, and stickers hold without a paint shop, too.
        ItemSubType.Sticker or ItemSubType.ShipSkin => Item.QuantityAvailable < 1 || HasPaintShop
            || Usefulness.MissingResearch(My.Ship, Design) == null,
        _ => true,
    };

    protected static bool HasPaintShop => ResearchManager.Instance.HasCompletedResearch(ShipColorPickerPanel.PaintResearch);

    protected virtual bool CanDonate =>
        GivesThings && My.User.IsMember() && My.Fleet is { AllianceShipUserId: not 0 } && ItemUsage.CanBeDonated(Item);

    private bool CanGive => GivesThings && ItemUsage.CanBeGiven(Item);

    /// <summary>What is the fleet's already is nobody's to give.</summary>
    private static bool GivesThings => Facilities.PartsWithThings && My.Place.Standing.ActsInFleet;

    private bool CanSell =>
        My.Place.Offers.Obtainable.Contains(ResourceEntry.Items) && !Configuration.Instance.ShouldHideChat
        && MarketRules.Places(My.User) > 0 && Design.IsTradable
        && (Item.Quantity > 1 || !My.Ship.CheckCosmeticItemIsUsed(Item.ItemDesignId));

    private void OfferButtons()
    {
        bool isSpent = Design.IsDestroyed, isGear = Design.IsGear;
        ShowButton(donateButton, CanDonate);
        ShowButton(equipButton, isGear && CanEquip);
        ShowButton(repairButton, !isGear && isSpent);
        ShowButton(useButton, !isGear && !isSpent && CanUse && Facilities.Uses(Design));
        ShowButton(upgradeButton, Facilities.Improves && Design.CanUpgrade);
        ShowButton(sellButton, CanSell);
        ShowButton(recycleButton,
            Facilities.PartsWithThings && Design.IsRecyclable && Item.QuantityAvailable > 0
                && ResearchManager.Instance.HasCompletedResearch(ItemUsage.RecyclingResearch));
    }

    internal void ShowPage(SceneObject page)
    {
        ReadOnlySpan<SceneObject> pages = [buttonsPanel, equipPanel.Object, renamePanel.Object, upgradePanel.Object, useItemPanel.Object];
        foreach (SceneObject other in pages) other.Active = other == page;
        cancelButton.Object.Active = page != buttonsPanel;
    }

    private static void ShowButton(Button button, bool isOffered) => button.Object.Active = isOffered;
}
