using System.Globalization;

namespace Orvane.Game.Store.Payments;

/// <summary>A purchase on its way. The server gives the goods once for each number.</summary>
public sealed record OpenPurchase(Guid Number, string ProductId, int PromotionDesignId)
{
    /// <summary>None for a note that is empty or damaged.</summary>
    public static OpenPurchase? Read(string note) =>
        note.Split('|') is [var number, { Length: > 0 } product, var promotion] && Guid.TryParse(number, out Guid known) && int.TryParse(promotion, CultureInfo.InvariantCulture, out int id)
            ? new(known, product, id) : null;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Number}|{ProductId}|{PromotionDesignId}");
}
