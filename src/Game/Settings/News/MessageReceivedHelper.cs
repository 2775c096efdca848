using Orvane.Game.Social;
using Orvane.Game.Social.Friends;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Settings.News;

/// <summary>One line on the main screens: the date of the stars until somebody says something, then what was said last.</summary>
public sealed class MessageReceivedHelper : Component
{
    private const int LetterSize = 8;

    /// <summary>The distance from the right end of the line to the near side of the arrow under the trophy.</summary>
    private const float ArrowRoom = 48;

    private bool tellsOfGift;

    private Text starDateText => Object.Get<Text>()!;
    private static int StarDate => (int)(My.Now - Configuration.Instance.OriginDate).TotalDays;

    /// <summary>Shows the message, unless its chat is muted.</summary>
    public void NewMessageReceived(OvMessage? message, bool isPusher)
    {
        if (message == null || !isPusher || !IsHeard(message) || My.User.UserHasStatus(UserStatus.MutePublicChat)
            || Configuration.Instance.ShouldHideChat || FriendManager.Instance.IsUserBlocked(message.UserId)) return;
        bool isGift = message.ActivityType == ActivityType.Gift;
        // Some messages only tell the game something.
        if (!isGift && (message.UserName.Length == 0 || string.IsNullOrWhiteSpace(message.MessageString))) return;
        // A click on it then leads to the gift. All else that it says lies over the ship, and is only to be read.
        starDateText.BlocksPointer = tellsOfGift = isGift;
        starDateText.Value = isGift
            ? $"{"New fleet gifts available!".Translate()} ({message.GetCurrentFleetGiftQuantity()}/{message.GetMaxFleetGiftQuantity()})"
            : $"{message.UserName.WithoutMarks()}: {message.MessageString.WithColors()}";
        starDateText.Color = isGift ? Rarity.Legendary.RarityColor() : Color.White;
        starDateText.Font = LetterSize;
    }

    protected override void Awake() => MessageManager.Instance.SafeRegisterNewMessageDelegate(NewMessageReceived);

    protected override void Start()
    {
        // With the fleet its gifts are gone, and whoever is blocked or muted falls silent.
        Follow(static () => (My.User.AllianceId, StarDate, FriendManager.Instance.BlockedCount,
            My.User.UserHasStatus(UserStatus.MutePublicChat), My.User.UserHasStatus(UserStatus.MuteDonation)), _ => ShowLatest());
        Follow(static () => MessageManager.Instance.HasFleetGiftMessage(out _), waits =>
        {
            if (!waits && tellsOfGift) ShowLatest();
        }, interval: 1);
        Vector2 place = Object.Box.Offset;
        Follow(static () => GuideController.Instance.IsPointingAt(GuideEvent.LadderButtonClicked),
            isPointing => Object.Box.Offset = isPointing ? place - new Vector2(ArrowRoom, 0) : place);
    }

    protected override void OnEnable() => ShowLatest();

    private void ShowLatest()
    {
        starDateText.BlocksPointer = tellsOfGift = false;
        starDateText.Value = $"{"Stardate".Translate()} #{StarDate}";
        starDateText.Color = Color.White;
        NewMessageReceived(MessageManager.Instance.GetLatestMessageOfTypes(MessageType.Public, ActivityType.None), isPusher: true);
        if (MessageManager.Instance.HasFleetGiftMessage(out OvMessage? gift)) NewMessageReceived(gift, isPusher: true);
    }

    protected override void OnDestroy() => MessageManager.newMessageDelegate -= NewMessageReceived;

    private static bool IsHeard(OvMessage message) => message.MessageType switch
    {
        MessageType.Private => true,
        MessageType.Public => !Configuration.Instance.LastPublicChatChannel,
        MessageType.Global => Configuration.Instance.LastPublicChatChannel,
        // Each share that somebody takes of it is told, too.
        MessageType.Alliance when message.ActivityType == ActivityType.Gift => MessageManager.IsGiftForPlayer(message),
        MessageType.Alliance => !(My.User.UserHasStatus(UserStatus.MuteDonation) && message.ActivityType == ActivityType.Donated),
        _ => false,
    };
}
