using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using Orvane.Game.Engine.Config;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Headless;

namespace Orvane.Game.Tests.Net.Transport.Realtime;

public sealed class BrokenPushTests
{
    [Fact]
    public async Task After_a_message_with_nothing_in_it_the_next_one_is_heard()
    {
        using TcpListener free = new(IPAddress.Loopback, 0);
        free.Start();
        string address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
        free.Stop();
        using HttpListener server = new() { Prefixes = { $"{address}/" } };
        server.Start();
        Task speaking = Speak(server,
            """{"op":"connected","socketId":"1"}""", "null", "{", """{"op":"subscribed","channel":null}""",
            """{"op":"event","channel":"system","event":null,"data":null}""",
            """{"op":"event","channel":"system","event":"message","data":"{\"pusherMessage\":{\"Message\":\"here\",\"UserName\":null}}"}""");

        List<string> heard = [];
        Bench game = Benches.Shipped();
        game.Game.Do(() =>
        {
            Configuration.Begin(Deployment.At(address));
            PusherManager.Instance.eventReceivedDelegate += message => heard.Add(message.pusherMessage!.MessageString);
            PusherManager.Instance.SetupPusher();
        });
        game.Await(() => heard.Count > 0);
        Assert.Equal(["here"], heard);
        game.Game.Close();
        await speaking;
    }

    private static async Task Speak(HttpListener server, params string[] messages)
    {
        HttpListenerContext context = await server.GetContextAsync();
        using WebSocket socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
        foreach (string message in messages) await socket.SendAsync(Encoding.UTF8.GetBytes(message), WebSocketMessageType.Text, true, default);
    }
}
