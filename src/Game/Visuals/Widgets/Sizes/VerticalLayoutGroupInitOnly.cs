namespace Orvane.Game.Visuals.Widgets.Sizes;

/// <summary>A column that is laid out once.</summary>
public sealed class VerticalLayoutGroupInitOnly : Line
{
    public VerticalLayoutGroupInitOnly() : base(1) => Align = new(0, 1);

    protected override void OnEnable() => Run(LayoutOnce.Steps(this));
}
