using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Galaxy.Missions;

/// <summary>The attempts of a day; those that are used up fill it from its end.</summary>
public sealed class GSMissionProgressBar : MissionProgressBar
{
    public override void ResetColor()
    {
        for (int i = 0; i < Cells.Count; i++) Cells[^(i + 1)].Color = i < CurProgress ? completeStateColor : normalStateColor;
    }
}
