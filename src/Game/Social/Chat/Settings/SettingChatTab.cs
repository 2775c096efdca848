using Orvane.Game.Net.Account;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Social.Chat.Settings;

/// <summary>What the player wants to hear, and whom not.</summary>
public sealed class SettingChatTab : Component
{
    public Text chatMuteButtonText = null!, donationMuteButtonText = null!, noBlockedUsersText = null!;
    public TextField searchBlockedUserInputField = null!;
    public ScrollList blockedList = null!;

    /// <summary>Once the player has looked for somebody, the list stays sorted by name.</summary>
    private bool isSorted;

    private IEnumerable<OvFriend> Blocked =>
        isSorted ? FriendManager.Instance.BlockedFriends.ByName() : FriendManager.Instance.BlockedFriends;

    public void SearchBlocked() => isSorted = true;
    public void ToggleChatMute() => Toggle(UserStatus.MutePublicChat);
    public void ToggleDonationMute() => Toggle(UserStatus.MuteDonation);

    protected override void Start()
    {
        Follow(static () => IsSet(UserStatus.MutePublicChat),
            isMuted => chatMuteButtonText.Value = Label("Chat", isMuted ? "Muted" : "Unmuted"));
        Follow(static () => IsSet(UserStatus.MuteDonation),
            isMuted => donationMuteButtonText.Value = Label("Donations", isMuted ? "Muted" : "Unmuted"));
        Follow(() => Blocked.Called(searchBlockedUserInputField.Value).ToArray(), blocked =>
        {
            blockedList.Show(blocked);
            noBlockedUsersText.Object.Active = blocked.Length == 0;
            noBlockedUsersText.Value = (FriendManager.Instance.BlockedFriends.Any() ? "Nobody here by that name." : "You hear everybody.")
                .Translate();
        });
    }

    private static void Toggle(UserStatus status)
    {
        SoundManager.Click();
        bool isSet = IsSet(status);
        UserManager.Instance.SetUserStatusState(status, !isSet, AlertController.WaitForAnswer(static ended =>
        {
            if (ended.Error is { } error) AlertController.ShowAlert("Error".Translate(), error.Message, isError: true);
        }, (isSet ? "Unmuting Chat..." : "Muting Chat...").Translate()));
    }

    private static bool IsSet(UserStatus status) => My.User.UserHasStatus(status);
    private static string Label(string name, string state) => $"{name.Translate()}: {state.Translate()}";
}
