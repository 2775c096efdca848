using Orvane.Game.Net.Transport.Requests;

namespace Orvane.Game.Net.Account;

/// <summary>What only the regional edition asks: captains and names, ready-made AI, payments through its channels.</summary>
public sealed partial class UserManager
{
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
    public void GetOneClickAIRequest(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);

    /// <summary>Gives one of them to a room or crew member; the argument is its id. Each callback gets its share of the reply.</summary>
    public void UseOneClickAIRequest(int argument, int beginnerAIId, Action<List<OvResourceGroup>, OvServerMessage?>? endAction,
        Action<OvServerMessage?, List<OvCharacterAction>>? endCharacterAction, Action<OvServerMessage?, List<OvRoomAction>>? endRoomAction)
    {
        Pending.Note();
        OvServerMessage error = new(Pending.Failure);
        endAction?.Invoke([], error);
        endCharacterAction?.Invoke(error, []);
        endRoomAction?.Invoke(error, []);
    }

    public void GetHaoPingInvitationReward(string phoneNumber, string code, OvsTypedActionCompletionHandler<ServerPurchase>? handler) =>
        Pending.Fail(handler);

    public void PurchaseCatalogForChina(int argument, OvsTypedActionCompletionHandler<ServerPurchase>? successAction) => Pending.Fail(successAction);
    public void PurchaseAllCatalogForChina(int argument, OvsTypedActionCompletionHandler<ServerPurchase>? successAction) => Pending.Fail(successAction);

    /// <summary>Tells the server how the channel knows the player, before the first payment.</summary>
    public void RegisterChinaPaymentLogin(SDKLogin loginInfo, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>The end action gets an error and the ridudiv gained.</summary>
    public void ChinaPaymentAuthorize(Action<OvServerMessage?, int>? endAction)
    {
        Pending.Note();
        endAction?.Invoke(new(Pending.Failure), 0);
    }
}
