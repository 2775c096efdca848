namespace Orvane.Game.Net.Account;

/// <summary>Tells the server every minute that the player is still there.</summary>
public sealed partial class UserManager
{
    /// <summary>In seconds.</summary>
    public const int HEARTBEAT_INTERVAL = 60;

    /// <summary>By this device's clock.</summary>
    public static DateTime lastHeartbeatTime { get => session.Value.LastHeartbeat; private set => session.Value.LastHeartbeat = value; }

    /// <summary>The player looks at something else.</summary>
    public static bool lostFocus { get => session.Value.LostFocus; private set => session.Value.LostFocus = value; }

    /// <summary>With a delay the first beat comes after half a minute.</summary>
    public void InitializeHeartbeat(bool delay) => Pending.Note();

    public void ReinitializeHeartbeat() => Pending.Note();
    public void StopHeartbeatCheck(bool disconnectHub) => Pending.Note();

    /// <summary>One beat. The end action gets success, an error, a quiz that is due, and the error's code.</summary>
    public void CheckHeartbeat(DateTime clientDateTime, Action<bool, string?, OvQuiz?, ErrorCode>? endAction)
    {
        Pending.Note();
        endAction?.Invoke(false, Pending.Failure, null, ErrorCode.NoError);
    }

    public void SubmitQuiz(int quizId, string answer, Action<OvServerMessage?, ErrorCode>? endAction) => Pending.Fail(endAction);
}
