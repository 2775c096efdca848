using Orvane.Game.Net.Account;

namespace Orvane.Game.Settings.Pages;

/// <summary>Which chats the player wants to see. The account remembers it.</summary>
public sealed class ChatSettingsTab : SerializableSettingTab
{
    private Text chatText = null!, donationText = null!;

    private static bool IsChatMuted => IsSet(UserStatus.MutePublicChat);
    private static bool IsDonationMuted => IsSet(UserStatus.MuteDonation);

    public void ToggleChatMute() => Toggle(UserStatus.MutePublicChat, IsChatMuted);
    public void ToggleDonationMute() => Toggle(UserStatus.MuteDonation, IsDonationMuted);

    public override void UpdateButtonStates()
    {
        chatText.Value = Label("Chat", IsChatMuted);
        donationText.Value = Label("Donations", IsDonationMuted);
        base.UpdateButtonStates();
    }

    protected override void Awake() => UpdateButtonStates();

    private void Toggle(UserStatus status, bool isMuted) => RequestChange((isMuted ? "Unmuting Chat..." : "Muting Chat...").Translate(),
        done => UserManager.Instance.SetUserStatusState(status, !isMuted, done));

    private static bool IsSet(UserStatus status) => (My.User.UserStatus & (int)status) != 0;
    private static string Label(string name, bool isMuted) => $"{name.Translate()}: {(isMuted ? "Muted" : "Unmuted").Translate()}";
}
