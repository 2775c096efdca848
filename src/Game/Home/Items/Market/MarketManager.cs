namespace Orvane.Game.Home.Items.Market;

/// <summary>Buys and sells on the market of all players.</summary>
public sealed class MarketManager : SingletonManager<MarketManager>;
