namespace Orvane.Game.Net.Account;

/// <summary>What only the regional edition asks: captains and names, ready-made AI, payments through its channels.</summary>
public sealed partial class UserManager
{
    private SDKLogin? chinaPaymentLoginInfo;

    /// <summary>The reply's text holds a name that no one has.</summary>
    public void CreateRoleRandomNameRequest(OvsTypedActionCompletionHandler<ServerPurchase>? handler) =>
        Send(Request.Json("/WebApi/CreateUserAndAI/GetRandomName").With("argument", 0).Signed(), null, handler, nameof(RequestStarBoxStoreData));

    /// <summary>Makes the captain and the first ship.</summary>
    public void CreateRoleRequest(SimpleManager.DownloadDelegate? del, int genderType, int raceType, string starshipName, int shipDesignId) =>
        Send(Request.Get("/WebApi/CreateUserAndAI/SetUserInfoAndCreateShip").With("genderType", genderType).With("raceType", raceType)
                .With("starshipName", starshipName).With("shipDesignId", shipDesignId).Signed(),
            reply => reply.Each("Achievements", AchievementManager.Instance.ParseAchievements),
            error => del?.Invoke(error?.Message ?? "ChooseShip Success", error == null));

    public void RenameRequest(string newName, OvsTypedActionCompletionHandler<WebServerResponse>? handler)
    {
        WebServerResponse answer = new();
        Send(Request.Json("/WebApi/UserService/ChangeUserName").With("userName", newName).Signed(),
            reply =>
            {
                answer.message = reply.Text;
                answer.error = new ReplyScanner().On<OvUser>(user.MapAllDataFromUser).Scan(reply.Text);
            },
            error =>
            {
                answer.error = error ?? answer.error;
                handler?.Invoke(answer);
            });
    }

    public void RequestLoginCheck(OvsTypedActionCompletionHandler<ServerPurchase>? handler) =>
        Send(Request.Json("/WebApi/UserService/LoginCheck").With("argument", 0).Signed(), null, handler);

    /// <summary>Fetches the ready-made AI of new players.</summary>
    public void GetOneClickAIRequest(OvsDownloadCompletionHandler? handler) =>
        Send(Request.Json("/WebApi/CreateUserAndAI/GetBeginnerAI").With("argument", 0).Signed(), reply => ParseOneClickAIData(reply.Text), handler);

    public void ParseOneClickAIData(string jsonString)
    {
        if (OvJsonObject.Create<BeginnerAIListData>(jsonString) is not { } offered) return;
        if (offered.errorCode == 0) ActivityManager.Instance.UpdateBeginnerAIListData(offered);
        else AlertController.ShowAlert("Oops".Translate(), offered.errorMessage ?? "");
    }

    /// <summary>Gives one of them to a room or crew member; the argument is its id. Each callback gets its share of the reply.</summary>
    public void UseOneClickAIRequest(int argument, int beginnerAIId, Action<List<OvResourceGroup>, OvServerMessage?>? endAction,
        Action<OvServerMessage?, List<OvCharacterAction>>? endCharacterAction, Action<OvServerMessage?, List<OvRoomAction>>? endRoomAction)
    {
        OvServerMessage? refusal = null;
        Grants grants = new();
        OvActivateItem written = new();
        Send(Request.Json("/WebApi/CreateUserAndAI/UseBeginnerAI").With("argument", argument).With("BeginnerAIId", beginnerAIId).Signed(), reply =>
        {
            refusal = new ReplyScanner().On<OvActivateItem>(result => written = result).Scan(reply.Text);
            grants.Take(reply);
            reply.Each("Situation", SituationManager.Instance.ParseSituation);
            reply.Each("UserSkin", ParseUserSkin);
            reply.Each<OvUser>(user.MapAllDataFromUser);
        }, error =>
        {
            error ??= refusal;
            endAction?.Invoke(grants.Join(SharedManager.ParseRewardStrings(written.result)), error);
            endCharacterAction?.Invoke(error, written.CharacterActions);
            endRoomAction?.Invoke(error, written.RoomActions);
        });
    }

    public void GetHaoPingInvitationReward(string phoneNumber, string code, OvsTypedActionCompletionHandler<ServerPurchase>? handler) =>
        Send(Request.JsonPost("/php/activity/DoubleFestival-Reward.php").With("argument", 1).Signed().With("pf", (int)Channel.GetPlatformType())
            .With("phone", phoneNumber).With("code", code), null, handler);

    /// <summary>One of the day's offers.</summary>
    public void PurchaseCatalogForChina(int argument, OvsTypedActionCompletionHandler<ServerPurchase>? successAction) =>
        Send(Request.JsonPost("/php/activity/dailyshop-buy.php").With("argument", argument).Signed(), null, successAction);

    /// <summary>All that are left of them.</summary>
    public void PurchaseAllCatalogForChina(int argument, OvsTypedActionCompletionHandler<ServerPurchase>? successAction) =>
        Send(Request.JsonPost("/php/activity/dailyshop-buyall.php").With("argument", argument).Signed(), null, successAction, nameof(PurchaseCatalogForChina));

    /// <summary>Tells the server how the channel knows the player, before the first payment.</summary>
    public void RegisterChinaPaymentLogin(SDKLogin loginInfo, Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/UserService/UserOpenLoginAuthorize").With("externalAccountType", loginInfo.accountType)
                .With("pf", loginInfo.pf).With("channel_aid", loginInfo.channelAid).With("pay_token", loginInfo.payToken)
                .With("opentoken", loginInfo.openToken).With("openid", loginInfo.openId).With("pfkey", loginInfo.pfkey).With("openkey", loginInfo.openKey)
                .Signed("pf channel_aid pay_token openid pfkey openkey accessToken externalAccountType key").Secure(),
            null, error =>
            {
                if (error == null) chinaPaymentLoginInfo = loginInfo;
                endAction?.Invoke(error);
            }, "UserOpenLoginAuthorize");

    /// <summary>The end action gets an error and the ridudiv gained.</summary>
    public void ChinaPaymentAuthorize(Action<OvServerMessage?, int>? endAction)
    {
        if (chinaPaymentLoginInfo is not { } login)
        {
            endAction?.Invoke(new("Please sign in to the payment channel first.".Translate()), 0);
            return;
        }
        int before = 0;
        Send(Request.Post("/UserService/UserOpenPaymentAuthorize").With("openid", login.openId).Signed("clientDateTime openid key").Secure(), reply =>
        {
            before = user.Credits;
            reply.Each<OvUser>(Replace);
        }, error => endAction?.Invoke(error, error == null ? user.Credits - before : 0), "UserOpenPaymentAuthorize");
    }
}
