using System.Collections.Concurrent;
using Orvane.Game.Competition;
using Orvane.Game.Engine.Config;
using Orvane.Game.Engine.Core.Handlers;
using Orvane.Game.Engine.Media;
using Orvane.Game.Home.Items;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Designs;
using Orvane.Headless;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Net.Transport.Designs;

/// <summary>Several starts on one computer, with a server whose tables change between them.</summary>
public sealed class DesignDownloadTests : IAsyncLifetime
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-");
    private readonly MemoryFiles disk = new();
    private readonly ConcurrentQueue<string> requests = new();
    private GameServer server = null!;

    public async ValueTask InitializeAsync()
    {
        string designs = Directory.CreateDirectory($"{folder}/designs").FullName;
        foreach (string file in Directory.EnumerateFiles($"{TestServer.Content}/designs")) File.Copy(file, $"{designs}/{Path.GetFileName(file)}");
        foreach (string other in (string[])["art", "texts"]) File.CreateSymbolicLink($"{folder}/{other}", $"{TestServer.Content}/{other}");
        await StartServer();
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        folder.Delete(true);
    }

    [Fact]
    public async Task Tables_are_fetched_once_and_again_when_they_change()
    {
        int before = Start("/DesignService/ListAllDynamicDesigns", "/DesignService/ListAllStaticDesigns");
        Assert.Equal(before, Start());

        await server.DisposeAsync();
        string leagues = $"{folder}/designs/Leagues.xml";
        File.WriteAllText(leagues, File.ReadAllText(leagues).Replace("</Leagues>", "<League LeagueId=\"99\" LeagueName=\"Beyond\"/></Leagues>"));
        await StartServer();
        Assert.Equal(before + 1, Start("/DesignService/ListAllStaticDesigns"));
        Assert.Equal(before + 1, Start());
    }

    /// <summary>Loads the tables as the loading scene does, with just these requests, and counts the leagues.</summary>
    private int Start(params string[] expected)
    {
        Bench game = new(new DiskFiles(TestServer.Content), new TestClock(), disk, typeof(SimpleManager).Assembly);
        List<string> faults = [];
        OvsDownloadCompletionHandler Heard() => new((message, succeeded, _, _) => { if (!succeeded) faults.Add(message); });
        game.Game.Do(() =>
        {
            Configuration.Begin(Deployment.At(server.Address));
            SettingsManager.DownloadDesignType = DownloadDesignTypeEnum.Union;
            SettingsManager.Instance.DownloadSettings(Heard());
        });
        game.Settle();
        requests.Clear();
        game.Game.Do(() =>
        {
            DataUnionManager.Instance.CheckLoadStaticDesigns(Heard());
            DataUnionManager.Instance.CheckLoadDynamicDesigns(Heard());
        });
        game.Settle();
        Assert.Empty(faults);
        Assert.Equal(expected, requests.Order());
        int leagues = 0;
        game.Game.Do(() =>
        {
            Assert.NotNull(ItemManager.Instance.GetItemDesignByID(2));
            Assert.NotNull(SpriteManager.GetSpriteByKey("effect/sparks/hot#2"));
            leagues = LeagueManager.Instance.GetLeagueList().Count;
        });
        return leagues;
    }

    private async Task StartServer() =>
        server = await GameServer.Start(new($"{folder}/data", folder.FullName) { OnRequest = requests.Enqueue, OnError = Assert.Fail });
}
