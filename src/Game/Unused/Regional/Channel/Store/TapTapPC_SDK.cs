using Orvane.Game.Regional.Channel.Payments;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Channel.Store;

/// <summary>A store on a computer, whose launcher tells the game who plays. No build comes that way so far.</summary>
public sealed class TapTapPC_SDK : BaseChannelSDK
{
    public enum LoginType
    {
        HallLogin = 1,
        WebLogin = 2,
    }

    /// <summary>Whether the launcher has signed the player in, or a web page has to.</summary>
    public LoginType _lType { get; private set; } = LoginType.HallLogin;

    public override bool Login(Action<bool, string?>? loginCallBack)
    {
        Expect(loginCallBack);
        if (GetPlatformUserID() is { Length: > 0 } && GetToken() is { Length: > 0 }) InvokeLoginCallBack(success: true, null);
        return true;
    }

    /// <summary>The launcher gives a single argument: the player's id, a blank and the token.</summary>
    public void ParseArguments(params string[] arguments)
    {
        _lType = LoginType.WebLogin;
        if (arguments is not [var known] || known.Split(' ') is not [var id, var token]) return;
        _lType = LoginType.HallLogin;
        SetPlatformUserID(id);
        SetToken(token);
    }

    /// <summary>Only asks: there is nothing yet that would take the money.</summary>
    protected override void Prepare(ChannelPurchase purchase) => PurchaseManager.Instance.ConfirmPurchase(purchase.PromotionDesignId,
        purchase.ProductDesignId, _ => InvokePayCallBack(false));
}
