using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The values in the crew member's profile. Each has its icon for good.</summary>
public sealed class CharacterMenuStatsPanelNew : CrewStatsBlock
{
    private protected override void ShowTraining(AttributeMenuItem row, CrewStat stat, string points) =>
        row.upgradeText!.Value = points == "" ? "" : $"+{points}";
    private protected override void ShowGain(AttributeMenuItem row, string gain) => row.upgradeText!.Value = $"^{gain}";
    private protected override void ShowNoGain(AttributeMenuItem row) => row.upgradeText!.Value = "";
}
