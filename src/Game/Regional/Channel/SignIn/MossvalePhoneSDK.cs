using System.Collections;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>The operator's own channel: its accounts are phone numbers. What signed the player in once renews itself at the next start.</summary>
public sealed class MossvalePhoneSDK : BaseChannelSDK
{
    private const string App = "888", ServerId = "666";
    private const float GreetingSeconds = 3;

    private Routine? greeting;

    public override bool Login(Action<bool, string?>? loginCallBack)
    {
        Expect(loginCallBack);
        greeting?.Stop();
        string storedToken = LoadToken(), storedNumber = LoadPhoneNumber();
        bool isKnown = storedToken.Length > 0 && storedNumber.Length > 0 && !isLogout;
        if (isKnown && string.IsNullOrEmpty(GetToken()))
        {
            SetPhoneNumber(storedNumber);
            SetToken(storedToken);
            Greet();
        }
        else if (isKnown && GetToken() == storedToken) ReloadLogin();
        else LoginPage();
        return true;
    }

    /// <summary>Somebody else wants to play.</summary>
    public void SwitchAccountLogin()
    {
        greeting?.Stop();
        AutoLoginPanel.Shown?.CloseMenu();
        LoginPage();
    }

    /// <summary>The operator has let the player in.</summary>
    public void AccountLogin(string token)
    {
        SetToken(token);
        StoredData.ClearPlayerPrefVersionNumbers();
        MvPhoneLoginPanel.Shown?.CloseMenu();
        SavePhoneNumber(phoneNumber);
        SaveToken(token);
        InvokeLoginCallBack(true, null);
    }

    private void LoginPage()
    {
        isLogout = false;
        MvPhoneLoginPanel.Open(this);
    }

    private void Greet()
    {
        AutoLoginPanel.Open(new Greeting(phoneNumber, SwitchAccountLogin));
        greeting = Run(Renew());

        IEnumerator Renew()
        {
            yield return Yielders.Get(GreetingSeconds);
            AutoLoginPanel.Shown?.CloseMenu();
            ReloadLogin();
        }
    }

    private void ReloadLogin()
    {
        string token = GetToken() ?? "", time = OperatorSign.Now();
        string sign = MD5Encrypt32(Configuration.Deployment.OperatorWords.Renewal + App + ServerId + time + phoneNumber + token);
        UserManager.Instance.ReloadLogin(App, ServerId, time, phoneNumber, token, sign, ReloadLoginResult);
    }

    private void ReloadLoginResult(Outcome<string> ended)
    {
        OperatorReply reply = OperatorReply.Read(ended);
        if (reply.SignsIn) AccountLogin(reply.Token);
        else if (reply.WantsName) MvAuthenticationPanel.Open(this);
        else AlertController.ShowAlert("Oops".Translate(), reply.Msg, closeAction: SwitchAccountLogin);
    }
}
