using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Net.Account;
using Orvane.Game.Settings.News;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;
using Orvane.Game.Store.Tasks;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The corner with what waits for the player: messages, gifts and rewards.</summary>
public sealed class MessageCorner : HomePart<MessageCorner>
{
    private const float CountInterval = 0.5f;

    private const int MostInboxMessages = 25;

    public SceneObject messageButton = null!, messageIcon = null!;
    public SceneObject newMessagesIcon = null!;
    public Text newMessagesText = null!;

    /// <summary>A gift of the fleet waits, and what its giver says.</summary>
    public SceneObject? fleetGiftEffect;

    public MessageReceivedHelper? stardateText;

    public SceneObject trophyIcon = null!, availableAchievementsIcon = null!;
    public Text availableAchievementsText = null!;

    private int availableInboxMessageCount, availablePrivateMessageCount, availableAnnouncementMessagesCount;

    public SceneObject MessageIcon => messageIcon;

    public void UpdateInboxMessageAvailable() => MessageManager.Instance.FetchInboxMessages(null,
        WhenFetched(() => availableInboxMessageCount = MessageManager.Instance.GetInboxMessages()));

    public void UpdatePrivateMessageAvailable() => MessageManager.Instance.FetchPrivateMessages(null,
        WhenFetched(() => availablePrivateMessageCount = MessageManager.Instance.GetPrivateMessages()));

    public void UpdateAnnouncementMessageAvailable() => MessageManager.Instance.FetchAnnouncementMessages(null, WhenFetched(() =>
    {
        availableAnnouncementMessagesCount = MessageManager.Instance.GetAnnouncementMessages();
        RefreshGiftMessageUI(true);
    }));

    public void RefreshNewAvailableMessageUI()
    {
        int total = availableInboxMessageCount + availablePrivateMessageCount + availableAnnouncementMessagesCount;
        newMessagesIcon.ShowCount(newMessagesText, total);
        if (availableInboxMessageCount > MostInboxMessages) newMessagesText.Value += "+";
    }

    /// <summary>Marks the messages while a gift of the fleet waits there, or no longer.</summary>
    public void RefreshGiftMessageUI(bool enable)
    {
        OvMessage? gift = null;
        bool waits = enable && MessageManager.Instance.HasFleetGiftMessage(out gift);
        if (waits && stardateText is { Object.IsShown: true }) stardateText.NewMessageReceived(gift!, true);
        Show(fleetGiftEffect, waits);
        messageIcon.SetImageSprite(SpriteManager.GetSpriteByKey(waits ? "RewardBoxSmall" : "iconMessage"));
    }

    private void NewMessageReceived(OvMessage message, bool pusher)
    {
        if (!pusher) return;
        if (message.ActivityType == ActivityType.Gift) RefreshGiftMessageUI(true);
        if (message.ActivityType == ActivityType.Reward) UpdateInboxMessageAvailable();
        else if (message is { MessageType: MessageType.Alliance, ActivityType: ActivityType.AllianceAnnouncement }) UpdateAnnouncementMessageAvailable();
        else if (message.MessageType == MessageType.Private) UpdatePrivateMessageAvailable();
    }

    public void CheckAchievementRewardsNotification()
    {
        if (AchievementManager.Instance.GetNumberOfCollectableAchievements() > 0) Punch(trophyIcon);
    }

    protected override void Awake()
    {
        MessageManager.Instance.SafeRegisterNewMessageDelegate(NewMessageReceived);
        FriendsChatTab.friendChatTabUpdate += UpdatePrivateMessageAvailable;
    }

    protected override void Start()
    {
        if (!UserManager.stationLogin) Follow(static () => AchievementManager.Instance.GetNumberOfCollectableAchievements() + BattleManager.Instance.GetUnseenStarlogBattles().Count
            + TaskManager.Instance.GetAllObjectiveTasks().Count, waiting => availableAchievementsIcon.ShowCount(availableAchievementsText, waiting), CountInterval);
        UpdateInboxMessageAvailable();
        UpdatePrivateMessageAvailable();
        UpdateAnnouncementMessageAvailable();
    }

    protected override void OnDestroy()
    {
        MessageManager.newMessageDelegate -= NewMessageReceived;
        FriendsChatTab.friendChatTabUpdate -= UpdatePrivateMessageAvailable;
    }

    private OvsDownloadCompletionHandler WhenFetched(Action count) => new(Object, (message, success, _, _) =>
    {
        if (success)
        {
            count();
            RefreshNewAvailableMessageUI();
        }
        else OvsDebug.Log(message);
    });
}
