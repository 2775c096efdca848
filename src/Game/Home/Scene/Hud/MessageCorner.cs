using Orvane.Game.Battle.Service;
using Orvane.Game.Net.Account;
using Orvane.Game.Settings.News;
using Orvane.Game.Social;
using Orvane.Game.Store.Tasks;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The corner with what waits for the player: messages, gifts and rewards.</summary>
public sealed class MessageCorner : HomePart<MessageCorner>
{
    private const float CountInterval = 0.5f;

    private const int MostInboxMessages = 25;

    public Button messageButton = null!;
    public SceneObject messageIcon = null!, newMessagesIcon = null!;
    public Text newMessagesText = null!;

    /// <summary>A gift of the fleet waits, and what its giver says.</summary>
    public SceneObject? fleetGiftEffect;

    public MessageReceivedHelper? stardateText;

    public SceneObject trophyIcon = null!, availableAchievementsIcon = null!;
    public Text availableAchievementsText = null!;

    private Sprite? usualFace;

    public SceneObject MessageIcon => messageIcon;

    /// <summary>Marks the messages while a gift of the fleet waits there, or no longer.</summary>
    public void RefreshGiftMessageUI(bool enable)
    {
        OvMessage? gift = null;
        bool waits = enable && MessageManager.Instance.HasFleetGiftMessage(out gift);
        if (waits && stardateText is { Object.IsShown: true }) stardateText.NewMessageReceived(gift!, true);
        Show(fleetGiftEffect, waits);
        messageButton.Sprite = waits ? SpriteManager.GetSpriteByKey("ButtonMessageHighlight")?.EngineSprite : usualFace;
        messageIcon.SetImageSprite(SpriteManager.GetSpriteByKey(waits ? "RewardBoxSmall" : "iconMessage"));
    }

    private void NewMessageReceived(OvMessage message, bool pusher)
    {
        if (pusher && message.ActivityType == ActivityType.Gift) RefreshGiftMessageUI(true);
    }

    public void CheckAchievementRewardsNotification()
    {
        if (AchievementManager.Instance.GetNumberOfCollectableAchievements() > 0) Punch(trophyIcon);
    }

    protected override void Awake()
    {
        usualFace = messageButton.Sprite;
        MessageManager.Instance.SafeRegisterNewMessageDelegate(NewMessageReceived);
    }

    protected override void Start()
    {
        if (!UserManager.stationLogin) Follow(static () => AchievementManager.Instance.GetNumberOfCollectableAchievements() + BattleManager.Instance.GetUnseenStarlogBattles().Count
            + TaskManager.Instance.GetAllObjectiveTasks().Count, waiting => availableAchievementsIcon.ShowCount(availableAchievementsText, waiting), CountInterval);
        MessageManager messages = MessageManager.Instance;
        messages.FetchInboxMessages(null);
        messages.FetchPrivateMessages(null);
        messages.FetchAnnouncementMessages(new(Object, (_, success, _, _) =>
        {
            if (success) RefreshGiftMessageUI(true);
        }));
        Follow(() => (Letters: messages.GetInboxMessages(), Others: messages.GetPrivateMessages() + messages.GetAnnouncementMessages()), count =>
        {
            newMessagesIcon.ShowCount(newMessagesText, count.Letters + count.Others);
            if (count.Letters > MostInboxMessages) newMessagesText.Value += "+";
        }, CountInterval);
    }

    protected override void OnDestroy() => MessageManager.newMessageDelegate -= NewMessageReceived;
}
