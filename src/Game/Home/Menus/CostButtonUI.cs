using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Menus;

/// <summary>One price on a button. A click tells what it is.</summary>
public sealed class CostButtonUI : Component
{
    public Image icon = null!;
    public Text text = null!;
    public OvResourceGroup? resourceGroup;

    public void InitializeCost(OvResourceGroup resourceGroup)
    {
        this.resourceGroup = resourceGroup;
        text.Value = resourceGroup.quantity.ToAmountString();
        icon.SetPicture(resourceGroup.GetSpriteForReward());
        Object.Interactable = TutorialManager.TutorialCompleted;
        Object.AcceptsPointer = TutorialManager.TutorialCompleted && Edition.Current.ExplainsPrices;
    }

    /// <summary>Shows the price in the color that tells whether the player can pay it.</summary>
    public void InitializePrice(OvResourceGroup price)
    {
        InitializeCost(PaymentHelper.Here(price));
        text.Color = PriceColor.Of(PaymentHelper.Instance.CurrencyLackAmount(price) == 0);
    }

    public void ShowInfo() => InfoCards.ShowInfoPanel(resourceGroup);
}
