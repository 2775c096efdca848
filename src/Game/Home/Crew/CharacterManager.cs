namespace Orvane.Game.Home.Crew;

/// <summary>Everybody who can be hired, and the player's crew.</summary>
public sealed partial class CharacterManager : DesignManager<CharacterManager>;
