using Orvane.Game.Home.Items;
using Orvane.Game.Social.Friends;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Apis.Messages;

namespace Orvane.Game.Social;

/// <summary>What is fetched, and what is told to others.</summary>
public sealed partial class MessageManager
{
    /// <summary>Gets the answer to the last query for offers; answers to older ones are out of date.</summary>
    private Action<List<OvMessage>>? currentMarketQueryAction;

    /// <summary>The latest of a public chat.</summary>
    public void ListMessagesInChannelFromServer(string channelKey, Action<Outcome>? del) =>
        Fetch(Request.Get("/MessageService/ListMessagesForChannelKey").With("channelKey", channelKey).Authorized(), del);

    public void ListAllianceMessagesFromServer(Action<Outcome>? del) =>
        ListMessagesInChannelFromServer(ChannelNames.OfFleet(My.User.AllianceId), del);

    public void ListPrivateMessagesFromServer() => Fetch(Request.Get("/MessageService/ListPrivateMessages").Authorized(), null);

    /// <summary>Reports success at once when there is something to count. Players without a fleet have nothing to fetch.</summary>
    public void FetchAnnouncementMessages(Action<Outcome>? del)
    {
        if (GetAnnouncementMessages() > 0 || My.User.AllianceId == 0) del?.Invoke(default);
        else ListAllianceMessagesFromServer(del);
    }

    /// <summary>
    /// What is said in public or in a fleet is told only to those who listen at that moment. The game listens from now on, so it fetches
    /// what was said before, unless that is yet to be looked at.
    /// </summary>
    public void CatchUp(string channel)
    {
        ChatChannel? place = ChannelNames.FleetIn(channel) != null ? ChatChannel.Alliance
            : channel.StartsWith(ChannelNames.Public, StringComparison.Ordinal) ? ChatChannel.Public : null;
        if (place is { } known && loadedChannels.Contains(known)) ListMessagesInChannelFromServer(channel, null);
    }

    public void ListImportantMessagesFromServer(Action<Outcome>? del) =>
        Fetch(Request.Get("/MessageService/ListImportantMessagesForUser").Timed().Authorized(), del);

    /// <summary>
    /// Asks for offers of the market, which the end action gets as they came. A newer query takes the place of an older
    /// one. Without an end action they are kept with the market's messages. A rarity of -1 and zeros ask for all.
    /// </summary>
    public void ListActiveMarketplaceMessagesFromServerByCategory(int category, int type, int rarity, int currencyType, int itemDesignId,
        bool myListingSearch, Action<Outcome>? del, Action<List<OvMessage>>? endAction) =>
        ListOffers(Request.Get("/MessageService/ListActiveMarketplaceMessages6").With("category", category).With("type", type), rarity,
            currencyType, itemDesignId, myListingSearch, del, endAction);

    /// <summary>All that the player offers on the market.</summary>
    public void ListOwnOffers(Action<List<OvMessage>> listed) =>
        ListActiveMarketplaceMessagesFromServerByCategory(0, 0, -1, 0, 0, myListingSearch: true, null, listed);

    /// <summary>What everybody offers there.</summary>
    public void ListAllOffers(Action<Outcome> ended)
    {
        if (FeatureManager.useAdvancedMarketFilters)
            ListActiveMarketplaceMessagesFromServerByCategory(0, 0, -1, 0, 0, myListingSearch: false, ended, null);
        else ListActiveMarketplaceMessagesFromServerBySubType(0, -1, 0, 0, myListingSearch: false, ended, null);
    }

    /// <summary>Lists offers by the item's sub type.</summary>
    public void ListActiveMarketplaceMessagesFromServerBySubType(int type, int rarity, int currencyType, int itemDesignId,
        bool myListingSearch, Action<Outcome>? del, Action<List<OvMessage>>? endAction) =>
        ListOffers(Request.Get("/MessageService/ListActiveMarketplaceMessages5")
            .With("itemSubType", ItemManager.Instance.SubTypeEnumString((ItemSubType)type, userReadable: false)), rarity, currencyType,
            itemDesignId, myListingSearch, del, endAction);

    /// <summary>The player has seen it, so that nobody has to tell it again.</summary>
    private void MarkAsRead(OvMessage letter)
    {
        letter.IsUnread = false;
        Send(Request.Post("/MessageService/MarkAsRead").With("messageId", letter.MessageId).Authorized());
    }

    /// <summary>Marks a message as dealt with. That of a tournament brings its prizes then.</summary>
    public void ActionMessage(int messageId, Action<Outcome>? endAction) =>
        Send(Request.Get("/MessageService/ActionMessage").With("messageId", messageId).Authorized(), endAction);

    /// <summary>
    /// The message comes back like everybody's. Why it could not be sent the player reads before the end action hears of it.
    /// </summary>
    public void sendMessageToChannel(string channelKey, string message, Action<Outcome>? endAction = null) =>
        SendText(Request.Post("/MessageService/SendMessage3").Authorized()
            .With(new SendMessageRequestApi { ChannelKey = channelKey, Message = message }), endAction);

    public void sendPrivateMessage(string message, int toUserId, Action<Outcome>? endAction = null) =>
        SendText(Request.Post("/MessageService/SendPrivateMessage3").Authorized()
            .With(new SendPrivateMessageRequestApi { ToUserId = toUserId, Message = message }), endAction);

    public void sendAllianceMessage(string message, int toAllianceId, Action<Outcome>? endAction = null) =>
        SendText(Request.Post("/MessageService/SendAllianceMessage2").Authorized()
            .With(new SendAllianceMessageRequestApi { AllianceId = toAllianceId, Message = message }), endAction);

    /// <summary>Takes the player's share of a gift to their fleet.</summary>
    public void CollectGiftRewardFromFleet(int messageId, Action<Outcome>? endAction) =>
        Send(Request.Post("/MessageService/CollectGiftReward").With("messageId", messageId).Signed(knowsNewScheme: true), endAction,
            static reply => reply.Keep());

    /// <summary>The player has read what a friend has written.</summary>
    public void CheckUnreadPrivateMessage(int friendId)
    {
        if (FriendManager.Instance.userFriends.Find(friend => friend.FriendUserId == friendId) is not { } friend) return;
        friend.UnreadMessages = 0;
        Send(Request.Post("/MessageService/UpdateUnreadMessages").With("toUserId", friendId).Authorized(), static ended =>
        {
            if (!ended.Succeeded) AlertController.ShowAlert("Error".Translate(), ended.Message, isError: true);
        }, name: "UpdateUnreadMessage");
    }

    public void ShareAllianceReplay(int allianceId, string message, int battleId, Action<Outcome>? endAction) =>
        Send(Request.Post("/MessageService/SendAllianceReplay")
            .With("allianceId", allianceId).With("message", message).With("battleId", battleId).Authorized(), endAction, TakeSent);

    public void ShareFriendReplay(int toUserId, string message, int battleId, Action<Outcome>? endAction) =>
        Send(Request.Post("/MessageService/ShareReplayFriend")
            .With("toUserId", toUserId).With("message", message).With("battleId", battleId).Authorized(), endAction, TakeSent);

    private void Fetch(Request request, Action<Outcome>? del) =>
        Send(request, del, static reply => reply.Keep(), "DownloadMessages");

    private void SendText(Request request, Action<Outcome>? endAction) =>
        Send(request, TellFailure + endAction, TakeSent, "SendMessage");

    /// <summary>The player reads whether the server has said no, or nothing has come through.</summary>
    private static void TellFailure(Outcome ended)
    {
        if (ended.Error is { } error)
            AlertController.ShowAlert((error.IsRefusal ? "Oops" : "Error").Translate(), error.Message, isError: true);
    }

    /// <summary>What the player has said themselves: the notice of it may get lost.</summary>
    private static void TakeSent(Reply reply) => reply.Keep();

    private void ListOffers(Request request, int rarity, int currencyType, int itemDesignId, bool isOwn, Action<Outcome>? del,
        Action<List<OvMessage>>? endAction)
    {
        request.With("rarity", ItemManager.Instance.RarityEnumString((Rarity)rarity, userReadable: false))
            .With("userId", isOwn ? My.User.Id : 0).With("currencyType", (CurrencyType)currencyType).With("itemDesignId", itemDesignId)
            .Authorized();
        if (endAction == null)
        {
            Fetch(request, del);
            return;
        }
        // One method of one panel is the same to each of its queries: each needs a receiver of its own to be told apart.
        Action<List<OvMessage>> receiver = found => endAction(found);
        currentMarketQueryAction = receiver;
        Send(request, del, reply =>
        {
            if (currentMarketQueryAction == receiver) receiver(reply.All<OvMessage>());
        }, "DownloadQueryMessages");
    }
}
