namespace Orvane.Game.Store.Offers;

/// <summary>What is new in the game, and what has happened since the player was here.</summary>
public sealed class AnnouncementsMenuPanel : MenuPanel
{
    private static readonly PerRun<Summary> summary = new(() => new());

    /// <summary>Since the game was started.</summary>
    public static bool alreadySeenThisSession { get => summary.Value.IsSeen; set => summary.Value.IsSeen = value; }

    public static int totalTrainingCompletedCrews { get => summary.Value.Trained; set => summary.Value.Trained = value; }
    public static int totalSoldItems { get => summary.Value.Sold; set => summary.Value.Sold = value; }
    public static int totalMiningDronesCompleted { get => summary.Value.Mined; set => summary.Value.Mined = value; }

    /// <summary>Counts what has happened since the player's last visit.</summary>
    public static void CalculateSummaries() => Pending.Note();

    public static bool HasSummaries() => totalSoldItems > 0 || totalMiningDronesCompleted > 0 || totalTrainingCompletedCrews > 0;

    private sealed class Summary
    {
        public bool IsSeen;
        public int Trained, Sold, Mined;
    }
}
