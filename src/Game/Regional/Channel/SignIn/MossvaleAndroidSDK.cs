using System.Collections;
using System.Globalization;
using System.Text.Json.Nodes;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel.Payments;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>
/// The operator's own channel: its accounts are phone numbers. What signed the player in once renews itself at the next start.
/// </summary>
public class MossvaleAndroidSDK : BaseChannelSDK
{
    private const string App = "888", ServerId = "666";
    private const float GreetingSeconds = 3;

    private Routine? greeting;

    /// <summary>How the operator knows the player.</summary>
    public virtual string Account => phoneNumber;

    /// <summary>Stands in the names of the pages where a store has its own.</summary>
    protected virtual string PageMark => "";

    protected virtual string NameToGreet => Greeting.OfPhone(phoneNumber);

    public override bool Login(Action<bool, string?>? loginCallBack)
    {
        Expect(loginCallBack);
        greeting?.Stop();
        string storedToken = LoadToken();
        bool isKnown = storedToken.Length > 0 && !isLogout && LoadAccount();
        if (isKnown && string.IsNullOrEmpty(GetToken()))
        {
            SetToken(storedToken);
            ShowGreeting();
        }
        else if (isKnown && GetToken() == storedToken) ReloadLogin();
        else LoginPage();
        return true;
    }

    /// <summary>Called when somebody else wants to play.</summary>
    public virtual void SwitchAccountLogin()
    {
        greeting?.Stop();
        AutoLoginPanel.Shown?.CloseMenu();
        LoginPage();
    }

    /// <summary>Called when the operator has let the player in.</summary>
    public void AccountLogin(string token)
    {
        SetToken(token);
        StoredData.ClearPlayerPrefVersionNumbers();
        MvPhoneLoginPanel.Shown?.CloseMenu(null);
        SaveAccount();
        SaveToken(token);
        InvokeLoginCallBack(success: true, null);
    }

    protected virtual void LoginPage()
    {
        isLogout = false;
        MvPhoneLoginPanel.Open(this);
    }

    /// <summary>False when the device remembers nobody.</summary>
    protected virtual bool LoadAccount()
    {
        SetPhoneNumber(LoadPhoneNumber());
        return phoneNumber.Length > 0;
    }

    protected virtual void SaveAccount() => SavePhoneNumber(phoneNumber);

    protected override void Prepare(ChannelPurchase purchase)
    {
        if (FeatureManager.IsPublicTest)
        {
            AlertController.ShowAlert("Oops".Translate(), "该版本暂不支持支付".Translate());
            InvokePayCallBack(false);
        }
        else MvBankPayPanel.Open(new Bill(purchase.Amount, type => paymentMv(purchase, type), () => InvokePayCallBack(false)));
    }

    /// <summary>The operator gives the purchase its number.</summary>
    private void paymentMv(ChannelPurchase purchase, pType type)
    {
        JsonObject wish = new()
        {
            ["gameId"] = GameId,
            ["token"] = GetToken(),
            ["description"] = purchase.PackageName,
            ["productId"] = purchase.ProductId,
            ["amount"] = 1,
            ["price"] = purchase.Amount,
            ["t"] = GetTimeStampSecond().ToString(CultureInfo.InvariantCulture),
            ["ext"] = purchase.Ext,
        };
        string sign = Checksums.Md5Sum($"{Configuration.Deployment.OperatorWords.Payment}&{GetSignString(wish)}");
        wish["PlatformType"] = (int)GetPlatformType();
        wish["sign"] = sign;
        string page = type == pType.ZFB ? Configuration.Deployment.AlipayPayments : Configuration.Deployment.WeChatPayments;
        MvBankPayPanel? panel = MvBankPayPanel.Shown;
        // Where the game is developed the operator has other pages, too.
        UserManager.Instance.AskOperator($"{purchaseUrl}{page}{PageMark}{(FeatureManager.ServerType() == "0" ? "t" : "")}.php", wish,
            ended =>
            {
                // Whoever has closed the panel meanwhile has called the purchase off.
                if (panel.Exists() && panel.isShown) Numbered(panel, purchase, ended);
            });
    }

    private void Numbered(MvBankPayPanel panel, ChannelPurchase purchase, Outcome<string> ended)
    {
        if (!ended.Succeeded)
        {
            panel.PurchaseButtonUnlock();
            return;
        }
        OperatorReply reply = OperatorReply.Read(ended);
        string number = reply.In("data", "prepayid") is { Length: > 0 } prepaid ? prepaid : reply.In("data", "orderInfo");
        if (reply.IsYes && number.Length > 0)
        {
            panel.CloseMenu(null);
            Pay(purchase with { Number = number });
            return;
        }
        AlertController.ShowAlert("Oops".Translate(), reply.Msg);
        panel.CloseMenu();
    }

    private void ShowGreeting()
    {
        AutoLoginPanel.Open(new Greeting(NameToGreet, SwitchAccountLogin));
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
        string token = GetToken() ?? "";
        string time = OperatorSign.Now();
        string sign = Checksums.Md5Sum(Configuration.Deployment.OperatorWords.Renewal + App + ServerId + time + Account + token);
        UserManager.Instance.ReloadLogin(App, ServerId, time, Account, token, sign, ReloadLoginResult);
    }

    private void ReloadLoginResult(Outcome<string> ended)
    {
        OperatorReply reply = OperatorReply.Read(ended);
        if (reply.SignsIn) AccountLogin(reply.Token);
        else if (reply.WantsName) MvAuthenticationPanel.Open(this);
        else AlertController.ShowAlert("Oops".Translate(), reply.Msg, closeAction: SwitchAccountLogin);
    }
}
