namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The profile of one of the player's crew members.</summary>
public sealed class CharacterMenuPanel : MenuPanel;
