namespace Orvane.Game.Social.Fleet.Members;

/// <summary>A member as the fleet's list shows them. The place counts from 1.</summary>
/// <param name="Rank">The one that the server knows of.</param>
/// <param name="Chosen">The one that an officer has chosen and that may still be on its way.</param>
public sealed record FleetMember(OvUser User, int Place, AllianceMembership Rank, AllianceMembership Chosen);
