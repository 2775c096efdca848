namespace Orvane.Game.Regional.LiveOps.Popups;

/// <summary>Which of these offers the player has seen, and how many battles they have lost in a row.</summary>
public sealed class GiftPopupInfo : RegionalReply
{
    public int UserId { get; set; }
    public int ConsecutiveFailCount { get; set; }

    /// <summary>The keys, with commas between them.</summary>
    public string? PopupKeys { get; set; }

    public string? UpdateTime { get; set; }
}
