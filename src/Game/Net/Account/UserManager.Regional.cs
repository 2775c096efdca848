namespace Orvane.Game.Net.Account;

/// <summary>What only the regional edition asks: captains and names, ready-made AI, payments through its channels.</summary>
public sealed partial class UserManager
{
    /// <summary>The reply's text holds a name that no one has.</summary>
    public void CreateRoleRandomNameRequest(OvsTypedActionCompletionHandler<ServerPurchase>? handler) => Pending.Fail(handler);

    /// <summary>Makes the captain and the first ship.</summary>
    public void CreateRoleRequest(SimpleManager.DownloadDelegate? del, int genderType, int raceType, string starshipName, int shipDesignId) =>
        Pending.Fail(del);

    public void RenameRequest(string newName, OvsTypedActionCompletionHandler<WebServerResponse>? handler)
    {
        Pending.Note();
        handler?.Invoke(new() { error = new(Pending.Failure) });
    }

    public void RequestLoginCheck(OvsTypedActionCompletionHandler<ServerPurchase>? handler) => Pending.Fail(handler);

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
