using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Home.Menus.Research;

/// <summary>A value of an item that research improves. The title is a key.</summary>
internal sealed record ItemFact(Func<ItemDesign, string> Title, Func<ItemDesign, double> Value)
{
    /// <summary>How the two values on the bar are written, and the difference.</summary>
    public string Format { get; init; } = "0.0#";

    public string Change { get; init; } = "0.0";

    /// <summary>Keys of what follows the numbers.</summary>
    public Func<ItemDesign, string> Unit { get; init; } = static _ => "";

    public string ChangeUnit { get; init; } = "";

    /// <summary>What fills the bar, where it isn't the value at the end of the line.</summary>
    public Func<ItemSteps, double>? Best { get; init; }

    /// <summary>A loss is shown as such.</summary>
    public bool CanWorsen { get; init; }

    public bool LessIsBetter { get; init; }

    /// <summary>Told also when the best there is is nothing.</summary>
    public Func<ItemSteps, bool> IsToldAnyway { get; init; } = static _ => false;

    public bool IsToldOf(ItemSteps steps) => BestOf(steps) > 0 || IsToldAnyway(steps);

    public void Show(AttributeMenuItem row, ItemSteps steps)
    {
        double old = steps.Old == null ? 0 : Value(steps.Old), next = Value(steps.New), best = BestOf(steps);
        string unit = Unit(steps.New).Translate();
        row.titleText.Value = Title(steps.New).Translate();
        row.barText.Value = $"{old.ToString(Format, null)}{unit}/{best.ToString(Format, null)}{unit}";
        bool isLoss = CanWorsen && next < old;
        row.TellChange((next - old).ToString(Change, null) + ChangeUnit.Translate(), !isLoss);
        row.upgradePanel!.Active = next != old;
        row.upgradeIcon!.Object.Active = CanWorsen || LessIsBetter ? next != old : next > old;
        // Of two bars the longer one lies behind.
        (row.currentBar.FillAmount, row.upgradeBar.FillAmount) = isLoss ? (Share(next, best), Share(old, best)) : (Share(old, best), Share(next, best));
    }

    private double BestOf(ItemSteps steps) => Best?.Invoke(steps) ?? (steps.Top == null ? 0 : Value(steps.Top));

    private float Share(double amount, double best)
    {
        (double part, double whole) = LessIsBetter ? (best, amount) : (amount, best);
        return whole > 0 ? (float)Math.Clamp(part / whole, 0, 1) : 0;
    }
}
