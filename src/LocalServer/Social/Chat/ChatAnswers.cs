/*
 * Answers the chat requests of players. What they write goes through SpeechCheck first, then by
 * its channel or receiver to PublicTalk, to the two sides of a battle or to PrivateTalk. Reading
 * goes to FleetTalk or PublicTalk, or to the player's own letters. A Refusal ends a request before
 * anything is sent.
 */
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Apis.Messages;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What players say to all, to their opponent and to friends.</summary>
internal static class ChatAnswers
{
    [Serves("/MessageService/SendMessage3")]
    private static Reply SayInChannel(Player player, SendMessageRequestApi wish)
    {
        string text = SpeechCheck.Check(player, wish.Message);
        if (PublicTalk.IsChannel(wish.ChannelKey)) return new(PublicTalk.Say(player, wish.ChannelKey, text));
        // Only who fights in a battle can be heard there.
        if (ChannelNames.BattleIn(wish.ChannelKey) is not { } id || player.World.Find<OvBattle>(id) is not { } battle
            || battle.AttackingUserId != player.Id
                && battle.DefendingUserId != player.Id) throw new Refusal("Nobody would hear you there.");
        // Unlike a public line, this one isn't saved here. It takes its id straight from the world
        // and goes out by Push, and List reads only fleet and public channels.
        OvMessage line = new OvMessage { MessageId = player.World.NextId(), MessageType = MessageType.Battle, MessageString = text }
            .Sign(player.Get<OvUser>());
        player.World.Push(wish.ChannelKey, line);
        return new(line);
    }

    /// <summary>What somebody says whom the player has blocked comes, too: the game hides it for as long as they are.</summary>
    [Serves("/MessageService/ListMessagesForChannelKey")]
    private static Reply List(Player player, string channelKey)
    {
        // FleetTalk refuses those who aren't members by itself. Reading a fleet's lines can also
        // change its gifts, as neighbors bring and take them then.
        IEnumerable<OvMessage> lines = ChannelNames.FleetIn(channelKey) is { } fleet ? FleetTalk.In(player, fleet)
            : PublicTalk.IsChannel(channelKey)
                ? PublicTalk.In(player.World, channelKey) : throw new Refusal("This channel is somebody else's.");
        return new Reply().With("Messages", lines);
    }

    [Serves("/MessageService/SendPrivateMessage3", Root = "SendMessage")]
    private static Reply Write(Player player, SendPrivateMessageRequestApi wish)
    {
        string text = SpeechCheck.Check(player, wish.Message);
        // Without an entry the type is null, which matches neither kind of friend, so strangers
        // are refused, too.
        if (FriendAnswers.EntryOf(player, wish.ToUserId)?.FriendType is not (FriendType.Friend or FriendType.FacebookFriend))
            throw new Refusal("You aren't friends yet.");
        return new(PrivateTalk.Write(player, wish.ToUserId, new() { MessageString = text }));
    }

    /// <summary>
    /// Both sides of each talk are in here, since PrivateTalk saves a letter with its sender as
    /// well as with its receiver.
    /// </summary>
    [Serves("/MessageService/ListPrivateMessages")]
    private static Reply ListLetters(Player player) =>
        new Reply().With("Messages", player.All<OvMessage>().Where(static letter => letter.MessageType == MessageType.Private));

    /// <summary>The player has read what a friend has written.</summary>
    [Serves("/MessageService/UpdateUnreadMessages")]
    private static Reply Read(Player player, int toUserId)
    {
        if (FriendAnswers.EntryOf(player, toUserId) is not { } friend) return new();
        // PrivateTalk adds one for each letter delivered, so the count starts anew from here.
        friend.UnreadMessages = 0;
        friend.lastMessageReadDate = player.Now;
        player.Save(friend);
        return new();
    }
}
