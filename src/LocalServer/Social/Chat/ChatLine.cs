namespace Orvane.LocalServer;

/// <summary>Something that a neighbor says now and then.</summary>
public sealed class ChatLine : OvObject
{
    [Wire] public int ChatLineId { get; set; }
    [Wire] public ChatPlace Place { get; set; }
    [Wire] public string Text { get; set; } = "";

    /// <summary>What somebody else says to it; mostly nothing.</summary>
    [Wire] public string Answer { get; set; } = "";

    /// <summary>It speaks of the fleet's starbase, so nobody says it where there is none.</summary>
    [Wire] public bool NeedsStarbase { get; set; }

    /// <summary>The one who always says it; 0 for anybody.</summary>
    public int CaptainId { get; init; }
}
