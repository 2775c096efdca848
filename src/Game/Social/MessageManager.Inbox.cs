using Orvane.Game.Social.Friends;
using Orvane.Game.Startup.Files;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Social;

/// <summary>
/// The player's letters. Gifts are taken out of them one after the
/// other, so that each finds the ship as the last one has left it.
/// </summary>
public sealed partial class MessageManager
{
    private const int WholeInbox = 10_000;

    /// <summary>The first one is under way.</summary>
    private readonly List<Claim> inboxClaimQueue = [];

    private bool hasWholeInbox;

    /// <summary>The page before a letter; from 0 on the newest.</summary>
    public void ListSystemMessageFromServer(int fromMessageId, int take, Action<Outcome>? del) =>
        Fetch(Request.Get("/MessageService/ListSystemMessagesForUser3").With("fromMessageId", fromMessageId)
            .With("take", take).Authorized(), del);

    /// <summary>Reports success at once when all letters are here: single ones come by themselves, too.</summary>
    public void FetchInboxMessages(Action<Outcome>? del)
    {
        if (hasWholeInbox) del?.Invoke(default);
        else ListSystemMessageFromServer(0, WholeInbox, ended =>
        {
            hasWholeInbox = ended.Succeeded;
            del?.Invoke(ended);
        });
    }

    public void FetchPrivateMessages(Action<Outcome>? del)
    {
        if (FriendManager.Instance.userFriends.Count > 0) del?.Invoke(default);
        else FriendManager.Instance.GetFriends(del);
    }

    /// <summary>It was put away, or another letter has taken its place. A mere note was never kept.</summary>
    public bool IsGone(OvMessage letter) =>
        letter is { MessageType: MessageType.System, MessageId: > 0 } && !inboxMessageDict.ContainsKey(letter.MessageId);

    /// <summary>The gift is on its way aboard.</summary>
    public bool IsClaiming(OvMessage letter) => inboxClaimQueue.Exists(claim => claim.Letter == letter);

    /// <summary>Takes what a letter brings. Of what goes wrong the player hears here.</summary>
    public void BeginInboxClaim(OvMessage letter, Action<Outcome>? endAction)
    {
        if (IsClaiming(letter)) return;
        OvResourceGroup[] gifts = letter.ActivityArgumentResourceGroup;
        if (gifts.Length == 0)
        {
            endAction?.Invoke(new OvServerMessage("Unavailable".Translate()));
            return;
        }
        if (RewardHelper.Refuses(gifts, out _, out HashSet<int> files))
        {
            endAction?.Invoke(new OvServerMessage("Storage Full".Translate()));
            return;
        }
        Claim claim = new(letter, endAction);
        inboxClaimQueue.Add(claim);
        AlertController.StartAssetDownload(files, endAction: _ =>
        {
            claim.IsReady = true;
            SendNextClaim();
        }, showBlackOverlay: true);
    }

    /// <summary>Puts away news that the player has read.</summary>
    public void Dismiss(OvMessage letter)
    {
        // A mere note was never kept.
        if (letter.MessageId < 1) return;
        inboxMessageDict.Remove(letter.MessageId);
        ActionMessage(letter.MessageId, null);
    }

    public void DismissNews()
    {
        foreach (OvMessage letter in inboxMessageDict.Values.Where(static letter => letter.IsNews).ToArray()) Dismiss(letter);
    }

    /// <summary>Forgets the gifts that wait to be taken. An answer that still comes changes nothing.</summary>
    public void ResetInboxClaimQueue() => inboxClaimQueue.Clear();

    private void SendNextClaim()
    {
        if (inboxClaimQueue is not [{ IsReady: true, IsSent: false } next, ..]) return;
        next.IsSent = true;
        Send(Request.Post("/MessageService/CollectReward2").With("messageId", next.Letter.MessageId).Signed(knowsNewScheme: true),
            ended => EndClaim(next, ended), reply =>
            {
                // During a story or a fight no records are taken over. The letter is open here all the same.
                if (inboxClaimQueue.Contains(next) && reply.Find<OvMessage>() is { } now) next.Letter.CopyFrom(now);
            });
    }

    private void EndClaim(Claim claim, Outcome ended)
    {
        if (!inboxClaimQueue.Remove(claim)) return;
        if (ended.Succeeded) SoundManager.Instance.PlaySound("ridudiv.ogg");
        else AlertController.ShowError(ended.Message);
        claim.Ended?.Invoke(ended);
        SendNextClaim();
    }

    private sealed record Claim(OvMessage Letter, Action<Outcome>? Ended)
    {
        /// <summary>The pictures of the gift are here.</summary>
        public bool IsReady { get; set; }

        public bool IsSent { get; set; }
    }
}
