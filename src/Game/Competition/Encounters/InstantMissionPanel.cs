namespace Orvane.Game.Competition.Encounters;

/// <summary>A short mission that is told over the galaxy map.</summary>
public sealed class InstantMissionPanel : MenuPanel
{
    private static readonly PerRun<MissionDesign?> selected = new();

    /// <summary>What the panel plays when it is shown.</summary>
    public static MissionDesign? selectedMissionDesign { get => selected.Value; set => selected.Value = value; }

    /// <summary>Runs when the panel closes.</summary>
    public Action? closeAction { get; set; }
}
