using Orvane.Game.Store.Payments;

namespace Orvane.Game.Store;

/// <summary>Something that a store sells. A shop that knows its prices itself writes them afterwards.</summary>
public class StoreButtonGeneric : Component
{
    public Text? descriptionText, priceText, titleText;

    /// <summary>The key of the product.</summary>
    public string productId = "";

    /// <summary>It brings back what was bought before, and has no price.</summary>
    public bool restoreButton;

    public void UpdateText()
    {
        if (restoreButton || priceText == null) return;
        if (!Edition.Current.HasChannel) priceText.Value = Till.IsFree ? "FREE".Translate() : "N/A";
        else if (Till.IsFree && ProductKeyManager.Instance.GetProductKeyDesignByKEY(productId) is { } product)
            priceText.Value = Till.InYuan(product.Price);
    }

    protected override void Start() => UpdateText();
}
