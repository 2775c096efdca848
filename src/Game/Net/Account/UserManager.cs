using Orvane.Game.Net.Transport;

namespace Orvane.Game.Net.Account;

/// <summary>The player's account: who is signed in, and all that the server does for them as a user.</summary>
public sealed partial class UserManager : SingletonManager<UserManager>, IOutlivesPlayer
{
    private static readonly PerRun<Session> session = new(() => new());

    /// <summary>Empty until the login. A reply may replace it, so ask for it each time.</summary>
    public OvUser user = new();

    public UserLogin userLogin = new();

    /// <summary>The player has read what happened while they were away. At the starbase nobody tells them.</summary>
    public bool isGreeted { get; private set; }

    /// <summary>Hears that a newer copy of the account has been merged into <see cref="user"/>.</summary>
    public Action? userMerged;

    /// <summary>The key by which the server knows this installation.</summary>
    public string deviceKey => DeviceKeyHelper.GetDeviceKey();

    public DeviceType deviceType => DeviceKeyHelper.GetDeviceType();

    /// <summary>The player is signed in as their fleet's starbase. What that means is asked of <see cref="My.Place"/>.</summary>
    public static bool stationLogin { get => session.Value.StationLogin; set => session.Value.StationLogin = value; }

    /// <summary>The player is in the regional league. What that means is asked of <see cref="My.Place"/>.</summary>
    public static bool leagueLogin { get => session.Value.LeagueLogin; set => session.Value.LeagueLogin = value; }

    /// <summary>The player's own record during a visit to the starbase, with the rights they have there.</summary>
    public static OvUser? OriginalOvUser { get => session.Value.OriginalOvUser; set => session.Value.OriginalOvUser = value; }

    /// <summary>Reward entries that the login brought.</summary>
    public static string loginRewardsString { get => session.Value.LoginRewards; set => session.Value.LoginRewards = value; }

    /// <summary>The questions with which the server finds out whether a human plays.</summary>
    public static OvQuiz? currentQuiz { get => session.Value.Quiz; set => session.Value.Quiz = value; }

    public static string advertisingKey { get => session.Value.AdvertisingKey; set => session.Value.AdvertisingKey = value; }

    /// <summary>The game that starts next is that of the fleet's starbase.</summary>
    public static void BoardStarbase()
    {
        stationLogin = true;
        OriginalOvUser = My.User;
    }

    /// <summary>The game that starts next is the player's own.</summary>
    public static void LeaveStarbase()
    {
        stationLogin = false;
        OriginalOvUser = null;
    }

    private sealed class Session
    {
        public bool StationLogin, LeagueLogin;
        public OvUser? OriginalOvUser;
        public OvQuiz? Quiz;
        public string LoginRewards = "", AdvertisingKey = "";
    }
}
