using System.Net;
using System.Net.Sockets;
using Orvane.Game.Competition;
using Orvane.Game.Engine.Config;
using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Game.Engine.Media;
using Orvane.Game.Engine.Popups;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Startup;

/// <summary>Starts on one computer, from the loading scene on.</summary>
public sealed class StartTests : IAsyncLifetime
{
    private const string Alert = "AlertPanel(Clone)", StaticTables = "ListAllStaticDesigns", DynamicTables = "ListAllDynamicDesigns";
    private const int StarterShip = 101;

    /// <summary>What each start asks.</summary>
    private static readonly string[] always = ["DeviceLogin16", "GetLatestVersion4", "GetShipByUserId", "GetTodayLiveOps2", "LoginCheck", "global8.php"];

    private readonly MemoryFiles disk = new();
    private ChangingServer server = null!;

    public async ValueTask InitializeAsync() => server = await ChangingServer.Start();
    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Fact]
    public async Task Tables_are_fetched_once_and_again_when_they_change()
    {
        Bench game = Start();
        AssertAsked([StaticTables, DynamicTables]);
        int leagues = Leagues(game);
        MakeCaptain(game);

        // In the same game, then in new ones.
        game.Game.Do(() => GameController.ReloadGame(false));
        Wait(game);
        AssertHome(game);
        AssertAsked(["ListAllUserDataFirst"]);
        AssertHome(game = Start());
        AssertAsked(["ListAllUserDataFirst"]);
        Assert.Equal(leagues, Leagues(game));

        await server.Change("Leagues", "</Leagues>", "<League LeagueId=\"99\" LeagueName=\"Beyond\"/></Leagues>");
        AssertHome(game = Start());
        AssertAsked([StaticTables, "ListAllUserDataFirst"]);
        Assert.Equal(leagues + 1, Leagues(game));
    }

    /// <summary>Messages are listened to beside the way, so that request comes at any time.</summary>
    private void AssertAsked(string[] more) =>
        Assert.Equal([.. always.Concat(more).Order(StringComparer.Ordinal)], server.TakeRequests().Where(request => request != "PusherAuth"));

    private static int Leagues(Bench game)
    {
        int leagues = 0;
        game.Game.Do(() =>
        {
            Assert.NotNull(ItemManager.Instance.GetItemDesignByID(2));
            Assert.NotNull(SpriteManager.GetSpriteByKey("effect/sparks/hot#2"));
            leagues = LeagueManager.Instance.GetLeagueList().Count;
        });
        return leagues;
    }

    private void MakeCaptain(Bench game)
    {
        string outcome = "";
        game.Game.Do(() => UserManager.Instance.CreateRoleRequest((message, _, _) => outcome = message, 1, 1, "Pim", StarterShip));
        game.Settle();
        Assert.Equal("ChooseShip Success", outcome);
        server.TakeRequests();
    }

    /// <summary>A new game, which comes as far as it can without the player.</summary>
    private Bench Start()
    {
        Bench game = new(new DiskFiles(TestServer.Content), new TestClock(), disk, typeof(SimpleManager).Assembly);
        game.Game.Do(() => Configuration.Begin(Deployment.At(server.Address)));
        game.Stage.Scenes.Load(nameof(GameSceneName.LoadingScene));
        Wait(game);
        return game;
    }

    /// <summary>Until another scene stands, or something is to be read.</summary>
    private static void Wait(Bench game)
    {
        SceneObject before = game.Stage.Scenes.Active;
        for (float left = 150; left > 0; left -= 0.1f)
        {
            game.Run(0.1f);
            if (game.IsShown(Alert) || game.Stage.Scenes.Active is { Name: not nameof(GameSceneName.LoadingScene) } scene && scene != before) return;
        }
        Assert.Fail("The game neither begins nor says why.");
    }

    private static void AssertHome(Bench game)
    {
        Assert.False(game.IsShown(Alert), game.IsShown(Alert) ? game.TextOf($"{Alert}/message") : "");
        Assert.Equal(nameof(GameSceneName.MainScene), game.Stage.Scenes.Active.Name);
        game.Game.Do(() => Assert.Equal(StarterShip, ShipManager.Instance.playerOvShip?.ShipDesignId));
    }
}
