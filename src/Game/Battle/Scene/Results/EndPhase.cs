namespace Orvane.Game.Battle.Scene.Results;

/// <summary>
/// From a battle's end to the way out. The player has seen enough, the server has booked it, and the season's progress was shown:
/// in whatever order that happens, it leads out once.
/// </summary>
/// <param name="endSeasonProgress">Nobody has to wait for the season.</param>
public sealed class EndPhase(Action leave, bool endSeasonProgress = true)
{
    private bool hasLeft;

    /// <summary>The server is being told of the battle's end.</summary>
    public bool finalizing { get; private set; }

    /// <summary>The player wants to leave.</summary>
    public bool endTapped { get; private set; }

    /// <summary>A tap by the player counts.</summary>
    public bool endSeasonProgress { get; private set; } = endSeasonProgress;

    public void StartFinalizeBattle() => finalizing = true;

    public void SeasonShown() => endSeasonProgress = true;

    public void SyncEnd()
    {
        finalizing = false;
        LeaveWhenDone();
    }

    public void Tap()
    {
        if (!endSeasonProgress) return;
        endTapped = true;
        LeaveWhenDone();
    }

    private void LeaveWhenDone()
    {
        if (!endTapped || finalizing || hasLeft) return;
        hasLeft = true;
        leave();
    }
}
