using Orvane.Game.Net.Transport;
using Orvane.Game.Social;
using Orvane.Model.Shared.Apis.Users;

namespace Orvane.Game.Net.Account;

/// <summary>One beat, as a request. HeartbeatManager.Socket.cs has those on a socket.</summary>
public sealed partial class HeartbeatManager
{
    private const string BeatFault = "Server Heartbeat update failed.";

    /// <summary>What the last beat was answered; null while one is under way.</summary>
    public OvHeartBeat? heartBeat;

    private bool heartbeatInvokeStarted;
    private Routine? heartbeatInvokeRoutine;

    private int LastNumber => (heartBeat?.number).ToNumber();

    /// <summary>The end action hears how it ended, and gets a quiz that is due. A session that is over ends in a panel instead.</summary>
    public void CheckHeartbeat(Action<Outcome, OvQuiz?>? endAction)
    {
        if (heartbeatInvokeStarted)
        {
            OvsDebug.Log("Heartbeat Invoke already started.");
            return;
        }
        lastRegisteredTime = My.DeviceTime;
        heartbeatInvokeRoutine?.Stop();
        // The quiz asks for a beat whether or not the heart was ever started.
        heartbeatInvokeRoutine = useOldHeartbeatApi || webSocket is not { } socket ? StartHeartbeat(endAction)
            : StartRoutine(CheckHeartbeatInvoke(socket, endAction));
        if (Edition.Current.HasChannel) Users.CountPresence();
        SettingsManager.Instance.AskForNewDay();
    }

    private Routine? StartHeartbeat(Action<Outcome, OvQuiz?>? endAction)
    {
        Request request = Request.Post("/UserService/HeartBeat4").Signed().Within((int)LongestExchange).Passing();
        if (heartBeat != null) request.With(new PingPongInfo { Number = LastNumber });
        heartBeat = null;
        bool isAnswered = false;
        OvQuiz? quiz = null;
        return Send(request, ended =>
        {
            if (!isAnswered && endAction == null) Disconnect();
            else if (!isAnswered) endAction!(new OvServerMessage { ErrorCode = ErrorCode.CriticalError }, null);
            else if (ended.Value == null) Disconnect(message: BeatFault.Translate());
            else if (ended.Error?.ErrorCode == ErrorCode.Maintenance) Disconnect("Maintenance", ended.Message);
            else if (ended.Error?.ErrorCode == ErrorCode.CriticalError) Disconnect(message: ended.Message);
            else endAction?.Invoke(ended, quiz);
        }, reply =>
        {
            isAnswered = true;
            quiz = TakeUp(reply);
            return reply;
        }, nameof(CheckHeartbeat));
    }

    private OvQuiz? TakeUp(Reply reply)
    {
        if (reply.Find<OvHeartBeat>() is { } answer)
        {
            heartBeat = answer;
            UserManager.Instance.SetClock(answer.time);
        }
        foreach (OvMessage line in reply.All<OvMessage>()) MessageManager.Instance.AddNewMessage(line, isPusher: true);
        OvQuiz? quiz = reply.Find<OvQuiz>();
        UserManager.currentQuiz = quiz ?? UserManager.currentQuiz;
        return quiz;
    }
}
