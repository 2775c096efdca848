namespace Orvane.Game.Competition;

/// <summary>The trophy leagues, from the lowest to the highest.</summary>
public sealed class LeagueManager : DesignManager<LeagueManager>;
