namespace Orvane.Game.Social.Chat;

/// <summary>One message.</summary>
public abstract class ChatCell : Component
{
    public Image badgeUserIcon = null!;
    public Text usernameText = null!, messageText = null!;

    public bool shouldShowAllianceDetails, shouldHideTime;

    /// <summary>Old messages do not tell their exact age.</summary>
    public bool shouldCapTime = true;

    /// <summary>None while the cell waits for a message.</summary>
    public OvMessage? OvMessageModel { get; set; }

    public virtual void UpdateUI()
    {
        usernameText.Value = OvMessageModel?.UserName ?? "";
        messageText.Value = OvMessageModel?.MessageString ?? "";
    }
}
