using System.Collections.Frozen;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Payments;

/// <summary>What the store's own products are called. Offers have a title of their own.</summary>
public static class ProductNames
{
    private static readonly FrozenDictionary<string, string> names = new Dictionary<string, string>
    {
        ["500ridudiv"] = "Clip of Ridudiv",
        ["1200ridudiv"] = "Roll of Ridudiv",
        ["2500ridudiv"] = "Stash of Ridudiv",
        ["6500ridudiv"] = "Case of Ridudiv",
        ["14000ridudiv"] = "Vault of Ridudiv",
        [Purchases.Membership] = "Membership",
        [Purchases.SeasonPass] = "Premium Pass",
    }.ToFrozenDictionary();

    public static string Of(string productId) => names.GetValueOrDefault(productId, productId).Translate();
}
