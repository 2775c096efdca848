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

    /// <summary>More of it is no gain.</summary>
    public bool IsPrice { get; init; }

    /// <summary>When it is told, if that doesn't depend on the best there is.</summary>
    public Func<ItemSteps, bool>? IsTold { get; init; }

    public bool IsToldOf(ItemSteps steps) => IsTold?.Invoke(steps) ?? BestOf(steps) > 0;

    public void Show(AttributeMenuItem row, ItemSteps steps)
    {
        double old = steps.Old == null ? 0 : Value(steps.Old);
        double next = Value(steps.New);
        double best = BestOf(steps);
        string unit = Unit(steps.New).Translate();
        row.titleText.Value = Title(steps.New).Translate();
        row.barText.Value = $"{old.ToString(Format, null)}{unit}/{best.ToString(Format, null)}{unit}";
        bool isLoss = CanWorsen && next < old;
        row.TellChange((next - old).ToString(Change, null) + ChangeUnit.Translate(), !isLoss);
        if (IsPrice) row.upgradeText!.Color = Color.White;
        row.upgradePanel!.Active = next != old;
        row.upgradeIcon!.Object.Active = CanWorsen || LessIsBetter ? next != old : next > old;
        // Of two bars the longer one lies behind.
        row.currentBar.FillAmount = ShareOf(isLoss ? next : old, best);
        row.upgradeBar.FillAmount = ShareOf(isLoss ? old : next, best);
    }

    private double BestOf(ItemSteps steps) => Best?.Invoke(steps) ?? (steps.Top == null ? 0 : Value(steps.Top));

    /// <summary>Where less is better, nothing means that the item can't do it at all.</summary>
    private float ShareOf(double amount, double best) => !LessIsBetter ? Ratio.Of(amount, best) : amount > 0 ? Ratio.Of(best, amount) : 0;
}
