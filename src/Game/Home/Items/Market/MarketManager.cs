namespace Orvane.Game.Home.Items.Market;

/// <summary>Buys and sells on the market of all players.</summary>
public sealed class MarketManager : SingletonManager<MarketManager>
{
    /// <summary>With conversion, ridudiv pay for what the player lacks.</summary>
    public void PurchaseItem(int saleId, Action<Outcome>? endAction, bool allowConversion) => Pending.Fail(endAction);
}
