using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json.Nodes;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Model.Shared.Json;

namespace Orvane.Game.Net.Account;

/// <summary>
/// The regional operator's own accounts: phone numbers, codes, passwords, the check of real names. The callback gets the text
/// of the reply; how it is signed is the caller's.
/// </summary>
public sealed partial class UserManager
{
    private int chinaheartbeatcount = 1;

    private static BaseChannelSDK Channel => BaseChannelSDK.Instance;

    private static bool IsFromTap => Channel.GetPlatformType() is PlatformType.TapTap or PlatformType.TapTap_HaoYou
        or PlatformType.TapTap_4399 or PlatformType.TapTap_Tiktok or PlatformType.TapTap_Channel17;

    public void LoginExistingMvAccount(string account, string password, int type, Action<Outcome<string>>? del) =>
        AskOperator($"{Channel.phoneloginUrl}/sdk/login/login4PC.php",
            new() { ["accountType"] = type, ["account"] = account, ["pwd"] = password }, del);

    public void LoginRegisterMvAccount(string account, string email, string password, string phone, Action<Outcome<string>>? del) =>
        AskOperator($"{Channel.phoneloginUrl}/sdk/login/register.php",
            new() { ["username"] = account, ["email"] = email, ["pwd"] = password, ["phone"] = phone }, del, null);

    public void RequestVerificationCode(string phone, string time, string sign, string di, string pf, string ds,
        Action<Outcome<string>>? del) => AskOperator($"{Channel.smsUrl}/sdk/sms/getCode2.php",
            new() { ["phone"] = phone, ["time"] = time, ["sign"] = sign, ["di"] = di, ["pf"] = pf, ["ds"] = ds }, del);

    public void LoginAccountByPhoneNumber(string phone, string time, string code, string sign, string di, string pf, string ds,
        Action<Outcome<string>>? del) => AskOperator(
            Channel.phoneloginUrl + Page("/sdk/login/login4SMS2.php", "/sdk/login/login4SMS-tap.php"),
            new() { ["phone"] = phone, ["time"] = time, ["code"] = code, ["sign"] = sign, ["di"] = di, ["pf"] = pf, ["ds"] = ds }, del);

    public void LoginAccountByPasswordNumber(string phone, string time, string password, string sign, string di, string pf,
        string ds, Action<Outcome<string>>? del) => AskOperator(
            Channel.phoneloginUrl + Page("/sdk/login/login4Password.php", "/sdk/login/login4Password-tap.php"),
            new() { ["phone"] = phone, ["time"] = time, ["password"] = password, ["sign"] = sign, ["di"] = di, ["pf"] = pf, ["ds"] = ds },
            del);

    public void LoginAccountByCodeAndPasswordNumber(string phone, string time, string code, string password, string sign,
        string di, string pf, string ds,
        Action<Outcome<string>>? del) => AskOperator(
            Channel.phoneloginUrl + Page("/sdk/login/forgetPassword.php", "/sdk/login/forgetPassword-tap.php"),
            new()
            {
                ["phone"] = phone,
                ["time"] = time,
                ["code"] = code,
                ["password"] = password,
                ["sign"] = sign,
                ["di"] = di,
                ["pf"] = pf,
                ["ds"] = ds,
            }, del);

    public void RealNameAuthentication(string phone, string time, string realname, string idcard, string sign,
        Action<Outcome<string>>? del) => AskOperator(
            Channel.authenticationUrl + Page("/sdk/fcm/realname.php", "/sdk/fcm/realname-tap.php"),
            new() { ["phone"] = phone, ["time"] = time, ["realname"] = realname, ["idcard"] = idcard, ["sign"] = sign }, del);

    public void ReloadLogin(string app, string ServerID, string time, string phone, string Token, string sign,
        Action<Outcome<string>>? del) => AskOperator(
            Channel.phoneloginUrl + Page("/sdk/login/login4Token.php", "/sdk/login/login4Token-tap.php"),
            new() { ["app"] = app, ["ServerID"] = ServerID, ["time"] = time, ["phone"] = phone, ["Token"] = Token, ["sign"] = sign }, del);

    public void LoginByTapTapAccount(string openId, string time, string username, string sign, string di, string pf, string ds,
        Action<Outcome<string>>? del) => AskOperator($"{Channel.phoneloginUrl}/sdk/login/login4TapTap.php",
            new() { ["openId"] = openId, ["time"] = time, ["username"] = username, ["sign"] = sign, ["di"] = di, ["pf"] = pf, ["ds"] = ds },
            del);

    /// <summary>Some stores have pages of their own.</summary>
    private static string Page(string usual, string ofTap) => IsFromTap ? ofTap : usual;

    /// <summary>Tells the operator's statistics that somebody has come.</summary>
    public void ReportUserLoginInfo(Action<Outcome>? handler) => ReportPresence(0, handler, Channel.GetPlatformType());

    /// <summary>After so many heartbeats, one report goes to where somebody keeps statistics.</summary>
    internal void CountPresence()
    {
        if (Channel.logUrl.Length == 0 || chinaheartbeatcount++ < ActivityConfigManager.Instance.GetHeartCD()) return;
        chinaheartbeatcount = 1;
        ReportPresence(1, null, FeatureManager._pType);
    }

    private void ReportPresence(int opType, Action<Outcome>? handler, PlatformType pf)
    {
        if (Channel.logUrl.Length > 0)
            AskOperator($"{Channel.logUrl}/sdk/login/login4statue.php",
                new() { ["gameId"] = "101", ["uid"] = Channel.GetUserID(), ["opType"] = opType, ["pf"] = $"{pf}" },
                ended => handler?.Invoke(ended), isReport: true);
        else handler?.Invoke(default);
    }

    /// <summary>A failure is told with the request's name, where it has one.</summary>
    internal void AskOperator(string address, JsonObject content, Action<Outcome<string>>? del, [CallerMemberName] string? name = "",
        bool isReport = false) =>
        StartRoutine(ServerRequestJsonRoutine(null, $"UserManager:{name}", address,
            failed => del?.Invoke(new OvServerMessage((name == null ? "" : $"(UserManager:{name}) ") + failed.error)),
            reply => del?.Invoke(new(reply.xmlText)),
            message =>
            {
                message.Method = HttpMethod.Post;
                if (isReport) message.Options.Set(WebExchange.IsReport, true);
                message.Content = new StringContent(content.ToJsonString(GameJson.Options), Encoding.UTF8, "application/json");
            }));
}
