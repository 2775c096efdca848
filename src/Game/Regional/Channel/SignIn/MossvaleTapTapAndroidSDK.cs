using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel.Store;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>The operator's game from the store: players sign in by phone, or as the store knows them.</summary>
public sealed class MossvaleTapTapAndroidSDK : MossvaleAndroidSDK
{
    private StoreUser? storeUser;

    public override string Account => storeUser?.OpenId ?? base.Account;

    protected override string GameId => "102";
    protected override string PageMark => "-tap";
    protected override string NameToGreet => storeUser == null ? base.NameToGreet : Greeting.OfStore(storeUser.Name);

    /// <summary>Signs in as the store knows the player. The action runs when that is over, however it ended.</summary>
    public void SDKLogin(Action ended) => Native.Login(found =>
    {
        if (!found.Succeeded)
        {
            ShowReason(found.Message);
            ended();
            return;
        }
        OperatorWords words = Configuration.Deployment.OperatorWords;
        string time = OperatorSign.Now();
        string id = found.Value.OpenId;
        string name = found.Value.Name;
        string platform = $"{GetPlatformType()}";
        string sign = Checksums.Md5Sum(words.SignInByStore + id + name + time);
        string deviceSign = Checksums.Md5Sum(words.SignInByStore + id + time + words.StoreDevice + platform);
        UserManager.Instance.LoginByTapTapAccount(id, time, name, sign, words.StoreDevice, platform, deviceSign, answer =>
        {
            ended();
            OperatorReply reply = OperatorReply.Read(answer);
            if (reply.SignsIn || reply.WantsName) storeUser = found.Value;
            if (reply.SignsIn) AccountLogin(reply.Token);
            else if (reply.WantsName) MvAuthenticationPanel.Open(this);
            else ShowReason(reply.Msg);
        });
    });

    /// <summary>The store knew no captain yet when they first signed in. The next start greets them by name.</summary>
    public override void ReportRoleInfo(ReportRoleType tp)
    {
        base.ReportRoleInfo(tp);
        if (storeUser != null && My.User.Name is { Length: > 0 } name && name != storeUser.Name)
            SaveStoreUser(storeUser = storeUser with { Name = name });
    }

    /// <summary>Nothing of the one who was greeted stays.</summary>
    public override void SwitchAccountLogin()
    {
        SetToken(null);
        SetUserID(null);
        SetPlatformUserID(null);
        base.SwitchAccountLogin();
    }

    public override void joinQQGroup() => JoinGroup();
    public override void Comment() => Native.OpenReviews();

    protected override void LoginPage()
    {
        storeUser = null;
        base.LoginPage();
    }

    protected override bool LoadAccount()
    {
        storeUser = LoadStoreUser();
        return storeUser != null || base.LoadAccount();
    }

    protected override void SaveAccount()
    {
        if (storeUser == null) base.SaveAccount();
        else SaveStoreUser(storeUser);
    }

    private static void ShowReason(string reason) => AlertController.ShowAlert("您好".Translate(), reason);
}
