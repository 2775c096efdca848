using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Offers;

namespace Orvane.Model.Rules.Deeds;

/// <summary>A fleet is founded, or gets its starbase.</summary>
public static class FleetTolls
{
    /// <summary>Nobody can change a fleet's name.</summary>
    public static Toll Found(OvResourceGroup price) => Buy(price) with { Binds = Lookups.Current.Translate("The name is for good.") };

    public static Toll Buy(params IEnumerable<OvResourceGroup> price) =>
        new() { Goes = Lookups.Current.Translate("It costs {0}.", CurrencyNames.List(price)), IsFinal = true };
}
