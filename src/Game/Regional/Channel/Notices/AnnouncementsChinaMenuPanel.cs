using Orvane.Game.Regional.Channel.Switches;

namespace Orvane.Game.Regional.Channel.Notices;

/// <summary>What the operator announces before the game begins.</summary>
public sealed class AnnouncementsChinaMenuPanel : MenuPanel<AnnouncementConfigInfo>
{
    private Text announceDesText = null!;

    protected override AnnouncementConfigInfo Sample =>
        new()
        {
            title = "News",
            announcement = string.Join("\n\n", Enumerable.Repeat("The referee has a new whistle. Ships are asked not to answer it.".Translate(), 3)),
        };

    public override void ShowMenu()
    {
        titleText?.Value = Subject.title ?? "";
        announceDesText.Value = Subject.announcement ?? "";
        base.ShowMenu();
    }
}
