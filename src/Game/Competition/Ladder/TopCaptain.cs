namespace Orvane.Game.Competition.Ladder;

/// <summary>A captain on a board. The place counts from 1.</summary>
/// <param name="IsMember">The board is their fleet's, and shows their rank in it.</param>
public sealed record TopCaptain(OvUser OvUser, int Place, bool IsOfYear, bool IsMember = false);

/// <summary>A fleet on a board.</summary>
public sealed record TopFleet(OvAlliance OvAlliance, int Place, bool IsOfYear);
