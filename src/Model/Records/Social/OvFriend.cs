/*
 * Holds one friend entry as plain wire values. The attributes give no names of their own, so
 * renaming a property changes what it is matched with.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Social;

/// <summary>Another player on a player's list of friends.</summary>
public sealed class OvFriend : OvObject
{
    [Wire] public int Id { get; set; }
    [Wire] public int FriendUserId { get; set; }
    [Wire] public string Name { get; set; } = "";
    [Wire(Strict = true)] public FriendType FriendType { get; set; }
    [Wire] public int FriendTrophy { get; set; }
    [Wire] public DateTime DateUpdated { get; set; }
    [Wire] public int UnreadMessages { get; set; }
    /// <summary>
    /// The one value here that is marked as an element.
    /// </summary>
    [Wire(Element = true)] public DateTime lastMessageReadDate { get; set; }
}
