namespace Orvane.Model.Rules.Fleets;

public static class StarbaseHulls
{
    /// <summary>The hull in which a fleet lives.</summary>
    public const int Lived = 77;

    /// <summary>What a fleet buys: a building site for the first hours, which then becomes the other one.</summary>
    public const int Sold = 84;
}
