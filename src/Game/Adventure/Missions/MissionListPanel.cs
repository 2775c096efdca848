namespace Orvane.Game.Adventure.Missions;

/// <summary>The list beside the galaxy map: missions, encounters, traders and known systems.</summary>
public sealed class MissionListPanel : Component;
