using Orvane.LocalServer;
using Orvane.Model.Records.Account;

namespace Orvane.ServerTests;

/// <summary>No test: what a <see cref="ServerProcess"/> does.</summary>
public sealed class ServerProgram
{
    [Fact(Explicit = true)]
    public async Task Serve()
    {
        string folder = Environment.GetEnvironmentVariable(ServerProcess.Folder)!;
        await using GameServer server = await GameServer.Start(OwnServer.OptionsFor(folder));
        string token = await server.Do(world => world.Welcome(new OvUser()).SignIn());
        Console.WriteLine($"{server.Address} {token}");
        // Ends with the test's program, should that be stopped.
        await Console.In.ReadLineAsync();
    }
}
