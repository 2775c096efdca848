namespace Orvane.Game.Battle.Crew.Crafts;

/// <summary>A craft, or a part of one, as a target.</summary>
public interface CraftInterface;
