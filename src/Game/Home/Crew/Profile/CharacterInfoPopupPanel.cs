namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The card of somebody whom the player may not own.</summary>
public sealed class CharacterInfoPopupPanel : MenuPanel;
