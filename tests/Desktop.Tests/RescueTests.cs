using Orvane.Game.Net.Transport;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Runtime;

namespace Orvane.Desktop.Tests;

public sealed class RescueTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("orvane-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    [InlineData(2, null)]
    [InlineData(null, null)]
    public async Task Whoever_has_damaged_progress_chooses_what_becomes_of_it(int? answer, bool? isKnown)
    {
        ServerOptions options = new(folder, TestServer.Content);
        string token;
        await using (GameServer server = await GameServer.Start(options)) token = await server.Do(world => world.Welcome(new()).SignIn());
        await File.WriteAllTextAsync(Path.Combine(folder, "server.db"), "");
        DamageException damage = await Assert.ThrowsAsync<DamageException>(() => GameServer.Start(options));
        Rescue rescue = new(_ => answer);
        if (isKnown is not { } known)
        {
            Assert.Contains("server.db", Assert.Throws<LaunchException>(() => rescue.Mend(damage)).Message);
            Assert.Equal(0, new FileInfo(Path.Combine(folder, "server.db")).Length);
            return;
        }
        rescue.Mend(damage);
        await using GameServer mended = await GameServer.Start(options);
        Assert.Equal(known, await mended.Do(world => world.Find<Session>(World.IdOf(token)) != null));
    }

    [Fact]
    public void Nobody_becomes_a_new_player_because_a_key_is_damaged_unless_they_say_so()
    {
        MemoryFiles files = new();
        foreach (string file in new[] { "keys.json", "keys.json.copy" }) files.Write(file, "?"u8);
        Assert.Throws<LaunchException>(() => new Rescue(_ => null).MissKeys(PlatformOf(files), null));
        Assert.True(PlatformOf(files).Keys.IsLost);
        Assert.False(new Rescue(_ => 0).MissKeys(PlatformOf(files), null));
        Assert.False(PlatformOf(files).Keys.IsLost);
        Assert.Equal("?"u8, files.Read("keys.json.broken"));
    }

    /// <summary>The file with the ship came back alone.</summary>
    [Fact]
    public async Task Whoever_has_lost_their_key_finds_their_ship_again()
    {
        await using GameServer server = await GameServer.Start(new(folder, TestServer.Content));
        Assert.Null(await server.FindLastPlayer());
        Platform platform = PlatformOf(new());
        Assert.False(new Rescue(_ => throw new InvalidOperationException()).MissKeys(platform, null));
        int id = await server.Do(static world =>
        {
            LocalServer.Player una = world.Welcome(new() { Name = "Una Wick" });
            una.Save(new Device { DeviceId = World.IdOf("lost") });
            return una.Id;
        });
        OvUser last = (await server.FindLastPlayer())!;
        Assert.Throws<LaunchException>(() => new Rescue(static _ => 2).MissKeys(platform, last.Name));
        Assert.False(new Rescue(static _ => 1).MissKeys(platform, last.Name));
        Assert.True(new Rescue(static _ => 0).MissKeys(platform, last.Name));
        string key = DeviceKeyHelper.MakeOwnKey(platform);
        await server.Admit(last.Id, key);
        Assert.Equal(id, await server.Do(world => world.OwnerOf(world.Get<Device>(World.IdOf(key))).Id));
        Assert.False(new Rescue(_ => throw new InvalidOperationException()).MissKeys(platform, last.Name));
    }

    private static Platform PlatformOf(MemoryFiles files) => new(files, files, new(files, static _ => { }), new SoundLog(),
        new PlainMeter(), new PlainDisplay(), new PlainDevice());
}
