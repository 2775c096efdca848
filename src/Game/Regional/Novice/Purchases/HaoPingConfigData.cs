namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>What players get for a good word about the game.</summary>
public sealed class HaoPingConfigData : RewardRecord
{
    /// <summary>1 when the player has it.</summary>
    public int IsRewarded { get; set; }

    public string? DoubleFestivalDesignID { get; set; }
    public string Title { get; set; } = "";
}
