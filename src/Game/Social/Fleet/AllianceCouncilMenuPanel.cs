namespace Orvane.Game.Social.Fleet;

/// <summary>Finds a fleet to join, or founds one.</summary>
public sealed class AllianceCouncilMenuPanel : MenuPanel;
