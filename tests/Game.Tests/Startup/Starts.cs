using Orvane.Game.Net.Account;

namespace Orvane.Game.Tests.Startup;

/// <summary>Starts on one computer, from the loading scene on.</summary>
public abstract class Starts : IAsyncLifetime
{
    protected const string Alert = "AlertPanel(Clone)", StaticTables = "ListAllStaticDesigns", DynamicTables = "ListAllDynamicDesigns";
    private const int StarterShip = 101;

    protected MemoryFiles Disk { get; } = new();
    private protected ChangingServer Server { get; private set; } = null!;

    /// <summary>The test spoils answers on their way, so the game can't read them all.</summary>
    protected virtual bool SpoilsAnswers => false;

    public async ValueTask InitializeAsync() => Server = await ChangingServer.Start();

    public async ValueTask DisposeAsync()
    {
        await Server.DisposeAsync();
        GC.SuppressFinalize(this);
    }

    protected void MakeCaptain(Bench game)
    {
        Outcome outcome = new(new());
        game.Do(() => UserManager.Instance.CreateRoleRequest(ended => outcome = ended, 1, 1, "Pim", StarterShip));
        game.Settle();
        Assert.True(outcome.Succeeded);
        Server.TakeRequests();
    }

    /// <summary>A new game, which comes as far as it can without the player.</summary>
    protected Bench Start(bool isRegional = false, string? address = null, bool isAnswered = true)
    {
        Bench game = Begin(Deployment.At(address ?? Server.Address, isRegional));
        game.WaitsForAnswers = isAnswered;
        Wait(game);
        return game;
    }

    /// <summary>A new game whose first scene has just appeared.</summary>
    protected Bench Begin(Deployment deployment, string scene = nameof(GameSceneName.LoadingScene))
    {
        Bench game = new(TestServer.Shipped, Server.Clock, Disk, typeof(SimpleManager).Assembly) { ReadsAll = !SpoilsAnswers };
        game.Do(() => Configuration.Begin(deployment));
        game.Stage.Scenes.Load(scene);
        game.StepUntil(() => game.Stage.Scenes.Active.Name.Length > 0);
        return game;
    }

    /// <summary>Until another scene stands, or something is to be read.</summary>
    protected static void Wait(Bench game)
    {
        SceneObject before = game.Stage.Scenes.Active;
        game.Run(0.1f);
        game.RunUntil(() => game.IsShown(Alert)
            || game.Stage.Scenes.Active is { Name: not nameof(GameSceneName.LoadingScene) } scene && scene != before,
            seconds: 150, what: "the game begins or says why not");
    }

    /// <summary>The player has read the message.</summary>
    protected static void GoOn(Bench game)
    {
        game.Run(0.5f);
        game.Click($"{Alert}/button");
        Wait(game);
    }

    protected static void AssertHome(Bench game)
    {
        Assert.False(game.IsShown(Alert), game.IsShown(Alert) ? game.TextOf($"{Alert}/message") : "");
        Assert.Equal(nameof(GameSceneName.MainScene), game.Stage.Scenes.Active.Name);
        game.Do(() => Assert.Equal(StarterShip, My.ShipIfAny?.ShipDesignId));
    }
}
