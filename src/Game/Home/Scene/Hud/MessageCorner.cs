using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Account;
using Orvane.Game.Settings.News;
using Orvane.Game.Social;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The corner with what waits for the player: messages, gifts and rewards.</summary>
public sealed class MessageCorner : HomePart<MessageCorner>
{
    private const float CountInterval = 0.5f;

    private const int MostInboxMessages = 25;

    public Button messageButton = null!;
    public SceneObject messageIcon = null!;

    /// <summary>A gift of the fleet waits, and what its giver says.</summary>
    public SceneObject? fleetGiftEffect;

    public MessageReceivedHelper? stardateText;

    /// <summary>The league has none of these.</summary>
    public SceneObject? newMessagesIcon, trophyIcon, availableAchievementsIcon;

    public Text? newMessagesText, availableAchievementsText;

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
        if (trophyIcon != null && AchievementManager.Instance.GetNumberOfCollectableAchievements() > 0) Punch(trophyIcon);
    }

    protected override void Awake()
    {
        usualFace = messageButton.Sprite;
        MessageManager.Instance.SafeRegisterNewMessageDelegate(NewMessageReceived);
    }

    protected override void Start()
    {
        MessageManager.Instance.FetchAnnouncementMessages(new(Object, (_, success, _, _) =>
        {
            if (success) RefreshGiftMessageUI(true);
        }));
        Follow(static () => UserManager.Instance.user.AllianceId, _ => RefreshGiftMessageUI(true));
        if (newMessagesIcon is { } letters) CountLetters(letters, newMessagesText!);
        if (availableAchievementsIcon is { } rewards && !UserManager.stationLogin) Follow(static () => AchievementManager.Instance.GetNumberOfCollectableAchievements()
            + BattleManager.Instance.GetUnseenStarlogBattles().Count + TaskManager.Instance.GetAllObjectiveTasks().Count, waiting => rewards.ShowCount(availableAchievementsText!, waiting), CountInterval);
    }

    private void CountLetters(SceneObject badge, Text text)
    {
        MessageManager messages = MessageManager.Instance;
        messages.FetchInboxMessages(null);
        messages.FetchPrivateMessages(null);
        Follow(() => (Letters: messages.GetInboxMessages(), Others: messages.GetPrivateMessages() + messages.GetAnnouncementMessages()), count =>
        {
            badge.ShowCount(text, count.Letters + count.Others);
            if (count.Letters > MostInboxMessages) text.Value += "+";
        }, CountInterval);
    }

    protected override void OnDestroy() => MessageManager.newMessageDelegate -= NewMessageReceived;
}
