using Orvane.Game.Net.Account;

namespace Orvane.Game.Settings.Pages;

/// <summary>Which chats the player wants to see.</summary>
public sealed class ChatSettingsTab : SerializableSettingTab
{
    private Text chatText = null!, donationText = null!;

    public void ToggleChatMute() => Mutes.Toggle(UserStatus.MutePublicChat);
    public void ToggleDonationMute() => Mutes.Toggle(UserStatus.MuteDonation);

    protected override void Awake()
    {
        UpdateButtonStates();
        Follow(static () => Mutes.Label("Chat", UserStatus.MutePublicChat), label => chatText.Value = label);
        Follow(static () => Mutes.Label("Donations", UserStatus.MuteDonation), label => donationText.Value = label);
    }
}
