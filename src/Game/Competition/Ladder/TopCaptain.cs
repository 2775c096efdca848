namespace Orvane.Game.Competition.Ladder;

/// <summary>A captain on a board. The place counts from 1.</summary>
public sealed record TopCaptain(OvUser OvUser, int Place, bool IsOfYear);

/// <summary>A fleet on a board.</summary>
public sealed record TopFleet(OvAlliance OvAlliance, int Place, bool IsOfYear);
