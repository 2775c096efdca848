namespace Orvane.Model.Shared.Helper;

/// <summary>Numbers and words that several subjects go by.</summary>
public static class Constant
{
    /// <summary>Smaller ships know no season.</summary>
    public const int MinShipLevelForSeason = 3;

    /// <summary>Stands in a fleet gift's reward for what the product costs.</summary>
    public const string FleetGiftVariable = "USD";
}
