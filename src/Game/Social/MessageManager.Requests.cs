using Orvane.Game.Net.Transport.Requests;

namespace Orvane.Game.Social;

/// <summary>What is fetched, and what is told to others.</summary>
public sealed partial class MessageManager
{
    /// <summary>These three report success at once when the badge has something to show; otherwise they fetch first.</summary>
    public void FetchInboxMessages(SceneObject? target, OvsDownloadCompletionHandler? del) => Pending.Fail(del);

    public void FetchPrivateMessages(SceneObject? target, OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void FetchAnnouncementMessages(SceneObject? target, OvsDownloadCompletionHandler? del) => Pending.Fail(del);

    public void ListImportantMessagesFromServer(OvsDownloadCompletionHandler? del) =>
        Send(Request.Get("/MessageService/ListImportantMessagesForUser").Timed().Authorised(), del,
            reply => reply.Each("Messages", messages => ParseXMLMessages(messages)));

    /// <summary>
    /// Asks for offers of the market, which the end action gets as they came. A newer query takes the place of an older
    /// one. A rarity of -1 and zeros ask for all.
    /// </summary>
    public void ListActiveMarketplaceMessagesFromServerByCategory(int category, int type, int rarity, int currencyType, int itemDesignId,
        bool myListingSearch, OvsDownloadCompletionHandler? del, Action<List<OvMessage>>? endAction) => Pending.Fail(del);

    /// <summary>The same by the item's sub type. A query for all keeps the offers in the market's messages instead.</summary>
    public void ListActiveMarketplaceMessagesFromServerBySubType(int type, int rarity, int currencyType, int itemDesignId,
        bool myListingSearch, OvsDownloadCompletionHandler? del, Action<List<OvMessage>>? endAction) => Pending.Fail(del);

    /// <summary>Marks a message as dealt with.</summary>
    public void ActionMessage(int messageId, Action<Outcome>? endAction) => Pending.Fail(endAction);

    public void ShareAllianceReplay(int allianceId, string message, int battleId, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void ShareFriendReplay(int toUserId, string message, int battleId, Action<Outcome>? endAction) => Pending.Fail(endAction);
}
