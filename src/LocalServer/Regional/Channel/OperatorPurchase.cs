using Orvane.Model.Shared.Json;

namespace Orvane.LocalServer;

/// <summary>A purchase as games tell the operator of it, and ask for its number.</summary>
internal sealed class OperatorPurchase : Jsonable
{
    public string GameId { get; init; } = "";
    public string Token { get; init; } = "";
    public string Description { get; init; } = "";
    public string ProductId { get; init; } = "";
    public string Amount { get; init; } = "";
    public string Price { get; init; } = "";

    /// <summary>The time of the game, in seconds since 1970.</summary>
    public string T { get; init; } = "";

    /// <summary>The player's id and those of the promotion and the product, with bars between them.</summary>
    public string Ext { get; init; } = "";

    public string Sign { get; init; } = "";

    /// <summary>What is signed: all but the sign, in the order of the names.</summary>
    public string SignedText => $"&amount={Amount}&description={Description}&ext={Ext}&gameId={GameId}&price={Price}"
        + $"&productId={ProductId}&t={T}&token={Token}";

    /// <summary>0 for a product that stands in the shop at all times.</summary>
    public int PromotionId => Ext.Split('|').ElementAtOrDefault(1).ToNumber();
}
