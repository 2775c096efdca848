using Orvane.Game.Net.Account;

namespace Orvane.Game.Tests.Net.Account;

/// <summary>The model for the test of a request: the game asks, the bench lets it end, and both sides are looked at.</summary>
public sealed class AccountRequestTests
{
    private readonly Player player = Player.AtHome();
    private readonly Bench game;
    private readonly List<Outcome> heard = [];

    public AccountRequestTests() => game = player.Play();

    [Fact]
    public void Muting_the_chat_is_kept_by_game_and_server()
    {
        game.Do(() => UserManager.Instance.SetUserStatusState(UserStatus.MutePublicChat, true, heard.Add));
        game.Settle();
        Assert.True(Assert.Single(heard).Succeeded);
        Assert.Equal((int)UserStatus.MutePublicChat, player.Get<OvUser>().UserStatus);
        game.Do(() => Assert.Equal((int)UserStatus.MutePublicChat, My.User.UserStatus));
    }

    [Fact]
    public void Nobody_lifts_their_own_ban()
    {
        player.Change<OvUser>(static user => user.UserStatus = (int)UserStatus.BannedFromMarket);
        game.Do(() => UserManager.Instance.SetUserStatusState(UserStatus.BannedFromMarket, false, heard.Add));
        game.Settle();
        Assert.Equal("You can't change that yourself.", Assert.Single(heard).Message);
        Assert.Equal((int)UserStatus.BannedFromMarket, player.Get<OvUser>().UserStatus);
    }
}
