using Orvane.Game;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Headless;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Social;

public sealed class HelmTests
{
    /// <summary>Whoever sits there may have had the last password.</summary>
    [Fact]
    public void A_game_at_the_helm_ends_and_hears_nothing_more_once_its_player_signs_in_on_another_device()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.JoinStarbase();
        Bench game = player.TakeHelm(player.Start(), AllianceMembership.Lieutenant);
        int starbase = game.Ask(static () => My.User.Id);
        game.Await(() => game.Ask(static () => PusherManager.Instance.IsSubscribed(ChannelNames.OfFleet(My.User.AllianceId))
            && PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(My.User.Id))));
        Assert.Equal(2, Heard().Length);

        player.ComeBack();
        game.Await(() => game.IsShown("reconnectButton"));
        Assert.Equal("You are playing on another device.", game.TextOf("DisconnectionPanel(Clone)/messageText"));
        Assert.Empty(Heard());

        string[] Heard() => player.See(own => own.World.Hub.ChannelsOf(starbase).Where(ChannelNames.NeedsPermission).ToArray());
    }
}
