using Orvane.Game.Net.Transport;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;
using Orvane.Runtime;

namespace Orvane.Desktop.Tests;

public sealed class RescueTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("orvane-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, null)]
    [InlineData(2, false)]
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
        Assert.Throws<LaunchException>(() => new Rescue(_ => null).MissKeys(PlatformOf(files), []));
        Assert.True(PlatformOf(files).Keys.IsLost);
        Assert.Null(new Rescue(_ => 1).MissKeys(PlatformOf(files), []));
        Assert.False(PlatformOf(files).Keys.IsLost);
        Assert.Equal("?"u8, files.Read("keys.json.broken"));
    }

    /// <summary>The file with the ship came back alone.</summary>
    [Fact]
    public async Task Whoever_has_lost_their_key_finds_their_ship_again()
    {
        await using GameServer server = await GameServer.Start(new(folder, TestServer.Content));
        Assert.Empty(await server.FindPlayers());
        Platform platform = PlatformOf(new());
        Assert.Null(new Rescue(_ => throw new InvalidOperationException()).MissKeys(platform, []));
        int id = await Meet("Una Wick", 1);
        // A guest, who was there later.
        await Meet("Felix Pepper", 2);
        // Nobody to choose: a starbase, and somebody without a name.
        await server.Do(static world => world.Welcome(new() { Name = "Wick's Rest", UserType = UserType.UserTypeAlliance }));
        await Meet("", 3);
        OvUser[] captains = await server.FindPlayers();
        string[] names = [.. captains.Select(static captain => captain.Name)];
        Assert.Equal(["Felix Pepper", "Una Wick"], names);
        Assert.Throws<LaunchException>(() => new Rescue(static _ => 2).MissKeys(platform, names));
        Assert.Null(new Rescue(static _ => 3).MissKeys(platform, names));
        Assert.Equal(1, new Rescue(static _ => 1).MissKeys(platform, names));
        // A host may wait with their phone's code until guests have captains.
        platform.Keys.Set("GUID", $"{Guid.NewGuid()}");
        Assert.True(DeviceKeyHelper.OpensNothing(platform.Keys));
        // The one that lies there is of another folder, whoever gave it.
        platform.Keys.Set("userKey", $"{Guid.NewGuid()}");
        platform.Keys.Set("refreshToken", $"{Guid.NewGuid()}");
        Assert.False(DeviceKeyHelper.OpensNothing(platform.Keys));
        Assert.False(await server.Knows(DeviceKeyHelper.FindOwnKey(platform)!));
        string key = DeviceKeyHelper.MakeOwnKey(platform);
        await server.Admit(captains[1].Id, key);
        Assert.Equal(id, await server.Do(world => world.OwnerOf(world.Get<Device>(World.IdOf(key))).Id));
        Assert.True(await server.Knows(DeviceKeyHelper.FindOwnKey(platform)!));

        Task<int> Meet(string name, int day) => server.Do(world =>
        {
            LocalServer.Player captain = world.Welcome(new() { Name = name });
            captain.Change(user => user.LastHeartBeatDate = new(2026, 1, day));
            return captain.Id;
        });
    }

    private static Platform PlatformOf(MemoryFiles files) => new(files, files, new(files, static _ => { }), new SoundLog(),
        new PlainMeter(), new PlainDisplay(), new PlainDevice());
}
