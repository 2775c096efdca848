using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Store.Shop;

/// <summary>A value of rooms as the shop tells it, alone or beside that of the room that it would replace.</summary>
internal sealed class RoomStat(Func<RoomDesign, double> value)
{
    /// <summary>A title in place of the line's own. The flag says whether two rooms are compared.</summary>
    public Func<RoomDesign, bool, string?>? Title { get; init; }

    public Func<RoomDesign, double, string> Text { get; init; } = static (_, amount) => $"{amount:#,0.##}";

    /// <summary>A difference, where it is told in another way than the value.</summary>
    public Func<RoomDesign, double, string>? Change { get; init; }

    public bool LessIsBetter { get; init; }

    /// <summary>Whoever gets the value at all is better off.</summary>
    public bool AnyIsBetterThanNone { get; init; }

    public double Of(RoomDesign room) => value(room);

    /// <summary>Shows a value. Its bar is full at the top level's value.</summary>
    public void Show(AttributeMenuItem line, RoomDesign room, RoomDesign top)
    {
        double amount = value(room);
        if (!Begin(line, room, amount, amount, false)) return;
        Fill(line, Share(amount, value(top)), 0);
    }

    /// <summary>The longer one of two bars lies behind the other, and tells the difference.</summary>
    public void Compare(AttributeMenuItem line, RoomUpgrade upgrade)
    {
        double old = value(upgrade.Current);
        double next = value(upgrade.Next);
        double top = value(upgrade.TopNext);
        if (!Begin(line, upgrade.Next, next, old, true)) return;
        bool isBetter = LessIsBetter ? next < old || AnyIsBetterThanNone && old <= 0 && next > 0 : next > old;
        bool isSame = next == old;
        line.upgradePanel!.Active = !isSame;
        if (isSame) Fill(line, Share(old, top), 0);
        else if (isBetter) Fill(line, Share(old, top), Share(next, top));
        else
        {
            double reference = value(LessIsBetter ? upgrade.Root : upgrade.TopCurrent);
            Fill(line, Share(next, reference), Share(old, reference));
        }
        if (isSame) return;
        string change = (Change ?? ((_, amount) => $"{amount:#,0.##}"))(upgrade.Next, next - old);
        // A loss brings its own sign.
        line.TellChange(isBetter != LessIsBetter ? "+" + change : change, isBetter);
    }

    /// <summary>False when there is nothing to tell.</summary>
    private bool Begin(AttributeMenuItem line, RoomDesign room, double amount, double other, bool isCompared)
    {
        bool isShown = amount > 0 || other > 0;
        line.Object.Active = isShown;
        if (!isShown) return false;
        if (Title?.Invoke(room, isCompared) is { } title) line.titleText.Value = title;
        line.barText.Value = Text(room, amount);
        return true;
    }

    private float Share(double amount, double reference) => LessIsBetter ? Ratio.Of(reference, amount) : Ratio.Of(amount, reference);

    private static void Fill(AttributeMenuItem line, float current, float upgrade)
    {
        line.currentBar.FillAmount = current;
        line.upgradeBar.FillAmount = upgrade;
    }
}
