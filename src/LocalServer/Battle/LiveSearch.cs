namespace Orvane.LocalServer;

/// <summary>How a captain's last search for an opponent in a live challenge goes on.</summary>
public sealed class LiveSearch : OvObject
{
    [Wire] public int LiveSearchId { get; set; }
    [Wire] public int ChallengeDesignId { get; set; }
    [Wire] public DateTime BeginDate { get; set; }

    /// <summary>When the captain's game has last asked. One that is gone doesn't any more.</summary>
    [Wire] public DateTime AskDate { get; set; }

    /// <summary>The battle against another captain who has searched, too; 0 until there is one.</summary>
    [Wire] public int BattleId { get; set; }

    /// <summary>How much of that battle the captain's game has loaded.</summary>
    [Wire] public int Percent { get; set; }

    public static LiveSearch Of(Player player) => player.All<LiveSearch>().FirstOrDefault() ?? new();
}
