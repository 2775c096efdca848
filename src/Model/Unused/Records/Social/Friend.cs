using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Records.Social;

/// <summary>Game and server work with <see cref="OvFriend"/>.</summary>
public sealed class Friend : OvObject
{
    [Wire] public int Id { get; set; }
    public int UserId { get; set; }
    [Wire] public int FriendUserId { get; set; }
    [Wire(Strict = true)] public FriendType FriendType { get; set; }
    [Wire] public int UnreadMessages { get; set; }
    [Wire] public DateTime LastLoginDate { get; set; }
    public DateTime DateUpdated { get; set; }
    public DateTime LastInteractionDate { get; set; }

    // The server alone knows these two: a client's copy never changes them.
    [Wire("DateUpdated", Date = Sortable)] private DateTime ToldUpdate => DateUpdated;
    [Wire("LastInteractionDate", Date = Sortable)] private DateTime ToldInteraction => LastInteractionDate;
}
