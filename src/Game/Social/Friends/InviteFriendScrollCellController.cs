namespace Orvane.Game.Social.Friends;

/// <summary>Somebody who would like to be a friend. The list shows at once what the player has answered.</summary>
public sealed class InviteFriendScrollCellController : ListRow<OvFriend>
{
    public Text usernameText = null!, trophyText = null!;

    private static FriendManager Friends => FriendManager.Instance;

    public void AcceptButtonClicked()
    {
        Record.FriendType = FriendType.Friend;
        Friends.Sort();
        Friends.AcceptFriend(Record.FriendUserId);
    }

    public void InviteCancelClicked()
    {
        Friends.userFriends.Remove(Record);
        Friends.Sort();
        Friends.DeclineFriend(Record.FriendUserId);
    }

    protected override void Fill(OvFriend record)
    {
        usernameText.Value = record.Name.WithoutMarks();
        trophyText.Value = record.FriendTrophy.ToWholeString();
    }
}
