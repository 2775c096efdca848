using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Letters between two friends. Both keep their own.</summary>
internal static class PrivateTalk
{
    private const int KeptWithEach = 100;

    /// <summary>Neighbors have other things to do, too.</summary>
    private static readonly TimeSpan pauseOfNeighbors = TimeSpan.FromMinutes(10);

    public static IEnumerable<OvMessage> With(Player player, int friendId) =>
        player.All<OvMessage>()
            .Where(letter => letter.MessageType == MessageType.Private && (letter.UserId == friendId || letter.ToUserId == friendId));

    /// <param name="sentence">What the server says for the sender. Both read it in their own language.</param>
    public static OvMessage Write(Player sender, int friendId, OvMessage letter, Func<Player, string>? sentence = null)
    {
        World world = sender.World;
        if (sentence != null) letter.MessageString = sentence(sender);
        letter.MessageType = MessageType.Private;
        letter.MessageDate = sender.Now;
        letter.ToUserId = friendId;
        letter.Sign(sender.Get<OvUser>());
        OvMessage sent = letter.Copy();
        SaveLetter(sender, friendId, letter);
        // It may have been written for them, as when they accept a request.
        world.Push(ChannelNames.OfUser(sender.Id), letter);
        if (People.IsNeighbor(world, friendId)) AnswerLetter(sender, friendId);
        else if (world.Find<OvUser>(friendId) != null)
        {
            Player friend = world.Player(friendId);
            if (sentence != null) sent.MessageString = sentence(friend);
            Deliver(friend, sent);
        }
        return letter;
    }

    /// <summary>A neighbor writes to the player.</summary>
    public static void Hear(Player player, int captainId, string text) => Deliver(player, new OvMessage
    {
        MessageType = MessageType.Private,
        MessageString = text,
        MessageDate = player.Now,
        ToUserId = player.Id,
    }.Sign(People.Find(player.World, captainId)!));

    private static void AnswerLetter(Player player, int captainId)
    {
        OvMessage? last = With(player, captainId).LastOrDefault(letter => letter.UserId == captainId);
        // The last one may lie ahead, from a clock that was wrong.
        if (last == null || (player.Now - last.MessageDate).Duration() > pauseOfNeighbors)
            Hear(player, captainId, Smalltalk.Answer(player, captainId, last?.MessageString));
    }

    private static void Deliver(Player receiver, OvMessage letter)
    {
        SaveLetter(receiver, letter.UserId, letter);
        if (FriendAnswers.EntryOf(receiver, letter.UserId) is { } sender)
        {
            sender.UnreadMessages++;
            receiver.Save(sender);
        }
        receiver.Push(letter);
    }

    private static void SaveLetter(Player owner, int friendId, OvMessage letter)
    {
        owner.Save(letter);
        foreach (OvMessage old in With(owner, friendId).SkipLast(KeptWithEach)) owner.World.Outdate(old);
        if (FriendAnswers.EntryOf(owner, friendId) is not { } friend) return;
        friend.DateUpdated = owner.Now;
        owner.Save(friend);
    }
}
