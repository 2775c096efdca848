using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Deeds;

/// <summary>A fleet ends.</summary>
public static class FleetTolls
{
    /// <summary>The last member leaves the fleet, which ends with that.</summary>
    public static Toll Disband(OvAlliance fleet)
    {
        string starbase = fleet.AllianceShipUserId == 0 ? "" : Lookups.Current.Translate("Starbase");
        string[] owned = [starbase, CurrencyNames.List(new OvResourceGroup(CurrencyType.Ridudiv, fleet.Credits))];
        string lost = string.Join(", ", owned.Where(static thing => thing.Length > 0));
        return new() { Goes = lost == "" ? null : Lookups.Current.Translate("What it has is lost with it: {0}", lost), IsFinal = true };
    }
}
