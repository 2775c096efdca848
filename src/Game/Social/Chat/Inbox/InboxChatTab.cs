namespace Orvane.Game.Social.Chat.Inbox;

/// <summary>The player's letters, the newest first. Older ones come when the player asks for them.</summary>
public sealed class InboxChatTab : Component
{
    public const int INBOX_EXPIRY_MONTHS = OvMessage.MonthsKept, MESSAGE_TAKE = 25;

    public ScrollList inboxListContainer = null!;
    public Text noticeMessageText = null!, loadMoreCellText = null!;
    public SceneObject noMessagePanel = null!;
    public Button dismissAllButton = null!, loadMoreButton = null!;
    public Template loadMoreLineTemplate = null!;

    /// <summary>A letter whose gift was taken stays until the player leaves, so that the list doesn't jump under their finger.</summary>
    private readonly HashSet<int> shown = [];

    /// <summary>The last letter before the player asked for more: a line stands below it.</summary>
    private int lastBefore;

    private bool isLoadingMoreMessages;

    protected override void Start()
    {
        noticeMessageText.Value = "NOTE: Messages older than {0} months will be deleted by the server.".Translate(INBOX_EXPIRY_MONTHS);
        Follow(() => lastBefore, _ => ShowLetters(Letters()));
        Follow(Letters, letters =>
        {
            if (letters.Length > 0 && !shown.Contains(letters[0].MessageId)) inboxListContainer.JumpTo(0);
            Keep(letters);
            noMessagePanel.Active = letters.Length == 0;
            loadMoreButton.Object.Active = letters.Length > 0;
            dismissAllButton.Object.Active = letters.Count(static letter => letter.IsNews) > 1;
            ShowLetters(letters);
        });
    }

    /// <summary>Gifts and visitors stay.</summary>
    public void DismissAll()
    {
        SoundManager.Click();
        MessageManager.Instance.DismissNews();
    }

    public void LoadMoreMessages()
    {
        int last = lastBefore = Letters()[^1].MessageId;
        int known = CountOlder();
        OfferMore("Loading...", false);
        isLoadingMoreMessages = true;
        MessageManager.Instance.ListSystemMessageFromServer(last, MESSAGE_TAKE, this.WhileHere(ended =>
        {
            AlertController.ShowFailure(ended);
            isLoadingMoreMessages &= ended.Succeeded;
            bool hasMore = !ended.Succeeded || CountOlder() >= known + MESSAGE_TAKE;
            OfferMore(hasMore ? "Load More..." : "No more messages.", hasMore);
        }));

        // Newer ones may be put away or come meanwhile.
        int CountOlder() => MessageManager.Instance.inboxMessageDict.Keys.Count(id => id < last);
    }

    protected override void OnEnable()
    {
        OfferMore("Load More...", true);
        Keep(Letters());
        inboxListContainer.JumpTo(0);
    }

    protected override void OnDisable()
    {
        shown.Clear();
        lastBefore = 0;
    }

    /// <summary>What has been loaded comes into view, below the letters that were there.</summary>
    private void ShowLetters(OvMessage[] letters)
    {
        RecordRows<OvMessage> rows = new(null);
        int old = letters.Count(letter => letter.MessageId >= lastBefore);
        for (int i = 0; i < letters.Length; i++)
        {
            if (i == old) rows.AddLine(loadMoreLineTemplate, static _ => { });
            rows.Add(letters[i]);
        }
        inboxListContainer.Show(rows);
        if (!isLoadingMoreMessages || old == letters.Length) return;
        isLoadingMoreMessages = false;
        inboxListContainer.JumpTo(Math.Max(0, old - 1));
    }

    private void Keep(OvMessage[] letters) => shown.UnionWith(letters.Select(static letter => letter.MessageId));

    private void OfferMore(string words, bool hasMore)
    {
        loadMoreCellText.Value = words.Translate();
        loadMoreButton.Interactable = hasMore;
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
