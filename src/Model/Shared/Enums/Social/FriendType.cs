/*
 * Describes how one user stands to another; Friend is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum FriendType
{
    Friend,
    Ignore,
    Invited,
    Approval,
    Abuse,
    FacebookFriend,
    Unfriended,
}
