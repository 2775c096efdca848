namespace Orvane.Game.Social.Fleet;

/// <summary>Crew that members lend to each other.</summary>
public sealed class AllianceRequestMenuPanel : MenuPanel;
