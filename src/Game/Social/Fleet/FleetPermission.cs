namespace Orvane.Game.Social.Fleet;

/// <summary>Something that a member may do for the fleet, or may not.</summary>
public sealed record FleetPermission(string Label, bool IsGranted);
