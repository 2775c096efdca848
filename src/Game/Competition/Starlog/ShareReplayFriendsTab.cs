using Orvane.Game.Social;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Competition.Starlog;

/// <summary>The friends to whom a battle can be sent. Those who wait for an answer come first.</summary>
public sealed class ShareReplayFriendsTab : Component
{
    private TextField searchFriendInputField = null!;
    private Text noFriendsText = null!;
    private ScrollList friendList = null!;
    private int currentSelectedFriendUserId;

    /// <summary>Who stands where. Friends write meanwhile, and nobody jumps under the player's finger.</summary>
    private List<int> places = [];

    public OvBattle? selectedReplay { get; set; }

    protected override void OnEnable() => places = [.. FriendLists.Mutual.OrderByDescending(static friend => friend.UnreadMessages)
        .ThenBy(static friend => friend.lastMessageReadDate).ThenByDescending(static friend => friend.DateUpdated)
        .Select(static friend => friend.FriendUserId)];

    protected override void Start()
    {
        Follow(() => FriendLists.Mutual.OrderBy(friend => places.IndexOf(friend.FriendUserId) is var place and >= 0 ? place : places.Count)
            .Called(searchFriendInputField.Value).ToArray(), friends =>
            {
                friendList.Show(friends, ShareReplayToFriend);
                // The server's record may have taken the place of the one that was clicked.
                friendList.Chosen = Array.Find(friends, friend => friend.FriendUserId == currentSelectedFriendUserId);
                noFriendsText.Object.Active = friends.Length == 0;
                noFriendsText.Value = FriendLists.WhyEmpty(FriendLists.Mutual);
            });
        Follow(() => searchFriendInputField.Value, _ => friendList.JumpTo(0));
    }

    private void SearchFriendCancelClicked() => searchFriendInputField.Value = "";

    private void ShareReplayToFriend(OvFriend friend)
    {
        currentSelectedFriendUserId = friend.FriendUserId;
        if (selectedReplay is not { } battle) return;
        MessageManager.Instance.ShareFriendReplay(friend.FriendUserId, ShareReplayControlPanel.MessageFor(battle), battle.BattleId,
            AlertController.WaitThen(() =>
                AlertController.ShowAlert("Replay Shared".Translate(),
                    "You have successfully shared this battle replay with {0}.".Translate(friend.Name.WithoutMarks()))));
    }
}
