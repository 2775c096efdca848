namespace Orvane.Game.Tests.Startup;

/// <summary>Somebody who plays on another player's server, which has another port after each start.</summary>
public sealed class GuestTests : Starts
{
    [Fact]
    public void A_guest_keeps_the_captain_wherever_the_server_is_next_time()
    {
        MakeCaptain(Visit("127.0.0.1:4001"));
        int captain = CaptainAt("localhost:4002");

        // What older games kept: a key for each address, and one of another server.
        Prefs keys = new(Disk, Assert.Fail, "keys.json");
        string key = keys.GetText(keys.Names.Single(static name => name.StartsWith("GUID localhost/", StringComparison.Ordinal)));
        keys.Clear();
        keys.Set("GUID 127.0.0.1:4001", key);
        keys.Set("GUID 127.0.0.1:4003", "somebody-else-somewhere-else");
        keys.Save();
        Assert.Equal(captain, CaptainAt("127.0.0.1:4004"));
        Assert.Equal(captain, CaptainAt("127.0.0.1:4005"));
    }

    private int CaptainAt(string address)
    {
        Bench game = Visit(address);
        AssertHome(game);
        return game.Ask(static () => My.User.Id);
    }

    private Bench Visit(string address)
    {
        Bench game = Begin(Deployment.At(Server.Address) with { Name = address });
        Wait(game);
        return game;
    }
}
