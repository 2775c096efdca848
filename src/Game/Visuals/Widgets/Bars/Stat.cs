namespace Orvane.Game.Visuals.Widgets.Bars;

/// <summary>A value that all things of a kind may have: what it is called, how much there is, and how that is told.</summary>
/// <param name="Title">Keys of texts.</param>
internal abstract record Stat<T>(Func<T, string> Title, Func<T, double> Value, Func<T, double, string> Text)
{
    public bool LessIsBetter { get; init; }

    /// <summary>A kind of something, which no bar can measure.</summary>
    public bool IsKind { get; init; }

    protected StatLine Tell(T owner, double amount, double best) =>
        new(Title(owner).Translate(), Text(owner, amount)) { Share = IsKind ? null : ShareOf(amount, best) };

    protected virtual float ShareOf(double amount, double best) => LessIsBetter ? Ratio.Of(best, amount) : Ratio.Of(amount, best);
}
