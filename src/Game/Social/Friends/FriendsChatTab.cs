using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Social.Chat;

namespace Orvane.Game.Social.Friends;

/// <summary>
/// The player's friends, and beside them one thing at a time: the talk with one of them, requests, or a search for others.
/// </summary>
public sealed class FriendsChatTab : ChatTab
{
    private const int StampAfterMinutes = 3;

    public SceneObject chatFriendChatGroup = null!, chatFriendInfoPanel = null!, findFriendsPanel = null!, requestsPanel = null!;
    public Text chatFriendChatNameText = null!, chatFriendInfoPanelText = null!, noFriendsText = null!, inviteUnreadMessageText = null!;
    public Button chatFriendInfoPanelAcceptButton = null!, chatFriendInfoPanelRejectButton = null!, chatFriendInfoPanelCancelButton = null!;
    public Button chatFriendBattleButton = null!, chatFriendDeleteButton = null!;
    public SceneObject inviteFriendGroup = null!, inviteUnreadMessageIcon = null!;

    /// <summary>Around the button that was pressed last: a talk with a friend doesn't change that.</summary>
    public SceneObject searchGlow = null!, requestsGlow = null!;

    public TextField searchFriendInputField = null!;
    public ScrollList friendList = null!, requestList = null!;

    private int currentSelectedFriendUserId;

    /// <summary>Who has been accepted, until the server has agreed.</summary>
    private OvFriend? accepted;

    /// <summary>Whom the player talks with; 0 for nobody.</summary>
    internal int Partner { get => currentSelectedFriendUserId; set => Select(value); }

    /// <summary>Why the last one is gone from the list, when the player has seen to that.</summary>
    private string farewell = "";

    protected override int Listener => currentSelectedFriendUserId;
    protected override bool LeadsToNewest => true;

    private static FriendManager Friends => FriendManager.Instance;
    private static MessageManager Messages => MessageManager.Instance;

    /// <summary>Null once the friend is gone from the list.</summary>
    private OvFriend? Selected =>
        Friends.userFriends.Find(friend =>
            friend.FriendUserId == currentSelectedFriendUserId && friend.FriendType is not (FriendType.Ignore or FriendType.Abuse));

    public void DeleteFriend()
    {
        if (Selected is not { } friend) return;
        AlertController.ShowOptionPanel("Remove Friend".Translate(), "Are you sure you want to remove this friend?".Translate(),
            () =>
            {
                if (this.Exists()) chatFriendDeleteButton.Object.Active = chatFriendBattleButton.Object.Active = false;
                Friends.RemoveFriend(friend.FriendUserId);
            }, loses: true);
    }

    public void StartFriendBattle()
    {
        InspectSceneController.Enter(new BattlePlan { battleType = BattleType.Friendly, friendUserId = currentSelectedFriendUserId });
    }

    public void AcceptFriendRequest() => AnswerRequest(friend =>
    {
        accepted = friend;
        friend.FriendType = FriendType.Friend;
        Friends.AcceptFriend(friend.FriendUserId, this.WhileHere(_ => accepted = null));
    });

    public void DeclineFriendRequest() => AnswerRequest(friend =>
    {
        farewell = "Friend Request Ignored";
        Friends.userFriends.Remove(friend);
        Friends.DeclineFriend(friend.FriendUserId);
    });

    public void CancelFriendRequest()
    {
        AlertController.ShowOptionPanel("Cancel Friend Request".Translate(),
            "Are you sure you want to cancel this friend request?".Translate(), () => AnswerRequest(friend =>
            {
                farewell = "Friend Request Canceled";
                Friends.userFriends.Remove(friend);
                Friends.CancelFriend(friend.FriendUserId);
            }));
    }

    public void ShowSearch()
    {
        Select(0);
        ShowPage(findFriendsPanel);
    }

    public void ShowRequests()
    {
        Select(0);
        ShowPage(requestsPanel);
    }

    /// <summary>Whoever comes back sees all friends, whomever they looked for before; whoever has none, the search for some.</summary>
    protected override void OnEnable()
    {
        searchFriendInputField.Value = "";
        Friends.Sort();
        if (Friends.userFriends.Count == 0) ShowSearch();
    }

    protected override void Start()
    {
        Follow(() => FriendLists.Friends.Called(searchFriendInputField.Value).ToArray(), friends =>
        {
            friendList.Show(friends, ChooseFriend);
            noFriendsText.Object.Active = friends.Length == 0;
            noFriendsText.Value = FriendLists.WhyEmpty(FriendLists.Friends);
        });
        Follow(() => searchFriendInputField.Value, _ => friendList.JumpTo(0));
        Follow(static () => Friends.userFriends.Count > 0, hasAny => searchFriendInputField.Object.Active = hasAny);
        Follow(() => searchFriendInputField.Value.Length > 0, static isSearching =>
        {
            if (!isSearching) Friends.Sort();
        });
        int known = 0;
        Follow(static () => FriendLists.Requests.ToArray(), requests =>
        {
            if (requests.Length != known) Friends.Sort();
            known = requests.Length;
            requestList.Show(requests);
            inviteFriendGroup.Active = requests.Length > 0;
            inviteUnreadMessageIcon.ShowCount(inviteUnreadMessageText, requests.Length);
            if (requests.Length == 0 && requestsPanel.Active) ShowPage(findFriendsPanel);
        });
        ShowPage(findFriendsPanel);
        Follow(() => (currentSelectedFriendUserId, Selected, Selected?.FriendType, accepted, Messages.Version), _ => ReloadChat());
    }

    protected override void Send(string text, Action<Outcome> endAction) =>
        Messages.sendPrivateMessage(text, currentSelectedFriendUserId, endAction);

    private void ChooseFriend(OvFriend friend)
    {
        SoundManager.Click();
        Messages.CheckUnreadPrivateMessage(friend.FriendUserId);
        Select(friend.FriendUserId);
    }

    private void Select(int friend)
    {
        currentSelectedFriendUserId = friend;
        farewell = "";
    }

    private void ReloadChat()
    {
        // The server's record may have taken the place of the one that was clicked.
        friendList.Chosen = Selected;
        if (currentSelectedFriendUserId == 0) return;
        if (Selected is not { } friend)
        {
            bool hasDeclined = Messages.GetLastPrivateMessageOfAFriend(currentSelectedFriendUserId)?.ActivityType
                == ActivityType.FriendRequestDecline;
            ShowChatInfoPanel((farewell.Length > 0 ? farewell : hasDeclined ? "You friend request is declined" : "Friend Removed")
                .Translate());
            return;
        }
        chatFriendChatNameText.Value = friend.Name.WithoutMarks();
        chatFriendBattleButton.Object.Active = friend.FriendType == FriendType.Friend;
        chatFriendDeleteButton.Object.Active = friend.FriendType == FriendType.Friend;
        switch (friend.FriendType)
        {
            case FriendType.Friend when friend == accepted: ShowChatInfoPanel("Accepting friend request...".Translate()); break;
            case FriendType.Friend or FriendType.FacebookFriend:
                ShowPage(chatFriendChatGroup);
                ShowTalk(friend);
                break;
            case FriendType.Invited: ShowChatInfoPanel("Pending Approval...".Translate(), canCancel: true); break;
            case FriendType.Approval:
                ShowChatInfoPanel("{0} has sent you a friend request".Translate(friend.Name.WithoutMarks()), canAnswer: true);
                break;
            default: ShowChatInfoPanel("Friend Request Declined".Translate()); break;
        }
    }

    /// <summary>What comes while it is shown is read, too.</summary>
    private void ShowTalk(OvFriend friend)
    {
        if (friend.UnreadMessages > 0) Messages.CheckUnreadPrivateMessage(friend.FriendUserId);
        OvMessage[] talk = [.. Messages.privateMessageDict.Values.Where(message =>
            message.ActivityType is not (ActivityType.Unfriended or ActivityType.Invited
                or ActivityType.FriendRequestDecline or ActivityType.FriendRequestCancel)
            && (message.UserId == friend.FriendUserId || message.ToUserId == friend.FriendUserId))
            .OrderBy(static message => message.MessageId)];
        Show([.. WithTimes(talk)]);
    }

    /// <summary>Where a pause was within an hour, the time of what was said before it.</summary>
    private static IEnumerable<OvMessage> WithTimes(OvMessage[] talk)
    {
        OvMessage? last = null;
        foreach (OvMessage message in talk)
        {
            if (last != null && message.MessageDate.Minute - last.MessageDate.Minute > StampAfterMinutes)
                yield return new() { isTimeStamp = true, MessageDate = last.MessageDate };
            yield return last = message;
        }
    }

    private void ShowChatInfoPanel(string text, bool canAnswer = false, bool canCancel = false)
    {
        ShowPage(chatFriendInfoPanel);
        chatFriendInfoPanelText.Value = text;
        chatFriendInfoPanelAcceptButton.Object.Active = chatFriendInfoPanelRejectButton.Object.Active = canAnswer;
        chatFriendInfoPanelCancelButton.Object.Active = canCancel;
    }

    private void ShowPage(SceneObject page)
    {
        ReadOnlySpan<SceneObject> pages = [chatFriendChatGroup, chatFriendInfoPanel, findFriendsPanel, requestsPanel];
        foreach (SceneObject other in pages)
            other.Active = other == page;
        if (page != findFriendsPanel && page != requestsPanel) return;
        searchGlow.Active = findFriendsPanel.Active;
        requestsGlow.Active = requestsPanel.Active;
    }

    private void AnswerRequest(Action<OvFriend> answer)
    {
        SoundManager.Click();
        if (Selected is { } friend) answer(friend);
    }
}
