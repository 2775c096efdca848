using Orvane.Game.Social.Friends;

namespace Orvane.Game.Tests.Social.Friends;

public sealed class BlockedUsersTests
{
    [Fact]
    public void Each_player_of_a_device_has_a_list_of_their_own() => Benches.With().Game.Do(() =>
    {
        PersistentBlockedUsers blocked = new();
        blocked.AddBlockedUser(5); // nobody is signed in: forgotten with the next player

        My.User.Id = 1;
        Assert.False(blocked.IsUserBlocked(5));
        blocked.AddBlockedUser(7);
        blocked.AddBlockedUser(7);

        My.User.Id = 2;
        Assert.False(blocked.IsUserBlocked(7));

        My.User.Id = 1;
        Assert.True(blocked.IsUserBlocked(7));
        blocked.RemoveBlockedUser(7);
        blocked.InvalidateData();
        Assert.False(blocked.IsUserBlocked(7));
    });
}
