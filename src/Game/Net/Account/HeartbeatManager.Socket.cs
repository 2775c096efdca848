using System.Collections;
using System.Net.WebSockets;
using System.Text;
using Orvane.Model.Shared.Apis.Users;

namespace Orvane.Game.Net.Account;

/// <summary>Beats as messages on a socket that stays open. When that fails, requests take their place until the game starts anew.</summary>
public sealed partial class HeartbeatManager
{
    private const int LargestReply = 65536;
    private const float LongestConnecting = 30, LongestExchange = 15;

    /// <summary>A server that is gone leaves a socket aborted, one that stops closes it.</summary>
    private static readonly WebSocketState[] over =
        [WebSocketState.CloseSent, WebSocketState.CloseReceived, WebSocketState.Closed, WebSocketState.Aborted];

    private bool webSocketHeartbeatAttemptFailed;

    public ClientWebSocket? webSocket { get; private set; }

    private IEnumerator StartHeartbeatConnection()
    {
        ClientWebSocket socket = webSocket = new();
        socket.Options.Proxy = NearProxy.Instance;
        socket.Options.SetRequestHeader("Accept-Language", LocalizationManager.Instance.CurrentServerLanguage);
        Uri address = new($"{Configuration.Instance.SSLServerURL}/heartbeatSocket?accessToken={Users.userLogin.accessToken}");
        Task connecting =
            socket.ConnectAsync(new UriBuilder(address) { Scheme = address.Scheme == Uri.UriSchemeHttps ? "wss" : "ws" }.Uri, default);
        Hear(connecting);
        using (Stage.Run.UnderWay.Add(connecting))
        {
            for (float elapsed = 0; !connecting.IsCompleted && elapsed <= LongestConnecting; elapsed += Stage.Clock.Delta)
                yield return null;
        }
        useOldHeartbeatApi = socket.State != WebSocketState.Open;
        if (useOldHeartbeatApi) Stage.Run.Log.Warning("Heartbeat Websocket Connection failed. Reverting to API method.");
        else OvsDebug.Log("Heartbeat Websocket Connected");
    }

    /// <summary>
    /// One beat. A session that is over ends in a panel, a socket without
    /// an answer is opened anew; otherwise the end action hears of it.
    /// </summary>
    private IEnumerator CheckHeartbeatInvoke(ClientWebSocket socket, Action<Outcome, OvQuiz?>? endAction)
    {
        HeartbeatRequestApi request = NewBeat();
        string? text = null;
        bool isLate = false, isClosed = false;
        heartbeatInvokeStarted = true;
        AlertController.ShowServerLoadIcon();
        try
        {
            yield return Await(() => socket.State == WebSocketState.Open);
            if (SendHeartbeat(request, socket) is { } exchange)
            {
                Hear(exchange);
                using IDisposable entry = Stage.Run.UnderWay.Add(exchange);
                yield return Await(() => exchange.IsCompleted);
                if (exchange.IsCompletedSuccessfully) isClosed = (text = exchange.Result) == null;
            }

            IEnumerator Await(Func<bool> isOver)
            {
                float elapsed = 0;
                do
                {
                    yield return null;
                    elapsed += Stage.Clock.Delta;
                    isLate = elapsed > LongestExchange;
                }
                while (!isOver() && !isLate && !over.Contains(socket.State));
            }
        }
        finally
        {
            AlertController.HideServerLoadIcon();
            heartbeatInvokeStarted = false;
        }
        heartBeat = null;
        if (isLate) ReinitializeHeartbeat();
        else if (isClosed) endAction?.Invoke(new OvServerMessage(), null);
        else Finish(text, endAction);
    }

    private HeartbeatRequestApi NewBeat()
    {
        DateTime time = My.Now;
        return new()
        {
            AccessToken = Guid.TryParse(Users.userLogin.accessToken, out Guid token) ? token : default,
            ClientDateTime = $"{time:s}",
            Checksum = $"{Request.ChecksumAt(time)}",
            PingPongInfo = new() { Number = LastNumber },
        };
    }

    /// <summary>Says why the task fails, even when the game no longer waits for it.</summary>
    private static void Hear(Task task) => task.ContinueWith(
        static failed => OvsDebug.Log($"The heartbeat's socket is broken. {failed.Exception!.GetBaseException().Message}"),
        default, TaskContinuationOptions.OnlyOnFaulted, TaskScheduler.Default);

    /// <summary>Closes the socket beside the game.</summary>
    public static void DisconnectClient(ClientWebSocket socket) => Task.Run(async () =>
    {
        try
        {
            using CancellationTokenSource patience = new(TimeSpan.FromSeconds(LongestExchange));
            if (socket.State == WebSocketState.Open)
                await socket.CloseAsync(WebSocketCloseStatus.NormalClosure, "Connection Disconnect", patience.Token);
        }
        catch (Exception fault) when (fault is WebSocketException or OperationCanceledException)
        {
            OvsDebug.Log($"The heartbeat's socket was gone already. {fault.Message}");
        }
        finally
        {
            socket.Dispose();
        }
    });

    /// <summary>The reply's text, later; null when the socket isn't open.</summary>
    public static Task<string?>? SendHeartbeat(HeartbeatRequestApi heartbeatRequestApi, ClientWebSocket webSocket)
    {
        if (webSocket.State != WebSocketState.Open) return null;
        byte[] message = Encoding.UTF8.GetBytes(heartbeatRequestApi.ToJson());
        return Task.Run(async () =>
        {
            // Servers know a beat by its closing brace: the message itself never ends.
            await webSocket.SendAsync(message, WebSocketMessageType.Binary, false, default);
            return await (ReceiveHeartbeatResponse(webSocket) ?? Task.FromCanceled<string?>(new(true)));
        });
    }

    /// <summary>The next message, later; one that closes the socket has no text.</summary>
    public static Task<string?>? ReceiveHeartbeatResponse(ClientWebSocket webSocket) =>
        webSocket.State != WebSocketState.Open ? null : Task.Run(async () =>
        {
            byte[] buffer = new byte[LargestReply];
            int length = 0;
            WebSocketReceiveResult part;
            do
            {
                part = await webSocket.ReceiveAsync(new ArraySegment<byte>(buffer, length, buffer.Length - length), default);
                length += part.Count;
            }
            while (!part.EndOfMessage && length < buffer.Length);
            if (part.MessageType != WebSocketMessageType.Close) return Encoding.UTF8.GetString(buffer, 0, length);
            await webSocket.CloseAsync(WebSocketCloseStatus.NormalClosure, "", default);
            return null;
        });

    private void Finish(string? text, Action<Outcome, OvQuiz?>? endAction)
    {
        OvServerMessage? error = Read(text, out OvQuiz? quiz);
        switch (error?.ErrorCode)
        {
            case ErrorCode.NonCriticalError:
                ReinitializeHeartbeat();
                break;
            case ErrorCode.Maintenance:
                Disconnect("Maintenance", error.Message);
                break;
            case ErrorCode.CriticalError:
                Disconnect(title: error.Message);
                break;
            case ErrorCode.Warning:
                // After two failed heartbeats in a row, the older way is used.
                useOldHeartbeatApi = webSocketHeartbeatAttemptFailed;
                webSocketHeartbeatAttemptFailed = true;
                if (quiz != null) CheckHeartbeat(endAction);
                else endAction?.Invoke(error, null);
                break;
            default:
                webSocketHeartbeatAttemptFailed &= error != null;
                endAction?.Invoke(error, quiz);
                break;
        }
    }

    /// <summary>Takes up what a beat brings, and gives what the server complains of. No answer is a warning, too.</summary>
    private OvServerMessage? Read(string? text, out OvQuiz? quiz)
    {
        quiz = null;
        if (text == null) Stage.Run.Log.Warning("The server did not answer a heartbeat.");
        else
            try
            {
                Reply reply = new(new Reply(text).TellOfChanges());
                OvServerMessage? told = reply.Refusal;
                quiz = TakeUp(reply);
                return told;
            }
            catch (Exception fault)
            {
                Stage.Run.Log.Error(fault);
            }
        return new(BeatFault.Translate(), ErrorCode.Warning);
    }
}
