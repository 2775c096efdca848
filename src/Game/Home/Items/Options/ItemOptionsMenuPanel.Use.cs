/*
 * Takes an item from the click on its use button to the request. ShowActivatePanel looks up the
 * ItemUse of its kind and shows an objection, goes another way, or asks the player, whose consent
 * leads to ActivateItem. That method checks once more and then parts the ways: battle items are
 * remembered for the next battle, crates open in their own scene, and the rest is sent to the
 * server, whose answer goes to the handler for its kind.
 */
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Items.Use;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Social;
using Orvane.Game.Store.Crates;
using Orvane.Game.Store.Shop;

namespace Orvane.Game.Home.Items.Options;

/// <summary>Using the item at once: a look whether it can be, a question, and the request.</summary>
public partial class ItemOptionsMenuPanel
{
    public void ShowActivatePanel()
    {
        // The paint menu takes off what is on the hull.
        bool isForHull = Design.ItemSubType is ItemSubType.Sticker or ItemSubType.ShipSkin;
        // Gear is not used up from here, and neither is an item with none available. A sticker or
        // ship skin passes even at zero, since it may be on the hull.
        if (Design.IsGear || (Item.QuantityAvailable < 1 && !isForHull))
        {
            if (Design.ItemSubType == ItemSubType.Module) TellOfModules();
            return;
        }
        ItemUse use = UseOf(Design);
        // The order counts: an objection keeps both the other way and the question from coming up.
        if (use.WhyNot?.Invoke(Design) is { } objection)
            AlertController.ShowAlert(objection.Title.Translate(), objection.Message.Translate(), use.IsError);
        else if (use.Instead != null) use.Instead(this);
        else AlertController.ShowOptionPanel("Activate Item?".Translate(), use.WordsFor(Design), ActivateItem, CancelActivate,
            sprite: Design.ImageSprite);
    }

    /// <summary>Called when the player is sure. What can't be used after all tells so here.</summary>
    public void ActivateItem()
    {
        // Comes before the checks and the request, because a battle item is merely chosen here and
        // nothing is sent.
        if (Design.IsBattleItem)
        {
            TakeAlong();
            return;
        }
        ItemUse use = ItemUses.Of(Design.ItemSubType);
        // WhyNotAfterAll is asked when WhyNot has no objection, so the first one found is shown.
        // The use comes straight from ItemUses, so an override of UseOf has no effect here.
        if ((use.WhyNot?.Invoke(Design) ?? use.WhyNotAfterAll?.Invoke(Design)) is { } objection)
        {
            AlertController.ShowAlert(objection.Title.Translate(), objection.Message.Translate(), isError: true);
            return;
        }
        if (IsCrate(Design))
        {
            ActivateRewardCrate(Item);
            return;
        }
        // Kept from before the request, as the rushed research may no longer be the current one
        // when the answer arrives.
        OvResearch? research = ResearchManager.Instance.GetCurrentResearch(false);
        ItemSubType kind = Design.ItemSubType;
        // Has to be set before the request goes out; ScratchItemsReceived lifts it again on a
        // refusal.
        if (kind == ItemSubType.Scratchy) MessageManager.Instance.BlockInboxAlertMessages = true;
        ItemManager.Instance.UseItem(Item.ItemId, 0, this.WaitForAnswer<List<OvResourceGroup>>(ended =>
        {
            switch (kind)
            {
                case ItemSubType.Immunity: ImmunityActivated(ended); break;
                case ItemSubType.Revive: ReviveCompleted(ended); break;
                case ItemSubType.Scratchy: ScratchItemsReceived(ended); break;
                case ItemSubType.Rearm: RearmCompleted(ended); break;
                case ItemSubType.Situation: SituationItemUsed(ended); break;
                case ItemSubType.SpeedUpResearch: SpeedUpResearchItemUsed(ended, research); break;
                case ItemSubType.Skin: ActivateSkinComplete(ended); break;
                // Any other kind has its rewards listed, so a new kind needs a case of its own
                // only if it should end differently.
                default: RewardsReceived(ended); break;
            }
        }));
    }

    /// <summary>Opens the crate in a scene of its own.</summary>
    public static void ActivateRewardCrate(OvItem crate)
    {
        // Set before the scene is entered and still set when this method returns.
        MessageManager.Instance.BlockInboxAlertMessages = true;
        CrateRewardSceneController.Enter(crate);
    }

    public void TellOfModules()
    {
        SoundManager.Click();
        AlertController.ShowAlert(new(Design.ItemDesignName,
            "This is a subsystem upgrade Module. You can use it by dragging it onto a Room.".Translate(),
            CloseAction: CancelActivate, Sprite: Design.ImageSprite));
    }

    public void OpenPaint()
    {
        HomeMenus.Instance?.OpenShipColorPickerMenu();
        CloseMenu();
    }

    /// <summary>Shows the hulls that need these plans. The way back leads through the shop.</summary>
    public virtual void OpenShipyard()
    {
        ShopMenuPanel.Open();
        ShipShopMenuPanel.WithPictures(() => ShipShopMenuPanel.Open(Design));
    }

    /// <summary>
    /// Lets a derived panel treat a kind differently in ShowActivatePanel; the regional one, for
    /// instance, handles skins like stickers.
    /// </summary>
    protected virtual ItemUse UseOf(ItemDesign design) => ItemUses.Of(design.ItemSubType);

    /// <summary>Chooses the item for the next battle.</summary>
    private void TakeAlong()
    {
        // There is room for one item, so choosing another replaces the first.
        BattleManager.Instance.selectedBattleItem = Item;
        AlertController.ShowAlert("Battle Bonus Applied!".Translate(),
            "This item's bonus will be applied for the next ship battle that you initiate.".Translate(), closeAction: CloseMenu);
    }

    /// <summary>The player may watch how the item is opened.</summary>
    internal static bool IsCrate(ItemDesign design) => design.ItemSubType is ItemSubType.Consumable or ItemSubType.InstantPrize
        && design is { Content.Length: > 1, ModuleArgument: <= 1, Metadata: null or { ShowPopupOnly: false } };
}
