namespace Orvane.Model.Shared.Helper;

/// <summary>Numbers and words that several subjects go by.</summary>
public static class Constant
{
    /// <summary>Smaller ships know no season.</summary>
    public const int MinShipLevelForSeason = 3;

    /// <summary>Stands in a fleet gift's reward for what the product costs.</summary>
    public const string FleetGiftVariable = "USD";

    public const int MIN_DESIGN_RANGE_ID = 0, MAX_DESIGN_RANGE_ID = 1_000_000;

    /// <summary>Where the designs of the regional edition lie.</summary>
    public const int CN_MIN_DESIGN_RANGE_ID = 1_000_001, CN_MAX_DESIGN_RANGE_ID = 2_000_000;
}
