using Orvane.Game.Regional.Channel.Store;

namespace Orvane.Game.Tests.Regional.Channel.Store;

public sealed class TapTapPcTests
{
    [Fact]
    public void Only_whom_the_launcher_names_is_signed_in()
    {
        Bench game = Player.AtHome().Play();
        game.Do(() =>
        {
            TapTapPC_SDK store = game.Stage.Create("store").Add<TapTapPC_SDK>();
            int signedIn = 0;
            store.ParseArguments("17", "open-sesame");
            Assert.True(store.Login((success, _) => signedIn += success ? 1 : 0));
            Assert.Equal((TapTapPC_SDK.LoginType.WebLogin, 0), (store._lType, signedIn));
            store.ParseArguments("17 open-sesame");
            Assert.True(store.Login(null));
            Assert.Equal((TapTapPC_SDK.LoginType.HallLogin, 1, "17", "open-sesame"),
                (store._lType, signedIn, store.GetPlatformUserID(), store.GetToken()));
        });
    }
}
