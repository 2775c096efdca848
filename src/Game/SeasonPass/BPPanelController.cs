namespace Orvane.Game.SeasonPass;

/// <summary>The season: its track of rewards, its tasks and its story.</summary>
public sealed partial class BPPanelController : MenuPanel
{
    /// <summary>Runs when the screen closes.</summary>
    public Action? closeAction;

    /// <summary>The tab that is shown first.</summary>
    public SubPanelEnum defaultOpenPanel;
}
