namespace Orvane.Headless;

/// <summary>
/// How many of the same battles are won with something, and how many without it. Other battles may tell another difference, by the doubt.
/// </summary>
public readonly record struct Odds(double With, double Without, double Doubt)
{
    /// <summary>One room, thing or person that changes more of them leaves little to decide for all others.</summary>
    private const double Most = 0.15;

    /// <summary>What lies within so many doubts of a limit may be chance.</summary>
    public const double Margin = 2;

    public Odds(IReadOnlyCollection<Pair> pairs)
        : this(pairs.Average(static pair => pair.With ? 1.0 : 0), pairs.Average(static pair => pair.Without ? 1.0 : 0), 0)
    {
        double gain = With - Without;
        double spread = pairs.Average(pair => Math.Pow((pair.With ? 1 : 0) - (pair.Without ? 1 : 0) - gain, 2));
        Doubt = Math.Sqrt(spread / pairs.Count);
    }

    public bool DecidesAlone => With - Without - (Margin * Doubt) > Most;

    public bool IsLoss => With - Without + (Margin * Doubt) < 0;

    public override string ToString() => $"{Without,4:0%} ->{With,4:0%} ±{Doubt:0%}";

    /// <summary>Whether one battle is won.</summary>
    public readonly record struct Pair(bool With, bool Without);
}
