namespace Orvane.Game.Competition.Ladder;

/// <summary>Battles, rankings, tasks, achievements and collections of the player. It opens on one of its tabs.</summary>
public sealed class LadderMenuPanel : MenuPanel<LadderMenuTab>
{
    protected override LadderMenuTab Usual => LadderMenuTab.Starlog;

    /// <summary>Lists the past battles anew.</summary>
    public void UpdateStarlog() => Pending.Note();
}
