namespace Orvane.Game.Engine.Shared;

/// <summary>The server's clock, and durations as short texts.</summary>
public sealed partial class SharedManager
{
    /// <summary>The server's time in UTC. While a replay runs, those who ask for it get the time of that battle.</summary>
    public DateTime CurrentTime(bool checkBattleTime = false)
    {
        if (checkBattleTime) Pending.Note();
        return GameRun.Current.Time.GetUtcNow().UtcDateTime + UserManager.Instance.user.serverTimeDiff;
    }

    public string ConvertTimeToString(int time, TimeFormat format = TimeFormat.Suffix, bool showSeconds = true) => Pending.Noted("");

    /// <summary>The age of a chat message.</summary>
    public string ConvertTimeToChatDateString(int time, bool twoWeekCap = true) => Pending.Noted("");

    /// <summary>How long a fleet member has been away.</summary>
    public string ConvertTimeToInactivityDateString(int days) => Pending.Noted("");
}
