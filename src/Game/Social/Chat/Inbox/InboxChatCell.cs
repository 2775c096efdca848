using Orvane.Game.Adventure.Story;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Social.Chat.Inbox;

/// <summary>A letter with what it brings, in the inbox or as a note at the top of the screen.</summary>
public sealed class InboxChatCell : ChatCell, NotificationInterface
{
    public SceneObject giftPanel = null!;
    public Template giftTemplate = null!;
    public Button inboxCollectButton = null!;
    public Text inboxCollectButtonText = null!;

    private Action<bool>? claimDelegate, dismissNowDelegate;
    private bool isLeaving;

    public bool IsDismissing => Messages.IsClaiming(Record);

    /// <summary>Letters are kept for months.</summary>
    protected override bool shouldCapTime => false;

    private static MessageManager Messages => MessageManager.Instance;

    /// <summary>In a battle nothing can come aboard: a note is only put aside, and its letter waits.</summary>
    private static bool IsFighting => GameController.CurrentScene == GameSceneName.BattleScene;

    /// <summary>The button: takes the gift, opens the door, or puts the letter away.</summary>
    public void ClaimButtonPressed()
    {
        if (ToldMission.Of(Record) is { } visit)
        {
            this.Fetch(AssetDownloadHelper.FilesOf(visit.Design), () => StorySceneController.Enter(visit));
            return;
        }
        if (!Record.IsNews && !IsFighting)
        {
            Messages.BeginInboxClaim(Record, null);
            return;
        }
        if (!IsFighting) Messages.Dismiss(Record);
        SendAway(ref dismissNowDelegate);
    }

    public void ClearModelReference() => isLeaving = true;
    public void SetButtonState(bool state) => inboxCollectButton.Interactable = state;
    public void AnimateUI() { }
    public void SetDismissAction(Action<bool> action) => claimDelegate = action;
    public void SetDismissNowAction(Action<bool> action) => dismissNowDelegate = action;

    protected override void Start()
    {
        base.Start();
        Follow(() => (Record, Record.ActivityType, Record.ActivityArgument, IsDismissing), _ => Fill(Record));
        // The gift may also be taken in the inbox while its note is here.
        Follow(() => IsDismissing, isClaiming =>
        {
            if (!isClaiming) SendAway(ref claimDelegate);
        });
        // A note goes with its letter.
        Follow(() => dismissNowDelegate != null && Messages.IsGone(Record), isGone =>
        {
            if (isGone) SendAway(ref dismissNowDelegate);
        });
    }

    protected override void Fill(OvMessage record)
    {
        base.Fill(record);
        OvResourceGroup[] open = record.ActivityArgumentResourceGroup;
        OvResourceGroup[] taken = record.MessageType == MessageType.System ? record.ArgumentResourceGroup : [];
        bool hasGifts = record.MessageType != MessageType.Mission && open.Length + taken.Length > 0;
        giftPanel.Active = hasGifts;
        if (hasGifts) giftTemplate.Fill(giftPanel, open.Concat(taken).Index(), (InboxGift cell, (int Place, OvResourceGroup Gift) entry) =>
        {
            // What news tell of was never there to be taken.
            bool isTaken = record.ActivityType == ActivityType.RewardCollected || entry.Place >= open.Length && !record.IsNews;
            cell.Show(entry.Gift, isTaken, isAlone: open.Length + taken.Length == 1);
        });
        ShowButton(record, open.Length > 0);
    }

    private void ShowButton(OvMessage letter, bool hasGift)
    {
        if (letter.MessageType == MessageType.Mission)
        {
            inboxCollectButton.Interactable = !IsFighting && My.Place.TakesDeliveries;
            inboxCollectButtonText.Value = "Let them in".Translate();
            return;
        }
        bool isNews = letter.IsNews || IsFighting;
        bool isTaken = letter.ActivityType == ActivityType.RewardCollected;
        inboxCollectButton.Interactable = !isLeaving && !isTaken && !IsDismissing && (isNews || hasGift);
        inboxCollectButtonText.Value = (IsDismissing ? "Collecting..." : isTaken ? "Collected!" : isNews ? "Dismiss"
            : hasGift ? "Collect" : "Unavailable").Translate();
    }

    /// <summary>Sends the note away, once; from then on it goes by itself.</summary>
    private static void SendAway(ref Action<bool>? way)
    {
        Action<bool>? told = way;
        way = null;
        told?.Invoke(true);
    }
}
