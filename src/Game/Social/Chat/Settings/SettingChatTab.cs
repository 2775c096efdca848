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
    public void ToggleChatMute() => Mutes.Toggle(UserStatus.MutePublicChat);
    public void ToggleDonationMute() => Mutes.Toggle(UserStatus.MuteDonation);

    protected override void Start()
    {
        Follow(static () => Mutes.Label("Chat", UserStatus.MutePublicChat), label => chatMuteButtonText.Value = label);
        Follow(static () => Mutes.Label("Donations", UserStatus.MuteDonation), label => donationMuteButtonText.Value = label);
        Follow(() => Blocked.Called(searchBlockedUserInputField.Value).ToArray(), blocked =>
        {
            blockedList.Show(blocked);
            noBlockedUsersText.Object.Active = blocked.Length == 0;
            noBlockedUsersText.Value = (FriendManager.Instance.BlockedFriends.Any() ? "Nobody here by that name." : "You hear everybody.")
                .Translate();
        });
    }
}
