using Orvane.LocalServer;

// An object is answered as JSON, a text as it stands.
#pragma warning disable CA1859
namespace Orvane.Game.Tests.Regional.Channel;

/// <summary>Stands for the regional operator's services, which nobody can ask here.</summary>
internal static class Operator
{
    public const string Phone = "13800138000", Code = "4711";

    private const string Token = "first token", NextToken = "next token";

    [Serves("/sdk/sms/getCode2.php", Anonymous = true)]
    private static object SendCode(string phone) => phone == Phone ? new { Code = 1 } : new { Code = -1, Msg = "Nobody is there." };

    [Serves("/sdk/login/login4SMS-tap.php", Anonymous = true)]
    private static object SignIn(string phone, string code) => phone == Phone && code == Code ? new { Code = 2 } : new { Code = -1, Msg = "The code is wrong." };

    [Serves("/sdk/login/login4Password-tap.php", Anonymous = true)]
    private static object SignInByPassword(string password) => new { Code = -9, Msg = $"There is no password yet, so {password.Length} letters are too many." };

    [Serves("/sdk/fcm/realname-tap.php", Anonymous = true)]
    private static object CheckName(string realname) => new { Code = 1, token = realname == "Una Wick" ? Token : "" };

    [Serves("/sdk/login/login4PC.php", Anonymous = true)]
    private static object SignInByName(string account, int accountType) => account == "una@meridian.example" && accountType == 2 ? "certainly" : new { Code = -1, Msg = "Who?" };

    [Serves("/sdk/login/register.php", Anonymous = true)]
    private static object Register(string username) => new { Code = 1, token = username };

    [Serves("/sdk/login/login4Token-tap.php", Anonymous = true)]
    private static object Renew(string phone, string token) => phone == Phone && token == Token ? new { Code = 1, token = NextToken } : new { Code = -1, Msg = "That was long ago." };

    [Serves("/php/activity/DoubleFestival-Reward.php")]
    private static object ThankForPraise(string phone, string code) => phone == Phone && code == Code ? new { Code = 1 } : new { Code = -1, Msg = "The code is wrong." };

    [Serves("/open/php/setting/global8.php", Anonymous = true)]
    private static object Open() => new { ActivityType = "10", ActivityInfo = new { Theme = 2, PurchasePanel = 32, DysonSphere = 7 } };

    [Serves("/closed/php/setting/global8.php", Anonymous = true)]
    private static object Close() => new { ActivityType = "0" };

    [Serves("/damaged/php/setting/global8.php", Anonymous = true)]
    private static object Mumble() => "?";
}
