using Orvane.Game.Regional.Channel.Payments;

namespace Orvane.Game.Store.Payments;

/// <summary>Payments through the regional channel, which has its own account of the player.</summary>
public sealed partial class PurchaseManager
{
    private SDKLogin? chinaPaymentLoginInfo;

    /// <summary>Tells the server how the channel knows the player, before the first payment.</summary>
    public void RegisterChinaPaymentLogin(SDKLogin loginInfo, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/UserOpenLoginAuthorize").With("externalAccountType", loginInfo.accountType)
                .With("pf", loginInfo.pf).With("channel_aid", loginInfo.channelAid).With("pay_token", loginInfo.payToken)
                .With("opentoken", loginInfo.openToken).With("openid", loginInfo.openId).With("pfkey", loginInfo.pfkey)
                .With("openkey", loginInfo.openKey)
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
        Send(Request.Post("/UserService/UserOpenPaymentAuthorize").With("openid", login.openId).Signed("clientDateTime openid key")
            .Secure(), endAction, static reply => (reply.Find<OvUser>() ?? My.User).Credits - My.User.Credits, "UserOpenPaymentAuthorize");
    }
}
