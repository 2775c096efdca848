using Orvane.Game.Adventure;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Transport.Requests;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Popups;

namespace Orvane.Game.Net.Account;

/// <summary>What only the regional edition asks: captains and names, ready-made AI, payments through its channels.</summary>
public sealed partial class UserManager
{
    private SDKLogin? chinaPaymentLoginInfo;

    /// <summary>The reply's text holds a name that no one has.</summary>
    public void CreateRoleRandomNameRequest(Action<Outcome<string>>? handler) =>
        Send(Request.Json("/WebApi/CreateUserAndAI/GetRandomName").With("argument", 0).Signed(), handler, TextOf, nameof(RequestStarBoxStoreData));

    /// <summary>Makes the captain and the first ship.</summary>
    public void CreateRoleRequest(Action<Outcome>? del, int genderType, int raceType, string starshipName, int shipDesignId) =>
        Send(Request.Get("/WebApi/CreateUserAndAI/SetUserInfoAndCreateShip").With("genderType", genderType).With("raceType", raceType)
                .With("starshipName", starshipName).With("shipDesignId", shipDesignId).Signed(),
            del, reply => reply.Each("Achievements", AchievementManager.Instance.ParseAchievements));

    public void RenameRequest(string newName, Action<Outcome>? handler) =>
        Send(Request.Json("/WebApi/UserService/ChangeUserName").With("userName", newName).Signed(), handler, reply => reply.Each<OvUser>(user.MapAllDataFromUser));

    public void RequestLoginCheck(Action<Outcome<string>>? handler) =>
        Send(Request.Json("/WebApi/UserService/LoginCheck").With("argument", 0).Signed(), handler, TextOf);

    /// <summary>Fetches the ready-made AI of new players.</summary>
    public void GetOneClickAIRequest(OvsDownloadCompletionHandler? handler) =>
        Send(Request.Json("/WebApi/CreateUserAndAI/GetBeginnerAI").With("argument", 0).Signed(), handler, reply => ParseOneClickAIData(reply.Text));

    public void ParseOneClickAIData(string jsonString)
    {
        if (OvJsonObject.Create<BeginnerAIListData>(jsonString) is not { } offered) return;
        if (offered.errorCode == 0) ActivityManager.Instance.UpdateBeginnerAIListData(offered);
        else AlertController.ShowAlert("Oops".Translate(), offered.errorMessage ?? "");
    }

    /// <summary>Gives one of them to a room or crew member; the argument is its id. Each callback gets its share of the reply.</summary>
    public void UseOneClickAIRequest(int argument, int beginnerAIId, Action<Outcome<List<OvResourceGroup>>>? endAction,
        Action<Outcome<List<OvCharacterAction>>>? endCharacterAction, Action<Outcome<List<OvRoomAction>>>? endRoomAction)
    {
        Grants grants = new();
        Send(Request.Json("/WebApi/CreateUserAndAI/UseBeginnerAI").With("argument", argument).With("BeginnerAIId", beginnerAIId).Signed(), ended =>
        {
            OvActivateItem written = ended.Value ?? new();
            endAction?.Invoke(new(grants.Join(OvResourceGroup.ParseRewardStrings(written.result)), ended.Error));
            endCharacterAction?.Invoke(new(written.CharacterActions, ended.Error));
            endRoomAction?.Invoke(new(written.RoomActions, ended.Error));
        }, reply =>
        {
            grants.Take(reply);
            reply.Each("Situation", SituationManager.Instance.ParseSituation);
            reply.Each("UserSkin", ParseUserSkin);
            reply.Each<OvUser>(user.MapAllDataFromUser);
            return reply.Find<OvActivateItem>();
        });
    }

    public void GetHaoPingInvitationReward(string phoneNumber, string code, Action<Outcome<string>>? handler) =>
        Send(Request.JsonPost("/php/activity/DoubleFestival-Reward.php").With("argument", 1).Signed().With("pf", (int)Channel.GetPlatformType())
            .With("phone", phoneNumber).With("code", code), handler, TextOf);

    /// <summary>One of the day's offers.</summary>
    public void PurchaseCatalogForChina(int argument, Action<Outcome<string>>? successAction) =>
        Send(Request.JsonPost("/php/activity/dailyshop-buy.php").With("argument", argument).Signed(), successAction, TextOf);

    /// <summary>All that are left of them.</summary>
    public void PurchaseAllCatalogForChina(int argument, Action<Outcome<string>>? successAction) =>
        Send(Request.JsonPost("/php/activity/dailyshop-buyall.php").With("argument", argument).Signed(), successAction, TextOf, nameof(PurchaseCatalogForChina));

    /// <summary>Tells the server how the channel knows the player, before the first payment.</summary>
    public void RegisterChinaPaymentLogin(SDKLogin loginInfo, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/UserOpenLoginAuthorize").With("externalAccountType", loginInfo.accountType)
                .With("pf", loginInfo.pf).With("channel_aid", loginInfo.channelAid).With("pay_token", loginInfo.payToken)
                .With("opentoken", loginInfo.openToken).With("openid", loginInfo.openId).With("pfkey", loginInfo.pfkey).With("openkey", loginInfo.openKey)
                .Signed("pf channel_aid pay_token openid pfkey openkey accessToken externalAccountType key").Secure(), ended =>
            {
                if (ended.Succeeded) chinaPaymentLoginInfo = loginInfo;
                endAction?.Invoke(ended);
            }, name: "UserOpenLoginAuthorize");

    /// <summary>Brings the ridudiv gained.</summary>
    public void ChinaPaymentAuthorize(Action<Outcome<int>>? endAction)
    {
        if (chinaPaymentLoginInfo is not { } login)
        {
            endAction?.Invoke(new OvServerMessage("Please sign in to the payment channel first.".Translate()));
            return;
        }
        Send(Request.Post("/UserService/UserOpenPaymentAuthorize").With("openid", login.openId).Signed("clientDateTime openid key").Secure(), endAction, reply =>
        {
            int before = user.Credits;
            reply.Each<OvUser>(Replace);
            return user.Credits - before;
        }, "UserOpenPaymentAuthorize");
    }

    private static string TextOf(Reply reply) => reply.Text;
}
