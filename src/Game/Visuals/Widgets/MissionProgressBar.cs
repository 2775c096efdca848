namespace Orvane.Game.Visuals.Widgets;

/// <summary>A row of cells, one for each step; those that are done are coloured.</summary>
public class MissionProgressBar : Component
{
    public void SetProgress(int maxProgress, int curProgress) => Pending.Note();

    protected virtual void ResetColor() => Pending.Note();
}
