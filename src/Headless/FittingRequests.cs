using System.Collections.Concurrent;

namespace Orvane.Headless;

/// <summary>
/// Fails a test program in which a request lacked a value that its answer wants, or had the checksum of others: one of the two authors
/// has mistyped a name. The test that showed it may well have passed.
/// </summary>
public sealed class FittingRequests : IDisposable
{
    internal static ConcurrentQueue<string> Misfits { get; } = new();

    public void Dispose()
    {
        if (!Misfits.IsEmpty) throw new InvalidOperationException(string.Join('\n', Misfits.Distinct()));
    }
}
