using Orvane.Game.Store;
using Orvane.Game.Store.Offers;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Galaxy.Panels;

/// <summary>One offer of a merchant ship.</summary>
public sealed partial class GalaxyMerchantPurchase : Component
{
    public SceneObject container = null!, disabledPanel = null!;
    public Image purchaseFrame = null!, purchaseIcon = null!, costIcon = null!;
    public Button purchaseButton = null!;
    public Text nameText = null!, quantityText = null!, costText = null!, disabledText = null!;

    /// <summary>Why the player may not want it, where nobody asks them before they buy.</summary>
    public Text? hintText;

    private OvResourceGroup purchaseReward = null!, purchaseCost = null!;
    private Action? purchaseAction;
    private bool vipPurchase;

    private bool IsForMembersOnly => vipPurchase && !My.User.IsVIP;

    /// <summary>An offer for members asks others to become one.</summary>
    public void InitializePurchase(OvResourceGroup reward, OvResourceGroup cost, int index, Action? action, bool isVIP)
    {
        purchaseReward = reward;
        purchaseCost = cost;
        purchaseAction = action;
        vipPurchase = isVIP;
        UpdateUI();
    }

    public void UpdateUI()
    {
        purchaseFrame.SetImageSprite(SpriteManager.GetSpriteByKey(vipPurchase ? "buttonCategoryItem" : "profile_background_frame"),
            nativeSize: false, ImageMode.Sliced);
        purchaseButton.Sprite = SpriteManager.GetSpriteByKey(vipPurchase ? "OptionMenuButtonGold" : "OptionMenubutton")?.EngineSprite;
        purchaseIcon.SetPicture(purchaseReward.GetSpriteForReward());
        nameText.Value = purchaseReward.GetRewardName();
        quantityText.Value = purchaseReward.quantity.ToWholeString();
        costIcon.Object.Active = !IsForMembersOnly;
        costIcon.SetPicture(purchaseCost.GetSpriteForReward());
        costText.Value = IsForMembersOnly ? "VIP".Translate() : purchaseCost.quantity.ToWholeString();
        costText.Color = PriceColor.Of(IsForMembersOnly || PaymentHelper.Instance.CurrencyLackAmount(purchaseCost) == 0);
    }

    /// <summary>What is sold already, or what the player may have no more of, says so beside its price.</summary>
    /// <param name="tellsLimit">False where the player reads of the limit once they want to buy.</param>
    public void ShowState(bool isSold, bool tellsLimit = true)
    {
        string? reason = tellsLimit && PurchaseLimits.RoomFor(My.Ship, purchaseReward) < 1 ? "Limited" : isSold ? "Purchased" : null;
        disabledText.Value = reason?.Translate() ?? "";
        container.Interactable = container.AcceptsPointer = reason == null;
        disabledPanel.Active = reason != null;
    }

    public void PurchaseInfoClicked() => InfoCards.ShowInfoPanel(purchaseReward);

    public void PurchaseButtonClicked()
    {
        if (IsForMembersOnly) SubscriptionInfoPanel.Open();
        else purchaseAction?.Invoke();
    }
}
