using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>Invites the player to write about the game, and thanks for it once. Its window has fetched the invitation.</summary>
public sealed class CommentInvitationPanel : Component
{
    /// <summary>How long the player has to be on the page at least.</summary>
    private const float WritingSeconds = 3;

    /// <summary>Goes on when the player leaves the page meanwhile.</summary>
    private static readonly PerRun<Routine?> writing = new();

    private ScrollList m_RewardTrans = null!;

    private static CommentInvitationInfoMsg? Invitation => ActivityManager.Instance.commentInvitationInfo?.Msg;

    private static bool IsThanked => !string.IsNullOrEmpty(Invitation?.RewardTime);

    public void EvaluateBtnClick()
    {
        if (FeatureManager.IsTapTapEnvironment) BaseChannelSDK.Instance.Comment();
        if (IsThanked || writing.Value is { IsDone: false }) return;
        writing.Value = SharedManager.Instance.DelayAction(GetReward, WritingSeconds);
    }

    protected override void Start() =>
        Follow(static () => Invitation,
            _ => m_RewardTrans.Show((Invitation?.Rewards ?? []).Select(static reward => new CommentReward(reward, IsThanked))));

    private static void GetReward() =>
        ActivityManager.Take<CommentInvitationInfo>(ActivityService.Instance.GetCommentInvitationReward,
            ActivityManager.Instance.UpdateCommentInvitation);
}
