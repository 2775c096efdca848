using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>The invitation to write about the game.</summary>
public sealed class CommentInvitationInfo : ActivityReply<CommentInvitationInfoMsg>;

public sealed class CommentInvitationInfoMsg : RewardRecord
{
    public string? ServerTime { get; set; }
    public bool isHide { get; set; }

    /// <summary>Empty until the player has the reward.</summary>
    public string? RewardTime { get; set; }
}
