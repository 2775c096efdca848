using System.Net.WebSockets;
using System.Text;

namespace Orvane.ServerTests.Net.Transport;

public sealed class RealtimeTests
{
    /// <summary>Only a changed game sends such things. Whoever plays with it still hears what happens.</summary>
    [Theory]
    [InlineData("/realtime", """{"op":"subscribe","channel":"whole"}""", """{"op":"subscribed","channel":"whole"}""")]
    [InlineData("/messageSocket", """{"typeName":"C2S_HeartBeat_Req","reqId":7}""", """{"TypeName":"S2C_HeartBeat_Ack","AckId":7}""")]
    public async Task What_cannot_be_read_ends_no_connection(string path, string message, string answer)
    {
        await using OwnServer server = new(isRegional: true);
        using ClientWebSocket socket = new();
        socket.Options.Proxy = null;
        string token = server.SignIn();
        await socket.ConnectAsync(new($"{server.Server.Address.Replace("http", "ws")}{path}?accessToken={token}"), default);
        foreach (string sent in new[] { """{"op":"subscribe","channel":"half-\ud83d"}""", """{"typeName\ud83d":1}""", "{}{}", message })
            await socket.SendAsync(Encoding.UTF8.GetBytes(sent), WebSocketMessageType.Text, true, default);
        string heard = "";
        while (!heard.Contains(answer))
        {
            byte[] part = new byte[1000];
            ValueWebSocketReceiveResult received = await socket.ReceiveAsync(part.AsMemory(), default);
            Assert.NotEqual(WebSocketMessageType.Close, received.MessageType);
            heard = Encoding.UTF8.GetString(part, 0, received.Count);
        }
    }
}
