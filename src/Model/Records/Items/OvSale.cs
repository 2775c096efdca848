/*
 * Carries one market listing between the wire and the program: the goods, the price, and the ships
 * that sell and buy. It holds plain ids and does not look up the designs or ships behind them.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Items;

/// <summary>A listing on the market.</summary>
public sealed class OvSale : OvObject
{
    [Wire] public int SaleId { get; set; }
    [Wire] public SaleStatus SaleStatus { get; set; }
    [Wire] public DateTime StatusDate { get; set; }
    [Wire] public int ItemId { get; set; }
    [Wire] public int ItemDesignId { get; set; }
    [Wire] public int CharacterId { get; set; }
    [Wire] public int CharacterDesignId { get; set; }
    [Wire] public int Quantity { get; set; }
    [Wire(Strict = true)] public CurrencyType CurrencyType { get; set; }
    [Wire] public int CurrencyValue { get; set; }
    [Wire] public int RidudivValue { get; set; }
    [Wire] public int SellerShipId { get; set; }
    /// <summary>
    /// Starts as empty text, so a listing that has no name yet does not hold null.
    /// </summary>
    [Wire] public string SellerShipName { get; set; } = "";
    [Wire] public int BuyerShipId { get; set; }
    [Wire] public string BuyerShipName { get; set; } = "";
}
