namespace Orvane.Game.Social.Chat.Inbox;

/// <summary>The player's letters, the newest first. Older ones come when the end of the list does.</summary>
public sealed class InboxChatTab : Component
{
    public const int INBOX_EXPIRY_MONTHS = OvMessage.MonthsKept, MESSAGE_TAKE = 25;

    public ScrollList inboxListContainer = null!;
    public Text noticeMessageText = null!;
    public SceneObject noMessagePanel = null!;
    public Button dismissAllButton = null!;

    /// <summary>A letter whose gift was taken stays until the player leaves, so that the list doesn't jump under their finger.</summary>
    private readonly HashSet<int> shown = [];

    private int oldestAsked;

    protected override void Start()
    {
        noticeMessageText.Value = "NOTE: Messages older than {0} months will be deleted by the server.".Translate(INBOX_EXPIRY_MONTHS);
        inboxListContainer.EndReached = LoadMoreMessages;
        Follow(Letters, letters =>
        {
            shown.UnionWith(letters.Select(static letter => letter.MessageId));
            noMessagePanel.Active = letters.Length == 0;
            dismissAllButton.Object.Active = letters.Count(static letter => letter.IsNews) > 1;
            inboxListContainer.Show(letters);
        });
    }

    /// <summary>Gifts and visitors stay.</summary>
    public void DismissAll()
    {
        SoundManager.Click();
        MessageManager.Instance.DismissNews();
    }

    protected override void OnDisable() => shown.Clear();

    /// <summary>Asks once for each end that the list has had.</summary>
    private void LoadMoreMessages()
    {
        int oldest = shown.Count > 0 ? shown.Min() : 0;
        if (oldest == oldestAsked) return;
        oldestAsked = oldest;
        MessageManager.Instance.ListSystemMessageFromServer(oldest, MESSAGE_TAKE, null);
    }

    private OvMessage[] Letters() =>
        [.. MessageManager.Instance.inboxMessageDict.Values.Where(IsListed).OrderByDescending(static letter => letter.MessageId)];

    private bool IsListed(OvMessage letter) => letter.ActivityType switch
    {
        ActivityType.AllianceQualified or ActivityType.Actioned => false,
        ActivityType.RewardCollected => shown.Contains(letter.MessageId),
        _ => true,
    };
}
