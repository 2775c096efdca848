using System.Collections;
using System.Globalization;
using System.Net.WebSockets;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;

namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>
/// Keeps the socket open that brings the regional server's notices. From time to time it asks whether the server is still there,
/// and connects again when that stays without an answer.
/// </summary>
public sealed class ChinaWebSocketManager : SingletonManager<ChinaWebSocketManager>
{
    private const int _heartBeatInterval = 15, _packetLossNum = 3;
    private const float LongestAnswer = 5;

    private readonly IdGenerator ids = new();
    private TextSocket socket = null!;
    private MessageDispatcher dispatcher = null!;
    private Action? disconnect;
    private Routine? heartbeat;
    private int _packetLossCount, userId;

    /// <summary>Once it has been connected for whoever plays, it sees to the next connections itself.</summary>
    public bool IsInitialized() => disconnect != null && userId == UserManager.Instance.userLogin.UserId;

    public void Connect()
    {
        disconnect?.Invoke();
        CancellationTokenSource end = new();
        disconnect = end.Cancel;
        userId = UserManager.Instance.userLogin.UserId;
        _ = RunConnection(socket = new(), dispatcher = new(Stage.Run), end.Token);
        heartbeat ??= Run(SendHeartbeats());
    }

    /// <summary>Asks the server. Without an answer that can be read there is none.</summary>
    public void Call<T>(BaseMessage request, Action<T?> answered) where T : BaseMessage => Run(Ask(request, answered));

    protected override void onDestroySingleton() => disconnect?.Invoke();

    private static Uri Address()
    {
        string own = Configuration.Deployment.OperatorNotices, token = UserManager.Instance.userLogin.accessToken;
        DateTime time = My.Now;
        UriBuilder address = new(own.Length > 0 ? own : $"{Configuration.Instance.SSLServerURL}/messageSocket")
        {
            Query = string.Create(CultureInfo.InvariantCulture,
                $"accessToken={token}&userId={UserManager.Instance.userLogin.UserId}&checksum={Request.ChecksumAt(time)}&clientDateTime={time:s}"),
        };
        address.Scheme = address.Scheme is "https" or "wss" ? "wss" : "ws";
        return address.Uri;
    }

    private async Task RunConnection(TextSocket current, MessageDispatcher answers, CancellationToken end)
    {
        Uri address = Address();
        try
        {
            await Task.Run(() => current.Talk(address, static () => { }, answers.Dispatch, end), end).ConfigureAwait(false);
        }
        catch (Exception error) when (error is WebSocketException or HttpRequestException or IOException or OperationCanceledException)
        {
            OvsDebug.LogWarning($"The message socket has closed. {error.Message}");
        }
        answers.Close();
    }

    private IEnumerator SendHeartbeats()
    {
        while (true)
        {
            yield return Yielders.Get(_heartBeatInterval);
            Call<S2C_HeartBeat_Ack>(new C2S_HeartBeat_Req(), answer =>
            {
                _packetLossCount = answer == null ? _packetLossCount + 1 : 0;
                // An open socket may be dead, too: with the next sign-ins the server forgets the token by which it was opened.
                if (_packetLossCount >= _packetLossNum) Connect();
            });
        }
    }

    private IEnumerator Ask<T>(BaseMessage request, Action<T?> answered) where T : BaseMessage
    {
        MessageDispatcher answers = dispatcher;
        request.TypeName = request.GetType().Name;
        request.ReqId = ids.Generate(userId, Stage.Run.Time.GetUtcNow());
        Task<string?> answer = answers.AddTask(request.ReqId);
        socket.Send(request.ToJson());
        using (Stage.Run.UnderWay.Add(answer))
        {
            double latest = Stage.Clock.RealNow + LongestAnswer;
            yield return Wait.Until(() => answer.IsCompleted || Stage.Clock.RealNow >= latest);
        }
        answers.RemoveTask(request.ReqId);
        answered(answer.IsCompletedSuccessfully && answer.Result is { } text ? MessageDispatcher.Read<T>(text) : null);
    }
}
