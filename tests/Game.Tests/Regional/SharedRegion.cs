namespace Orvane.Game.Tests.Regional;

/// <summary>One server of the regional edition for all tests of a class. Each has players of its own there.</summary>
public sealed class SharedRegion : IDisposable
{
    public RestartingServer Server { get; } = new(isRegional: true);

    public void Dispose() => Server.Dispose();
}
