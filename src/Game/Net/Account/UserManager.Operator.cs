namespace Orvane.Game.Net.Account;

/// <summary>
/// The regional operator's own accounts: phone numbers, codes, passwords, the check of real names. The callback gets the text
/// of the reply; how it is signed is the caller's.
/// </summary>
public sealed partial class UserManager
{
    public void LoginExistingMvAccount(string account, string password, int type, SimpleManager.DownloadDelegate? del) => Pending.Fail(del);

    public void LoginRegisterMvAccount(string account, string email, string password, string phone,
        SimpleManager.DownloadDelegate? del) => Pending.Fail(del);

    public void RequestVerificationCode(string phone, string time, string sign, string di, string pf, string ds,
        SimpleManager.DownloadDelegate? del) => Pending.Fail(del);

    public void LoginAccountByPhoneNumber(string phone, string time, string code, string sign, string di, string pf, string ds,
        SimpleManager.DownloadDelegate? del) => Pending.Fail(del);

    public void LoginAccountByPasswordNumber(string phone, string time, string password, string sign, string di, string pf,
        string ds, SimpleManager.DownloadDelegate? del) => Pending.Fail(del);

    public void LoginAccountByCodeAndPasswordNumber(string phone, string time, string code, string password, string sign,
        string di, string pf, string ds, SimpleManager.DownloadDelegate? del) => Pending.Fail(del);

    public void RealNameAuthentication(string phone, string time, string realname, string idcard, string sign,
        SimpleManager.DownloadDelegate? del) => Pending.Fail(del);

    public void ReloadLogin(string app, string ServerID, string time, string phone, string Token, string sign,
        SimpleManager.DownloadDelegate? del) => Pending.Fail(del);

    public void LoginByTapTapAccount(string openId, string time, string username, string sign, string di, string pf, string ds,
        SimpleManager.DownloadDelegate? del) => Pending.Fail(del);
}
