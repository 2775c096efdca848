using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Menus;

/// <summary>One price on a button. A click tells what it is.</summary>
public sealed class CostButtonUI : Component
{
    private const float LookInterval = 0.5f;

    public Image icon = null!;
    public Text text = null!;
    public OvResourceGroup? resourceGroup;

    /// <summary>What the player would pay; none for what they have, or get for nothing.</summary>
    private OvResourceGroup? price;

    public void InitializeCost(OvResourceGroup resourceGroup)
    {
        this.resourceGroup = resourceGroup;
        price = null;
        text.Value = resourceGroup.quantity.ToAmountString();
        icon.SetPicture(resourceGroup.GetSpriteForReward());
        Object.Interactable = TutorialManager.TutorialCompleted;
        Object.AcceptsPointer = TutorialManager.TutorialCompleted && Edition.Current.ExplainsPrices;
    }

    /// <summary>Shows the price in the color that tells whether the player can pay it.</summary>
    public void InitializePrice(OvResourceGroup price)
    {
        InitializeCost(PaymentHelper.Here(price));
        this.price = price;
        ShowColor();
    }

    public void ShowFree()
    {
        price = null;
        text.Value = "FREE".Translate();
        text.Color = Color.White;
    }

    public void ShowInfo() => InfoCards.ShowInfoPanel(resourceGroup);

    /// <summary>The player may get what is missing while they look at it.</summary>
    protected override void Start() =>
        Follow(() => price is { } due ? PaymentHelper.Instance.CurrencyLackAmount(due) : 0, _ => ShowColor(), LookInterval);

    private void ShowColor()
    {
        if (price is { } due) text.Color = PriceColor.Of(PaymentHelper.Instance.CurrencyLackAmount(due) == 0);
    }
}
