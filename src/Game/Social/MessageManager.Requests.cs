using Orvane.Game.Home.Items;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Requests;
using Orvane.Game.Store.Payments;
using Orvane.Model.Shared.Apis.Messages;

namespace Orvane.Game.Social;

/// <summary>What is fetched, and what is told to others.</summary>
public sealed partial class MessageManager
{
    /// <summary>Who waits for the last query for offers.</summary>
    private Action<List<OvMessage>>? marketQuery;

    public void FetchAnnouncementMessages(OvsDownloadCompletionHandler? del) => Pending.Fail(del);

    public void ListImportantMessagesFromServer(OvsDownloadCompletionHandler? del) =>
        Send(Request.Get("/MessageService/ListImportantMessagesForUser").Timed().Authorised(), del,
            reply => reply.Each("Messages", messages => ParseXMLMessages(messages)));

    /// <summary>
    /// Asks for offers of the market, which the end action gets as they came. A newer query takes the place of an older
    /// one. A rarity of -1 and zeros ask for all.
    /// </summary>
    public void ListActiveMarketplaceMessagesFromServerByCategory(int category, int type, int rarity, int currencyType, int itemDesignId,
        bool myListingSearch, OvsDownloadCompletionHandler? del, Action<List<OvMessage>>? endAction) =>
        ListOffers(Request.Get("/MessageService/ListActiveMarketplaceMessages6").With("category", category).With("type", type), rarity, currencyType, itemDesignId, myListingSearch, del, endAction);

    /// <summary>The same by the item's sub type. A query for all keeps the offers in the market's messages instead.</summary>
    public void ListActiveMarketplaceMessagesFromServerBySubType(int type, int rarity, int currencyType, int itemDesignId,
        bool myListingSearch, OvsDownloadCompletionHandler? del, Action<List<OvMessage>>? endAction)
    {
        Request request = Request.Get("/MessageService/ListActiveMarketplaceMessages5").With("itemSubType", ItemManager.Instance.SubTypeEnumString((ItemSubType)type, false));
        if (type == 0 && rarity == -1 && currencyType == 0 && itemDesignId == 0 && !myListingSearch)
            Send(request.Authorised(), del, reply => reply.Each("Messages", messages => ParseXMLMessages(messages)), "DownloadMessages");
        else ListOffers(request, rarity, currencyType, itemDesignId, myListingSearch, del, endAction);
    }

    /// <summary>Marks a message as dealt with. That of a tournament brings its prizes then.</summary>
    public void ActionMessage(int messageId, Action<Outcome>? endAction) =>
        Send(Request.Get("/MessageService/ActionMessage").With("messageId", messageId).Authorised(), endAction, static reply =>
        {
            reply.Each<OvUser>(UserManager.Instance.user.MapAllDataFromUser);
            RewardHelper.TakeFrom(reply);
        });

    /// <summary>What the player says comes back like everybody's.</summary>
    public void sendMessageToChannel(string channelKey, string message) =>
        Send(Request.Post("/MessageService/SendMessage3").Authorised().With(new SendMessageRequestApi { ChannelKey = channelKey, Message = message }), static ended =>
        {
            if (!ended.Succeeded) AlertController.ShowAlert("Oops".Translate(), ended.Message, true);
        }, reply => reply.Each("Message", text => ParseXMLMessage(text)));

    public void ShareAllianceReplay(int allianceId, string message, int battleId, Action<Outcome>? endAction) => Send(Request.Post("/MessageService/SendAllianceReplay")
        .With("allianceId", allianceId).With("message", message).With("battleId", battleId).Authorised().TellingStatus(), endAction);

    public void ShareFriendReplay(int toUserId, string message, int battleId, Action<Outcome>? endAction) => Send(Request.Post("/MessageService/ShareReplayFriend")
        .With("toUserId", toUserId).With("message", message).With("battleId", battleId).Authorised().TellingStatus(), endAction);

    private void ListOffers(Request request, int rarity, int currencyType, int itemDesignId, bool isOwn, OvsDownloadCompletionHandler? del, Action<List<OvMessage>>? endAction)
    {
        marketQuery = endAction;
        Send(request.With("rarity", ItemManager.Instance.RarityEnumString((Rarity)rarity, false)).With("userId", isOwn ? UserManager.Instance.user.Id : 0)
            .With("currencyType", (CurrencyType)currencyType).With("itemDesignId", itemDesignId).Authorised(), del, reply =>
        {
            if (marketQuery == endAction) reply.Each("Messages", messages => endAction?.Invoke(MessageContainer.LoadFromText(messages).messages));
        }, "DownloadQueryMessages");
    }
}
