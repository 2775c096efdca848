using System.Globalization;

namespace Orvane.Game.Store.Payments;

/// <summary>A purchase on its way. The server gives the goods once for each number.</summary>
public sealed record OpenPurchase(string Number, string ProductId, int PromotionDesignId)
{
    /// <summary>Null for a note that is empty or damaged.</summary>
    public static OpenPurchase? Read(string note) =>
        note.Split('|') is [{ Length: > 0 } number, { Length: > 0 } product, var promotion]
        && int.TryParse(promotion, CultureInfo.InvariantCulture, out int id)
            ? new(number, product, id) : null;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Number}|{ProductId}|{PromotionDesignId}");
}
