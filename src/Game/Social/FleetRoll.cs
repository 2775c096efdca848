namespace Orvane.Game.Social;

/// <summary>A fleet and its members, the highest rank first.</summary>
public sealed record FleetRoll(OvAlliance? Fleet, List<OvUser> Members);
