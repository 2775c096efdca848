namespace Orvane.Game.Regional.Events.Theme;

/// <summary>Explains an activity.</summary>
public sealed class HelpThemeActivityPanel : MenuPanel
{
    public void ShowMonthCardHelp() => Pending.Note();

    /// <param name="dates">When the party is.</param>
    public void ShowStarPartyHelp(string dates) => Pending.Note();
}
