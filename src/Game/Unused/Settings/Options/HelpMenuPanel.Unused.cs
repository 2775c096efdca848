/*
 * Hides the help panels by asking DisplayHelp for None.
 */
namespace Orvane.Game.Settings.Options;

public sealed partial class HelpMenuPanel
{
    public void HideAllHelpPanels() => DisplayHelp(HelpMenuType.None);
}
