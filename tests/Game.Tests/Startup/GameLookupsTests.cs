using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Startup;

namespace Orvane.Game.Tests.Startup;

public sealed class GameLookupsTests
{
    [Fact]
    public void Records_find_the_player_of_the_game_that_runs()
    {
        Bench first = Benches.With();
        Bench second = Benches.With();
        first.Do(() =>
        {
            My.User.Id = 7;
            ShipManager.Instance.playerOvShip = new OvMainShip { ShipId = 3 };
        });
        second.Do(() => Assert.Equal(0, Lookups.Current.CurrentUser!.Id));
        first.Do(() =>
        {
            Assert.IsType<GameLookups>(Lookups.Current);
            Assert.Equal(7, Lookups.Current.CurrentUser!.Id);
            Assert.True(new OvMainCharacter { OwnerShipId = 3 }.IsOwnedByPlayer);
        });
    }
}
