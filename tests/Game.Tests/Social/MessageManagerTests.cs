/*
 * Feeds messages straight into MessageManager inside a client and checks which are announced, kept
 * and counted. No other player takes part: each test builds its messages by hand, and isPusher
 * says whether they count as pushed.
 */
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Tests.Social;

public sealed class MessageManagerTests
{
    private readonly Bench game = Benches.Shipped();
    private readonly List<string> heard = [];

    /// <summary>
    /// Two names mean that the second message with the same id is announced too, one name that it
    /// is dropped. For Alliance and System the activity decides.
    /// </summary>
    [Theory]
    [InlineData(MessageType.Public, ActivityType.None, "first")]
    [InlineData(MessageType.Alliance, ActivityType.None, "first")]
    [InlineData(MessageType.Alliance, ActivityType.Gift, "first", "second")]
    [InlineData(MessageType.Market, ActivityType.MarketListed, "first", "second")]
    [InlineData(MessageType.System, ActivityType.Reward, "first")]
    [InlineData(MessageType.System, ActivityType.ModelUpdate, "first", "second")]
    public void A_message_that_comes_again_is_told_where_it_may_have_changed(MessageType type, ActivityType activity,
        params string[] told) => game.Do(() =>
        {
            MessageManager.newMessageDelegate += (message, _) => heard.Add(message.MessageString);
            // Both messages have id 7 and differ only in their text, so the second is a repetition
            // with new content.
            foreach (string text in new[] { "first", "second" })
                MessageManager.Instance.AddNewMessage(new()
                    { MessageId = 7, MessageType = type, ActivityType = activity, MessageString = text }, isPusher: true);
            Assert.Equal(told, heard);
        });

    [Fact]
    public void What_a_fleet_has_said_is_not_kept_once_the_player_has_left() => game.Do(() =>
    {
        // The player isn't in fleet 4711, so its message must not be stored although it was
        // pushed.
        OvMessage late = new() { MessageId = 7, MessageType = MessageType.Alliance, AllianceId = 4711 };
        MessageManager.Instance.AddNewMessage(late, isPusher: true);
        Assert.Empty(MessageManager.Instance.allianceMessageDict);
    });

    [Fact]
    public void Letters_of_friends_count_as_unread_once_and_only_when_pushed() => game.Do(() =>
    {
        OvFriend friend = new() { Id = 1, FriendUserId = 4711, FriendType = FriendType.Invited };
        FriendManager.Instance.userFriends = [friend];
        OvMessage letter = new()
        {
            MessageId = 8, MessageType = MessageType.Private, ActivityType = ActivityType.FriendRequestAccept, UserId = 4711,
            ToUserId = My.User.Id,
        };
        // The first push turns the Invited into a Friend and counts one unread letter. The second
        // has the same id and adds nothing.
        MessageManager.Instance.AddNewMessage(letter, isPusher: true);
        MessageManager.Instance.AddNewMessage(letter, isPusher: true);
        // A new id, but not pushed, so the count stays at 1.
        MessageManager.Instance.AddNewMessage(new()
            { MessageId = 9, MessageType = MessageType.Private, UserId = 4711, ToUserId = letter.ToUserId }, isPusher: false);
        Assert.Equal((FriendType.Friend, 1), (friend.FriendType, friend.UnreadMessages));
    });
}
