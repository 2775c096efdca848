namespace Orvane.Game.Competition.Ladder;

/// <summary>Battles, rankings, tasks, achievements and collections of the player.</summary>
public sealed class LadderMenuPanel : MenuPanel
{
    private static readonly PerRun<LadderMenuTab> firstTab = new();

    /// <summary>The tab on which it opens.</summary>
    public static LadderMenuTab defaultTab { get => firstTab.Value; set => firstTab.Value = value; }

    /// <summary>Lists the past battles anew.</summary>
    public void UpdateStarlog() => Pending.Note();
}
