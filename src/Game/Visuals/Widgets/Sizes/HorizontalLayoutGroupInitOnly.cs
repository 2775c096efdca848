namespace Orvane.Game.Visuals.Widgets.Sizes;

/// <summary>A row that is laid out when it appears and then leaves its children where they are. Enable it to do so again.</summary>
public sealed class HorizontalLayoutGroupInitOnly : Line
{
    public HorizontalLayoutGroupInitOnly() : base(0) => Align = new(0, 0.5f);

    protected override void OnEnable() => Run(LayoutOnce.Steps(this));
}
