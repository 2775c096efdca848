using Orvane.Game.Regional.Channel.Payments;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Channel.Store;

/// <summary>A publisher's build from the store: who plays, what is paid and how the captain does are the store's matters.</summary>
public sealed class TapTapSDK : BaseChannelSDK
{
    private const string None = "无", ServerName = "tap服";

    public override bool Login(Action<bool, string?>? loginCallBack)
    {
        Expect(loginCallBack);
        if (string.IsNullOrEmpty(GetToken()) || string.IsNullOrEmpty(GetPlatformUserID())) Native.Login(SignedIn);
        else InvokeLoginCallBack(success: true, null);
        return true;
    }

    /// <summary>Each store wants to hear of the captain in its own way.</summary>
    public override void ReportRoleInfo(ReportRoleType tp)
    {
        if (GetPlatformUserID() is not { Length: > 0 } storeId) return;
        bool isNew = tp == ReportRoleType.CreateRole;
        OvUser user = My.User;
        string level = $"{My.ShipIfAny?.ShipDesign?.ShipLevel ?? 1}";
        string id = GetUserID() ?? "";
        string rank = isNew ? None : PromotionManager.Instance.GetCurrentVipLevel()?.Title ?? None;
        if (GetPlatformType() != PlatformType.TapTap_Channel17)
        {
            Native.ReportRole("1", id, storeId, level, rank, user.Name, ServerName);
            return;
        }
        string fleet = My.Fleet?.AllianceName is { Length: > 0 } name ? name : None;
        Native.ReportRole($"{(int)tp}", "1", id, isNew ? "0" : level, rank, user.Name, ServerName, $"{user.RaceType}",
            fleet, $"{My.Purse.Ridudiv}",
            $"{GetTimeStampSecond(user.CreationDate)}", $"{(tp == ReportRoleType.UpdateRole ? GetTimeStampSecond() : 0)}");
    }

    public override void joinQQGroup() => JoinGroup();
    public override void Comment() => Native.OpenReviews();

    /// <summary>The server says first whether the player can have it, so that nobody pays for nothing.</summary>
    protected override void Prepare(ChannelPurchase purchase) =>
        PurchaseManager.Instance.ConfirmPurchase(purchase.PromotionDesignId, purchase.ProductDesignId,
            AlertController.WaitThen(() => base.Prepare(purchase), () => InvokePayCallBack(false)));

    private void SignedIn(Outcome<StoreUser> ended)
    {
        if (ended.Succeeded) SetToken(ended.Value.Token);
        InvokeLoginCallBack(ended.Succeeded, ended.Succeeded ? null : ended.Message);
    }
}
