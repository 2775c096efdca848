namespace Orvane.Game.Regional.Events.Theme;

/// <summary>Explains an activity.</summary>
public sealed class HelpThemeActivityPanel : MenuPanel
{
    public void ShowMonthCardHelp() => Pending.Note();
}
