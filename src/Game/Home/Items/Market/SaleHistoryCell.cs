namespace Orvane.Game.Home.Items.Market;

/// <summary>Who sells or has sold how many, and for what.</summary>
public sealed class SaleHistoryCell : Component
{
    public Text titleText = null!, amountText = null!;
    public Image currencyIcon = null!;

    public void UpdateUI(OvSale sale)
    {
        titleText.Value = sale.SaleStatus == SaleStatus.Sold
            ? "{0} sold {1} to {2}".Translate(sale.SellerShipName, sale.Quantity, sale.BuyerShipName)
            : "{0} is selling {1} on market".Translate(sale.SellerShipName, sale.Quantity);
        amountText.Value = sale.CurrencyValue.ToAmountString();
        currencyIcon.SetImageSprite(sale.CurrencyType.Sign);
    }
}
