using Orvane.Game.Social.Chat;

namespace Orvane.Game.Social.Friends;

/// <summary>A friend, what was said last, and how much the player has not read yet.</summary>
public sealed class FriendCell : ListRow<OvFriend>
{
    public Text cellUsernameText = null!, cellTrophyCountText = null!, lastPrivateMessage = null!, unreadText = null!;
    public SceneObject unreadIcon = null!;

    /// <summary>The last message changes while the list stands still.</summary>
    protected override void Start() =>
        Follow(() => (MessageManager.Instance.Version, Record.UnreadMessages, Record.FriendType), _ => Fill(Record));

    protected override void Fill(OvFriend record)
    {
        cellUsernameText.Value = record.Name.WithoutMarks();
        cellTrophyCountText.Value = record.FriendTrophy.ToWholeString();
        lastPrivateMessage.Value = record.FriendType switch
        {
            FriendType.Invited => "Pending Approval...".Translate(),
            FriendType.Unfriended => "Friend Request Declined".Translate(),
            _ => MessageManager.Instance.GetLastPrivateMessageOfAFriend(record.FriendUserId) is { } last ? ChatCell.WordsOf(last) : "",
        };
        unreadIcon.ShowCount(unreadText, record.UnreadMessages);
    }
}
