namespace Orvane.Game.Regional.Channel.Notices;

/// <summary>What the operator announces before the game begins.</summary>
public sealed class AnnouncementsChinaMenuPanel : MenuPanel
{
    private Text announceDesText = null!;

    public override void ShowMenu()
    {
        AnnouncementConfigInfo? news = ActivityConfigManager.Instance.GetConfigData()?.announcementInfo;
        titleText?.Value = news?.title ?? "";
        announceDesText.Value = news?.announcement ?? "";
        base.ShowMenu();
    }
}
