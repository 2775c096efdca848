using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Home.Items;

/// <summary>A value of an item: as its card tells it, or with what a research makes of it.</summary>
internal sealed record ItemStat(Func<ItemDesign, string> Title, Func<ItemDesign, double> Value)
    : Stat<ItemDesign>(Title, Value, static (_, amount) => amount.Written("0.0#"))
{
    public ItemStat(string title, Func<ItemDesign, double> value) : this(_ => title, value) { }

    /// <summary>A difference, where it is told in another way than the value.</summary>
    public Func<ItemDesign, double, string> Change { get; init; } = static (_, amount) => amount.Written("0.##");

    /// <summary>What fills the bar, where it isn't the value at the end of the line.</summary>
    public Func<ItemSteps, double>? Best { get; init; }

    /// <summary>The value can become worse, and is then shown as a loss.</summary>
    public bool CanWorsen { get; init; }

    /// <summary>The value is a price: more of it is no gain.</summary>
    public bool IsPrice { get; init; }

    /// <summary>When it is told, where that doesn't depend on its amount alone.</summary>
    public Func<ItemSteps, bool>? IsTold { get; init; }

    /// <summary>The item as it is, measured by the best of its line. Null when neither has any of it.</summary>
    public StatLine? Describe(ItemSteps steps)
    {
        double amount = Value(steps.New);
        double best = BestOf(steps);
        if (IsTold?.Invoke(steps) == false || amount <= 0 && best <= 0) return null;
        return Tell(steps.New, amount, best);
    }

    /// <summary>What the item before it had, what there is to reach, and the step between them. Null without any of it.</summary>
    public StatLine? DescribeChange(ItemSteps steps)
    {
        double old = steps.Old == null ? 0 : Value(steps.Old);
        double next = Value(steps.New);
        double best = BestOf(steps);
        if (!(IsTold?.Invoke(steps) ?? best > 0)) return null;
        bool isLoss = CanWorsen && next < old;
        bool? isBetter = isLoss ? false : IsPrice || next < old && !LessIsBetter ? null : true;
        // Of two bars the longer one lies behind.
        return new(Title(steps.New).Translate(), $"{Text(steps.New, old)}/{Text(steps.New, best)}")
        {
            Share = ShareOf(isLoss ? next : old, best),
            ShareBehind = ShareOf(isLoss ? old : next, best),
            // Without an arrow the number says itself which way it goes.
            Change = next == old ? null : (isBetter == null && next > old ? "+" : "") + Change(steps.New, next - old),
            IsBetter = isBetter,
        };
    }

    /// <summary>Where less is better, nothing means that the item can't do it at all.</summary>
    protected override float ShareOf(double amount, double best) => LessIsBetter && amount <= 0 ? 0 : base.ShareOf(amount, best);

    private double BestOf(ItemSteps steps) => Best?.Invoke(steps) ?? (steps.Top == null ? 0 : Value(steps.Top));
}
