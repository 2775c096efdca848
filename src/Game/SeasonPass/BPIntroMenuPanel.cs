namespace Orvane.Game.SeasonPass;

/// <summary>Introduces a new season.</summary>
public sealed class BPIntroMenuPanel : MenuPanel
{
    /// <summary>Runs when it closes.</summary>
    public Action? closeAction;
}
