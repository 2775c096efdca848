using Orvane.Game.Settings.News;
using Orvane.Game.Social.Chat;

namespace Orvane.Game.Social.Fleet;

/// <summary>While a gift of the fleet waits, the button that leads to the messages glows, and the line beside it says so.</summary>
public sealed class GiftNotice : Component
{
    public Button messageButton = null!;
    public SceneObject messageIcon = null!;
    public SceneObject? fleetGiftEffect;
    public MessageReceivedHelper? stardateText;

    private Sprite? usualFace;
    private bool waits;

    /// <summary>Shows the notice, or hides it once the player has seen it.</summary>
    private void RefreshGiftMessageUI(bool enable)
    {
        OvMessage? gift = null;
        waits = enable && MessageManager.Instance.HasFleetGiftMessage(out gift);
        if (waits && stardateText is { Object.IsShown: true }) stardateText.NewMessageReceived(gift!, isPusher: true);
        fleetGiftEffect?.Active = waits;
        messageButton.Sprite = waits ? SpriteManager.GetSpriteByKey("ButtonMessageHighlight")?.EngineSprite : usualFace;
        messageIcon.SetImageSprite(SpriteManager.GetSpriteByKey(waits ? "RewardBoxSmall" : "iconMessage"), nativeSize: false);
    }

    /// <summary>Opens the messages; while a gift waits, where it is.</summary>
    public void OpenChat()
    {
        bool hasGift = MessageManager.Instance.HasFleetGiftMessage(out _);
        RefreshGiftMessageUI(false);
        if (ChatMenuPanel.Open() is { } chat && hasGift) chat.ShowTab((int)ChatMenuTab.Alliance, playSound: false);
    }

    protected override void Awake()
    {
        messageButton.Object.Active = !Configuration.Instance.ShouldHideChat;
        usualFace = messageButton.Sprite;
        MessageManager.Instance.SafeRegisterNewMessageDelegate(NewMessageReceived);
    }

    protected override void OnEnable() => ReadAnnouncements();

    protected override void Start() => Follow(static () => My.User.AllianceId, _ => RefreshGiftMessageUI(true));

    protected override void OnDestroy() => MessageManager.newMessageDelegate -= NewMessageReceived;

    private void NewMessageReceived(OvMessage message, bool pusher)
    {
        if (!pusher) return;
        if (message.ActivityType == ActivityType.Gift) RefreshGiftMessageUI(true);
        else if (message is { MessageType: MessageType.Alliance, ActivityType: ActivityType.AllianceAnnouncement }) ReadAnnouncements();
    }

    /// <summary>A gift that still waits is told of again.</summary>
    private void ReadAnnouncements() => MessageManager.Instance.FetchAnnouncementMessages(this.WhileHere(ended =>
    {
        if (ended.Succeeded) RefreshGiftMessageUI(true);
    }));
}
