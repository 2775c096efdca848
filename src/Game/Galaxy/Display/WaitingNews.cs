/*
 * Shows how many messages and collectable achievements wait, and opens chat, ladder and options
 * from its buttons. OnEnable asks for fresh messages with each visit, and the watchers in Start
 * pick up the counts from the managers, so the two are not linked directly.
 */
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Settings.Options;
using Orvane.Game.Social;
using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Galaxy.Display;

/// <summary>How many letters and rewards wait for the player, and the ways there.</summary>
public sealed class WaitingNews : MapPart
{
    private const float CountInterval = 0.5f;

    public SceneObject newMessagesIcon = null!, availableAchievementsIcon = null!;
    public Text newMessagesText = null!, availableAchievementsText = null!;

    private static MessageManager Messages => MessageManager.Instance;

    protected override void OnEnable()
    {
        // No callback is needed here, as the watcher in Start looks at the counts every half
        // second and sees the new messages by itself.
        Messages.FetchInboxMessages(null);
        Messages.FetchPrivateMessages(null);
    }

    protected override void Start()
    {
        // Announcements are no letters.
        Follow(static () => Messages.GetInboxMessages() + Messages.GetPrivateMessages(),
            count => newMessagesIcon.ShowCount(newMessagesText, count), CountInterval);
        Follow(static () => AchievementManager.Instance.GetNumberOfCollectableAchievements(),
            count => availableAchievementsIcon.ShowCount(availableAchievementsText, count), CountInterval);
    }

    /// <summary>
    /// Needs a GiftNotice on an object above this one; without it the click fails on null.
    /// </summary>
    private void ChatButtonClicked() => Object.GetAbove<GiftNotice>()!.OpenChat();

    private void TrophyButtonClicked() => LadderMenuPanel.Open();
    private void TasksButtonClicked() => LadderMenuPanel.Open();
    private void ShowOptionsMenu() => OptionsMenuPanel.Open();
}
