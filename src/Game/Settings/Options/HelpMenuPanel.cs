namespace Orvane.Game.Settings.Options;

/// <summary>Explains a menu.</summary>
public sealed partial class HelpMenuPanel : MenuPanel<HelpMenuType>
{
    private SceneObject roomMenuHelpPanel = null!, characterMenuHelpPanel = null!, leagueMenuHelpPanel = null!;

    protected override HelpMenuType Usual => HelpMenuType.RoomMenu;

    public void DisplayHelp(HelpMenuType menuType)
    {
        roomMenuHelpPanel.Active = menuType == HelpMenuType.RoomMenu;
        characterMenuHelpPanel.Active = menuType == HelpMenuType.CharacterMenu;
        leagueMenuHelpPanel.Active = menuType == HelpMenuType.LeagueMenu;
    }

    public override void ShowMenu()
    {
        DisplayHelp(Subject);
        base.ShowMenu();
    }
}
