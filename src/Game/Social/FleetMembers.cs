namespace Orvane.Game.Social;

/// <summary>A fleet and its members, the highest rank first.</summary>
/// <param name="Successor">Who leads it when the player leaves, if that is the player now; otherwise empty.</param>
public sealed record FleetMembers(OvAlliance? Fleet, List<OvUser> Members, string Successor);
