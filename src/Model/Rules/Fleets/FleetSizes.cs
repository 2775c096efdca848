namespace Orvane.Model.Rules.Fleets;

public static class FleetSizes
{
    public const int MostMembers = 100;

    /// <summary>The price of a new fleet, in ridudiv.</summary>
    public const int FoundingPrice = 1500;

    /// <summary>How many members a fleet must have before it can buy a starbase. Applicants don't count.</summary>
    public const int ForStarbase = 10;
}
