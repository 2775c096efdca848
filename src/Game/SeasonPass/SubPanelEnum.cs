namespace Orvane.Game.SeasonPass;

/// <summary>The tabs of the season's screen.</summary>
public enum SubPanelEnum
{
    TimelinePanel = 0,
    TaskPanel = 1,
}
