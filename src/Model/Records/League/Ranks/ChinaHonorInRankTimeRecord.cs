namespace Orvane.Model.Records.League.Ranks;

public sealed class ChinaHonorInRankTimeRecord
{
    public int HonorUnRankTimestamp { get; set; }
    public int Id { get; set; }
    public int UserId { get; set; }

    /// <summary>The arena.</summary>
    public int Ranking { get; set; }

    public int AddQuantity { get; set; }

    /// <summary>When it arrives.</summary>
    public string? GotTime { get; set; }

    /// <summary>The arena is the player's until then, unless they come by or somebody takes it.</summary>
    public string? HeldUntil { get; set; }

    public int SourceType { get; set; }
}
