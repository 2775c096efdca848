using Orvane.Game.Social.Friends;

namespace Orvane.Game.Social.Chat.Settings;

/// <summary>Somebody whom the player doesn't want to hear.</summary>
public sealed class FriendBlockedChatCell : ListRow<OvFriend>
{
    public Text cellUsernameText = null!, cellTrophyCountText = null!;

    public void UnBlockButtonPressed() => FriendManager.Instance.UnBlockUser(Record.FriendUserId);

    protected override void Fill(OvFriend record)
    {
        cellUsernameText.Value = record.Name.WithoutMarks();
        cellTrophyCountText.Value = record.FriendTrophy.ToWholeString();
    }
}
