namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Says what the tags of crew members mean.</summary>
public sealed class ChinaCharacterTagInfoPanel : MenuPanel;
