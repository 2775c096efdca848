namespace Orvane.Game.Competition.Encounters;

/// <summary>A short mission that is told over the galaxy map.</summary>
public sealed class InstantMissionPanel : MenuPanel<MissionDesign>
{
    /// <summary>Runs when the panel closes.</summary>
    public Action? closeAction { get; set; }
}
