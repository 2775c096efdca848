namespace Orvane.Game.Galaxy.Missions;

/// <summary>The missions of one planet.</summary>
public sealed class GSMissionLayerCanvas : Component;
