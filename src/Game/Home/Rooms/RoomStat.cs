using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Home.Rooms;

/// <summary>A value of rooms: as a menu tells it, or beside that of the room that the player has.</summary>
internal sealed record RoomStat(Func<RoomDesign, string> Title, Func<RoomDesign, double> Value)
    : Stat<RoomDesign>(Title, Value, static (_, amount) => amount.Written("#,0.##"))
{
    private static readonly Color gained = ColorHelper.Lime, changed = ColorHelper.Yellow;

    public RoomStat(string title, Func<RoomDesign, double> value) : this(_ => title, value) { }

    /// <summary>A difference, where it is told in another way than the value.</summary>
    public Func<RoomDesign, double, string>? Change { get; init; }

    /// <summary>Whoever gets the value at all is better off.</summary>
    public bool AnyIsBetterThanNone { get; init; }

    /// <summary>For which rooms it is something to pay, so that more of it is no gain.</summary>
    public Func<RoomDesign, bool> IsPrice { get; init; } = static _ => false;

    /// <summary>
    /// What the bar of a menu is measured by, where that isn't the top level. It is then told
    /// of all rooms of the line as soon as the best of them has any of it.
    /// </summary>
    public Func<RoomLine, double>? Best { get; init; }

    /// <summary>Null when the room has none of it.</summary>
    public StatLine? Describe(RoomLine line)
    {
        double amount = Value(line.Room);
        double best = Best?.Invoke(line) ?? Value(line.Top);
        if (amount <= 0 && (Best == null || best <= 0)) return null;
        return Tell(line.Room, amount, best);
    }

    /// <summary>
    /// The longer one of two bars lies behind the other, and tells the difference. Null when neither room has any of it.
    /// </summary>
    public StatLine? Describe(RoomComparison upgrade)
    {
        double old = Value(upgrade.Current);
        double next = Value(upgrade.Next);
        double top = Value(upgrade.TopNext);
        if (next <= 0 && (IsKind || old <= 0)) return null;
        // What is lost is called what it was.
        RoomDesign owner = next > 0 ? upgrade.Next : upgrade.Current;
        StatLine told = new(Title(owner).Translate(), Text(owner, next));
        if (IsKind)
            return told with { Ink = old <= 0 ? gained : Text(upgrade.Current, old) == told.Words ? null : changed };
        // Seconds and percent can't be compared.
        bool isOther = old > 0 && Title(upgrade.Current) != Title(owner);
        if (next == old || isOther) return told with { Share = ShareOf(next, top) };
        bool isBetter = LessIsBetter ? next < old || AnyIsBetterThanNone && old <= 0 && next > 0 : next > old;
        string change = (Change ?? Text)(owner, next - old);
        // A loss brings its own sign.
        told = told with
        {
            Change = isBetter != LessIsBetter ? "+" + change : change,
            IsBetter = IsPrice(upgrade.Next) ? null : isBetter,
        };
        if (isBetter) return told with { Share = ShareOf(old, top), ShareBehind = ShareOf(next, top) };
        double reference = Value(LessIsBetter ? upgrade.Root : upgrade.TopCurrent);
        return told with { Share = ShareOf(next, reference), ShareBehind = ShareOf(old, reference) };
    }
}
