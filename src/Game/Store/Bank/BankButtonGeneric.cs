namespace Orvane.Game.Store.Bank;

/// <summary>The base of all buttons that sell something for money.</summary>
public abstract class BankButtonGeneric : Component
{
    public Text? descriptionText, priceText, titleText;

    /// <summary>The key of the product.</summary>
    public string productId = "";

    /// <summary>Brings back what was bought before, and so has no price.</summary>
    public bool restoreButton;
}
