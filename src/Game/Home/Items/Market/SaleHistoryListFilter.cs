namespace Orvane.Game.Home.Items.Market;

public enum SaleHistoryListFilter
{
    None = -1,
    Past,
    Current,
}
