using System.Net;
using System.Net.WebSockets;
using System.Text;
using Orvane.Game.Net.Transport.Realtime;

namespace Orvane.Game.Tests.Net.Transport.Realtime;

public sealed class BrokenPushTests
{
    [Fact]
    public async Task After_a_message_with_nothing_in_it_the_next_one_is_heard()
    {
        string address = $"http://127.0.0.1:{Ports.Take()}";
        using HttpListener server = new() { Prefixes = { address + "/" } };
        server.Start();
        TaskCompletionSource end = new();
        Task speaking = Speak(server, end.Task,
            """{"op":"connected","socketId":"1"}""", "null", "{", """{"op":"subscribed","channel":null}""",
            """{"op":"event","channel":"system","event":null,"data":null}""",
            """{"op":"event","channel":"system","event":"message","data":"{\"event\":null,\"data\":null}"}""",
            """
            {"op":"event","channel":"system","event":"message","data":"{\"pusherMessage\":{\"Message\":\"here\",\"UserName\":null}}"}
            """);

        List<string> heard = [];
        Bench game = Benches.Shipped();
        game.Do(() =>
        {
            Configuration.Begin(Deployment.At(address));
            PusherManager.Instance.eventReceivedDelegate += message =>
            {
                if (message.pusherMessage is { } told) heard.Add(told.MessageString);
            };
            PusherManager.Instance.SetupPusher();
        });
        game.Await(() => heard.Count > 0);
        Assert.Equal(["here"], heard);
        end.SetResult();
        game.Game.Close();
        await speaking;
    }

    /// <summary>The line stays open until the end: what is still on the way would be lost with it.</summary>
    private static async Task Speak(HttpListener server, Task end, params string[] messages)
    {
        HttpListenerContext context = await server.GetContextAsync();
        using WebSocket socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
        foreach (string message in messages)
            await socket.SendAsync(Encoding.UTF8.GetBytes(message), WebSocketMessageType.Text, true, default);
        await end;
    }
}
