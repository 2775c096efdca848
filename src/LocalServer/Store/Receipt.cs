namespace Orvane.LocalServer;

/// <summary>A purchase that has been granted. The same one never counts twice.</summary>
public sealed class Receipt : OvObject
{
    /// <summary>Made from the store's key, see <see cref="World.IdOf"/>.</summary>
    [Wire] public long ReceiptId { get; set; }

    [Wire] public string ProductId { get; set; } = "";
    [Wire] public int PromotionDesignId { get; set; }
    [Wire] public DateTime PurchaseDate { get; set; }
}
