using Orvane.Headless;
using Orvane.LocalServer;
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
        Assert.Throws<LaunchException>(() => new Rescue(_ => null).MissKeys(Open()));
        Assert.True(Open().IsLost);
        new Rescue(_ => 0).MissKeys(Open());
        Assert.False(Open().IsLost);
        Assert.Equal("?"u8, files.Read("keys.json.broken"));

        Prefs Open() => new(files, static _ => { }, "keys.json");
    }
}
