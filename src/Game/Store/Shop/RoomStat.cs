namespace Orvane.Game.Store.Shop;

/// <summary>A value of rooms as the shop tells it, beside that of the room that it would replace.</summary>
internal sealed class RoomStat(Func<RoomDesign, string> title, Func<RoomDesign, double> value)
{
    public RoomStat(string title, Func<RoomDesign, double> value) : this(_ => title, value) { }

    /// <summary>A key.</summary>
    public Func<RoomDesign, string> Title { get; } = title;

    public Func<RoomDesign, double, string> Text { get; init; } = static (_, amount) => $"{amount:#,0.##}";

    /// <summary>A difference, where it is told in another way than the value.</summary>
    public Func<RoomDesign, double, string> Change { get; init; } = static (_, amount) => $"{amount:#,0.##}";

    public bool LessIsBetter { get; init; }

    /// <summary>Whoever gets the value at all is better off.</summary>
    public bool AnyIsBetterThanNone { get; init; }

    public double Of(RoomDesign room) => value(room);

    /// <summary>
    /// The longer one of two bars lies behind the other, and tells the difference. Null when neither room has any of it.
    /// </summary>
    public StatChange? Describe(RoomUpgrade upgrade)
    {
        double old = value(upgrade.Current);
        double next = value(upgrade.Next);
        double top = value(upgrade.TopNext);
        if (next <= 0 && old <= 0) return null;
        StatChange told = new(Title(upgrade.Next).Translate(), Text(upgrade.Next, next)) { Share = ShareOf(old, top) };
        if (next == old) return told;
        bool isBetter = LessIsBetter ? next < old || AnyIsBetterThanNone && old <= 0 && next > 0 : next > old;
        string change = Change(upgrade.Next, next - old);
        // A loss brings its own sign.
        told = told with { Change = isBetter != LessIsBetter ? "+" + change : change, IsBetter = isBetter };
        if (isBetter) return told with { ShareBehind = ShareOf(next, top) };
        double reference = value(LessIsBetter ? upgrade.Root : upgrade.TopCurrent);
        return told with { Share = ShareOf(next, reference), ShareBehind = ShareOf(old, reference) };
    }

    private float ShareOf(double amount, double reference) => LessIsBetter ? Ratio.Of(reference, amount) : Ratio.Of(amount, reference);
}
