namespace Orvane.Game.Regional.Channel.Switches;

/// <summary>What the loading scene announces.</summary>
public sealed class AnnouncementConfigInfo
{
    public string? title { get; set; }
    public string? announcement { get; set; }

    /// <summary>1 shows it.</summary>
    public int bShow { get; set; }

    /// <summary>1 lets players delete their account.</summary>
    public int bDelUser { get; set; }
}
