using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Orvane.Headless;

/// <summary>
/// Ports for servers that stop and come back. Below those that a system hands out by itself: otherwise another program may get one
/// meanwhile.
/// </summary>
public static class Ports
{
    private const int First = 20_000, Count = 12_000, PerProgram = 1009;

    /// <summary>Test programs side by side have neighboring numbers, and begin far from each other.</summary>
    private static int last = Environment.ProcessId % Count * PerProgram % Count;

    /// <summary>Nothing is sent there: they keep ports from other test programs while their servers are away.</summary>
    private static readonly ConcurrentBag<UdpClient> marks = [];

    public static int Take()
    {
        while (true)
        {
            int port = First + Interlocked.Increment(ref last) % Count;
            try
            {
                marks.Add(new UdpClient(new IPEndPoint(IPAddress.Loopback, port)));
                using TcpListener probe = new(IPAddress.Loopback, port);
                probe.Start();
                return port;
            }
            catch (SocketException)
            {
                // Somebody else's.
            }
        }
    }
}
