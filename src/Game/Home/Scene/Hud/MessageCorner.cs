using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Social;
using Orvane.Game.Social.Chat;
using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The corner with what waits for the player: messages, gifts and rewards.</summary>
public sealed class MessageCorner : HomePart<MessageCorner>
{
    private const float CountInterval = 0.5f;

    /// <summary>Signs of messages, trophies and achievements; null in the league, which has none of these.</summary>
    public SceneObject? newMessagesIcon, trophyIcon, availableAchievementsIcon;

    public Text? newMessagesText, availableAchievementsText;

    /// <summary>Tells of gifts at the button that leads to the messages.</summary>
    public GiftNotice Gifts => Object.Get<GiftNotice>()!;

    public void CheckAchievementRewardsNotification()
    {
        if (trophyIcon != null && AchievementManager.Instance.GetNumberOfCollectableAchievements() > 0) Punch(trophyIcon);
    }

    protected override void Start()
    {
        if (newMessagesIcon is { } letters) CountLetters(letters, newMessagesText!);
        if (availableAchievementsIcon is { } rewards && My.Place.Standing.HasCareer)
            Follow(static () => LadderMenuPanel.Waiting, waiting => rewards.ShowCount(availableAchievementsText!, waiting), CountInterval);
    }

    private void CountLetters(SceneObject badge, Text text)
    {
        MessageManager messages = MessageManager.Instance;
        messages.FetchInboxMessages(null);
        messages.FetchPrivateMessages(null);
        Follow(static () => ChatMenuPanel.Waiting, count =>
        {
            badge.Active = count.Length > 0;
            text.Value = count;
        }, CountInterval);
    }
}
