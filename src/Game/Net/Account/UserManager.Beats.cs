using System.Globalization;
using Orvane.Model.Shared.Apis.Users;

namespace Orvane.Game.Net.Account;

/// <summary>One beat, as a request. UserManager.Socket.cs has those on a socket.</summary>
public sealed partial class UserManager
{
    private const string BeatFault = "Server Heartbeat update failed.";

    /// <summary>What the last beat was answered; none while one is under way.</summary>
    public OvHeartBeat? heartBeat;

    private bool heartbeatInvokeStarted;
    private Routine? heartbeatInvokeRoutine;

    private int LastNumber => int.TryParse(heartBeat?.number, CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>The end action gets success, an error, a quiz that is due, and the error's code. A session that is over ends in a panel instead.</summary>
    public void CheckHeartbeat(DateTime clientDateTime, Action<bool, string?, OvQuiz?, ErrorCode>? endAction)
    {
        if (heartbeatInvokeStarted)
        {
            OvsDebug.Log("Heartbeat Invoke already started.");
            return;
        }
        lastRegisteredTime = DeviceTime;
        heartbeatInvokeRoutine?.Stop();
        // The quiz asks for a beat whether or not the heart was ever started.
        heartbeatInvokeRoutine = useOldHeartbeatApi || webSocket is not { } socket ? Beat(endAction)
            : StartRoutine(CheckHeartbeatInvoke(clientDateTime, socket, endAction));
        if (Configuration.isChinaBuild) CountPresence();
        RefreshDateHelper.ShouldRefresh("LiveOpsRefresh", 0, 0, () =>
        {
            SettingsManager.Instance.liveOpsDownloaded = false;
            this.AskUntilAnswered(SettingsManager.Instance.DownloadLiveOps);
            return true;
        });
    }

    private Routine? Beat(Action<bool, string?, OvQuiz?, ErrorCode>? endAction)
    {
        Request request = Request.Post("/UserService/HeartBeat4").Signed();
        if (heartBeat != null) request.With(new PingPongInfo { Number = LastNumber });
        heartBeat = null;
        bool isRead = false;
        OvQuiz? quiz = null;
        return Ask(request, reply =>
        {
            quiz = TakeUp(reply);
            isRead = true;
        }, (reply, error) =>
        {
            if (reply == null && endAction == null) Disconnect();
            else if (reply == null) endAction!(false, null, null, ErrorCode.CriticalError);
            else if (!isRead) Disconnect(message: BeatFault.Translate());
            else if (error?.ErrorCode == ErrorCode.Maintenance) Disconnect("Maintenance", error.Message);
            else if (error?.ErrorCode == ErrorCode.CriticalError) Disconnect(message: error.Message);
            else endAction?.Invoke(error == null, error?.Message, quiz, error?.ErrorCode ?? ErrorCode.NoError);
        }, nameof(CheckHeartbeat));
    }

    private OvQuiz? TakeUp(Reply reply)
    {
        reply.Each<OvHeartBeat>(answer => heartBeat = answer);
        OvQuiz? quiz = reply.Find<OvQuiz>();
        currentQuiz = quiz ?? currentQuiz;
        return quiz;
    }
}
