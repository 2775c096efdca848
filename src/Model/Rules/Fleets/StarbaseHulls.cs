namespace Orvane.Model.Rules.Fleets;

public static class StarbaseHulls
{
    /// <summary>The hull in which a fleet lives.</summary>
    public const int Lived = 77;

    /// <summary>What a fleet buys. It only has the price and the plan: nobody ever flies it.</summary>
    public const int Sold = 84;
}
