namespace Orvane.Game.Social.Fleet;

/// <summary>A fleet: who belongs to it and what it does.</summary>
public sealed class AllianceMenuPanel : MenuPanel;
