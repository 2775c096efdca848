namespace Orvane.Game.Social;

/// <summary>A fleet and its members, the highest rank first.</summary>
public sealed record FleetMembers(OvAlliance? Fleet, List<OvUser> Members);
