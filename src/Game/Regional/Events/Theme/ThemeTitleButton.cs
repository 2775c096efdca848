using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>The tab of an activity.</summary>
public sealed class ThemeTitleButton : Component
{
    /// <summary>Runs when the tab is chosen.</summary>
    public Action<ActivityProfile>? buttonAction;

    /// <summary>The node is the badge that the tab shows; the type decides on its colours.</summary>
    public void SetButtonProfile(ActivityProfile activityProfile, string strNode, ChinaActivityType activityType) => Pending.Note();
}
