namespace Orvane.Game.Regional.Channel.Switches;

/// <summary>The regional server's switches. Those that are texts hold a code that turns them off; any other text is on.</summary>
public sealed class ActivityConfigData : OvJsonObject
{
    public string isProduction { get; set; } = "";
    public string isCDK { get; set; } = "";
    public string isQQ { get; set; } = "";
    public string isDove { get; set; } = "";
    public string isBbs { get; set; } = "";
    public string isFeedback { get; set; } = "";
    public string isWXService { get; set; } = "";
    public string isTutorial { get; set; } = "";
    public string isPopTutorial { get; set; } = "";
    public string isDoubleFestival { get; set; } = "";

    /// <summary>The one exception: only its own code turns it on.</summary>
    public string isUGC { get; set; } = "";

    public int heartbeat { get; set; } = 1;

    /// <summary>A number of bits, one for each kind of activity that is open.</summary>
    public string? ActivityType { get; set; }

    public ActivityConfigInfo? ActivityInfo { get; set; }
    public AnnouncementConfigInfo? announcementInfo { get; set; }
}
