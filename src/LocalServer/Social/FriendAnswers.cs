using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Friends, requests between players, and those who are blocked. Each of two players has an entry of their own for the other.
/// </summary>
internal static class FriendAnswers
{
    private const int MostFriends = 200, MostRequests = 50, MostFound = 50, MostSuggested = 20;

    [Serves("/UserService/ListFriends")]
    private static Reply List(Player player)
    {
        Player person = Helm.PersonOf(player);
        foreach (OvFriend gone in person.All<OvFriend>().Where(friend => People.Find(person.World, friend.FriendUserId) == null))
            person.Delete(gone);
        return new Reply().With("Friends", person.All<OvFriend>().Select(friend => Current(person, friend)));
    }

    [Serves("/UserService/SearchUsers", Anonymous = true)]
    private static Reply Search(World world, string searchString)
    {
        string name = Names.Tidy(searchString);
        // A search for nobody in particular finds some, never all.
        if (name.Length == 0)
            return new Reply().With("Users", People.All(world).OrderByDescending(static user => user.LastLoginDate).Take(MostSuggested));
        return new Reply().With("Users", People.All(world)
            .Where(user => NeighborNames.IsCalled(world, user.Name, known => known.Contains(name, StringComparison.OrdinalIgnoreCase)))
            .OrderBy(user => user.Name.Length).ThenBy(user => user.Name, StringComparer.Ordinal).Take(MostFound));
    }

    [Serves("/UserService/AddFriend2")]
    private static Reply Invite(Player player, int friendUserId)
    {
        OvUser other = Meet(player, friendUserId);
        if (friendUserId == player.Id) throw new Refusal("You are friends with yourself already.");
        CheckPlace(player);
        switch (EntryOf(player, friendUserId)?.FriendType)
        {
            case FriendType.Friend or FriendType.FacebookFriend: throw new Refusal("You and {0} are friends already.", other.Name);
            case FriendType.Approval: return new(Befriend(player, friendUserId));
            case FriendType.Ignore: throw new Refusal("You have blocked {0}.", other.Name);
        }
        // Neighbors are polite.
        if (People.IsNeighbor(player.World, friendUserId))
        {
            Write(player, friendUserId, FriendType.Friend);
            PrivateTalk.Hear(player, friendUserId, player.Say(People.CaptainOf(player.World, friendUserId)!.Line));
            return new(Current(player, EntryOf(player, friendUserId)!));
        }
        Player receiver = player.World.Player(friendUserId);
        // Whoever was blocked doesn't learn it.
        if (!HasBlocked(receiver, player.Id))
        {
            // Nobody reads more, so the oldest goes.
            if (receiver.All<OvFriend>().FindAll(friend => friend.FriendType == FriendType.Approval) is { Count: >= MostRequests } waiting)
                Decline(receiver, waiting[0].FriendUserId);
            PushNews(receiver, player, ActivityType.Invited, Write(receiver, player.Id, FriendType.Approval).Serialize());
        }
        return new(Write(player, friendUserId, FriendType.Invited));
    }

    [Serves("/UserService/AcceptFriendRequest")]
    private static Reply Accept(Player player, int friendUserId)
    {
        Expect(player, friendUserId, FriendType.Approval);
        CheckPlace(player);
        return new(Befriend(player, friendUserId));
    }

    [Serves("/UserService/DeclineFriendRequest")]
    private static Reply Decline(Player player, int friendUserId) =>
        End(player, friendUserId, FriendType.Approval, ActivityType.FriendRequestDecline);

    [Serves("/UserService/CancelFriendRequest")]
    private static Reply Cancel(Player player, int friendUserId) =>
        End(player, friendUserId, FriendType.Invited, ActivityType.FriendRequestCancel);

    [Serves("/UserService/RemoveFriend")]
    private static Reply Remove(Player player, int friendUserId)
    {
        if (EntryOf(player, friendUserId) is { FriendType: FriendType.Invited }) return Cancel(player, friendUserId);
        return End(player, friendUserId, FriendType.Friend, ActivityType.Unfriended);
    }

    /// <summary>The player sees and hears nothing more of them.</summary>
    [Serves("/UserService/ReportUser2")]
    private static Reply Report(Player player, int friendUserId)
    {
        if (Meet(player, friendUserId).Id == player.Id) throw new Refusal("This captain has left.");
        Forget(player, friendUserId, ActivityType.Unfriended);
        return new(Write(player, friendUserId, FriendType.Ignore));
    }

    [Serves("/UserService/UnignoreUser")]
    private static Reply Unignore(Player player, int friendUserId)
    {
        player.Delete(Expect(player, friendUserId, FriendType.Ignore));
        return new();
    }

    /// <summary>Whoever has the player in their list reads the name and the trophies that they have now.</summary>
    public static void Refresh(Player player)
    {
        foreach (OvFriend friend in player.All<OvFriend>().Where(friend => !People.IsNeighbor(player.World, friend.FriendUserId)))
        {
            Player other = player.World.Player(friend.FriendUserId);
            if (EntryOf(other, player.Id) is { } entry) player.World.Show(entry, other);
        }
    }

    /// <summary>Friends of an account that ends keep neither an entry nor the question where it went.</summary>
    public static void Leave(Player player)
    {
        string name = player.Get<OvUser>().Name;
        foreach (OvFriend friend in player.All<OvFriend>().Where(friend => !People.IsNeighbor(player.World, friend.FriendUserId)))
        {
            Forget(player, friend.FriendUserId, ActivityType.Unfriended);
            if (friend.FriendType is FriendType.Friend or FriendType.FacebookFriend)
                Inbox.Tell(player.World.Player(friend.FriendUserId), $"{name} has given up their ship, and is no longer among your friends.");
        }
    }

    /// <summary>A starbase tells its fleet of raids. Nobody there answers a request, and nobody should miss the next raid.</summary>
    private static OvUser Meet(Player player, int id) =>
        People.Get(player.World, id) is { UserType: not UserType.UserTypeAlliance } other ? other : throw new Refusal(World.NotHere);

    /// <summary>What others want of the player takes no place.</summary>
    private static void CheckPlace(Player player)
    {
        if (player.All<OvFriend>().Count(friend => friend.FriendType is not (FriendType.Approval or FriendType.Ignore)) >= MostFriends)
            throw new Refusal("Your list of friends is full.");
    }

    private static OvFriend Befriend(Player player, int other)
    {
        Player sender = player.World.Player(other);
        Write(sender, player.Id, FriendType.Friend);
        Write(player, other, FriendType.Friend);
        PrivateTalk.Write(player, other, new() { ActivityType = ActivityType.FriendRequestAccept },
            static reader => reader.Say("We are friends now."));
        return Current(player, EntryOf(player, other)!);
    }

    private static Reply End(Player player, int other, FriendType type, ActivityType news)
    {
        player.Delete(Expect(player, other, type));
        Forget(player, other, news);
        return new();
    }

    /// <summary>Takes the player off the other one's list, unless they are blocked there.</summary>
    private static void Forget(Player player, int other, ActivityType news)
    {
        Player receiver = player.World.Player(other);
        if (EntryOf(receiver, player.Id) is not { FriendType: not FriendType.Ignore } entry) return;
        receiver.Delete(entry);
        PushNews(receiver, player, news);
    }

    /// <summary>Games only heed news with a number. Nobody reads it later.</summary>
    private static void PushNews(Player receiver, Player sender, ActivityType news, string argument = "") => receiver.Push(new()
    {
        MessageId = sender.World.NextId(),
        MessageType = MessageType.Private,
        ActivityType = news,
        ActivityArgument = argument,
        UserId = sender.Id,
        UserName = sender.Get<OvUser>().Name,
        MessageDate = sender.Now,
    });

    /// <summary>The player hears nothing of them: no requests, no presents, no letters.</summary>
    public static bool HasBlocked(Player player, int other) => EntryOf(player, other)?.FriendType == FriendType.Ignore;

    public static OvFriend? EntryOf(Player player, int other) => player.All<OvFriend>().Find(friend => friend.FriendUserId == other);

    private static OvFriend Expect(Player player, int other, FriendType type) =>
        EntryOf(player, other) is { } entry && entry.FriendType == type ? entry : throw new Refusal("That has changed meanwhile.");

    private static OvFriend Write(Player player, int other, FriendType type)
    {
        OvFriend entry = EntryOf(player, other) ?? new OvFriend { FriendUserId = other };
        entry.FriendType = type;
        // A request waits to be seen like a letter.
        entry.UnreadMessages = type == FriendType.Approval ? 1 : 0;
        entry.DateUpdated = player.Now;
        return Current(player, player.Save(entry));
    }

    /// <summary>The entry with the name and the trophies that the other one has now.</summary>
    private static OvFriend Current(Player player, OvFriend entry)
    {
        OvFriend shown = new();
        shown.CopyFrom(entry);
        OvUser? other = People.Find(player.World, entry.FriendUserId);
        shown.Name = other?.Name ?? "?";
        shown.FriendTrophy = other?.Trophy ?? 0;
        return shown;
    }
}
