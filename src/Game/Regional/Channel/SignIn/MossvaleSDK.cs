using Orvane.Game.Net.Account;
using Orvane.Game.Settings.Account;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>The operator's channel where it can't write to phones: its accounts have names and passwords.</summary>
public sealed class MossvaleSDK : BaseChannelSDK
{
    private const int ByName = 1, ByEmail = 2;

    public override bool Login(Action<bool, string?>? loginCallBack)
    {
        Expect(loginCallBack);
        if (GetToken() is { Length: > 0 } token && token == LoadToken()) return false;
        MvLoginPanel.Open(this);
        return true;
    }

    public void SignIn(string account, string password, Action<Outcome> ended) =>
        UserManager.Instance.LoginExistingMvAccount(account, password, TestEmail.IsEmail(account) ? ByEmail : ByName,
            answer => Finish(answer, ended));

    /// <summary>Whoever registers is signed in, too.</summary>
    public void Register(string account, string email, string password, string phone, Action<Outcome> ended) =>
        UserManager.Instance.LoginRegisterMvAccount(account, email, password, phone, answer => Finish(answer, ended));

    private void Finish(Outcome<string> answer, Action<Outcome> ended)
    {
        OperatorReply reply = OperatorReply.Read(answer);
        ended(reply.SignsIn ? default(Outcome) : new OvServerMessage(reply.Msg));
        if (!reply.SignsIn) return;
        SetToken(reply.Token);
        StoredData.ClearPlayerPrefVersionNumbers();
        MvRegisterLoginPanel.Shown?.CloseMenu();
        MvLoginPanel.Shown?.CloseMenu(null);
        InvokeLoginCallBack(success: true, null);
    }
}
