using System.Globalization;
using Orvane.Game.Regional.Channel.Payments;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Channel;

/// <summary>
/// A purchase goes from the player's wish to a number of its own, to the pay app and then to the server, which gives the goods for that
/// number. It ends once, in <see cref="InvokePayCallBack"/>, and as paid only when the server has answered. No channel that can be had here
/// takes money.
/// </summary>
public abstract partial class BaseChannelSDK
{
    private Action<bool>? payCallBack;

    public virtual bool TakesMoney => false;

    /// <summary>The amount is in hundredths. The callback hears once whether the player has got the goods.</summary>
    public void Purchase(string promotionDesignId, string productDesignId, int amount, string desc, string ext,
        string packageName, Action<bool>? callback)
    {
        // There is one purchase at a time, and whoever began another one still waits.
        InvokePayCallBack(false);
        payCallBack = callback;
        Prepare(new(promotionDesignId, productDesignId, amount, desc, ext, packageName));
    }

    public void InvokePayCallBack(bool success)
    {
        Action<bool>? asked = payCallBack;
        payCallBack = null;
        asked?.Invoke(success);
    }

    /// <summary>The screen that asked is gone; the purchase itself goes on.</summary>
    public void CancelPayCallBack() => payCallBack = null;

    /// <summary>Gets a number for the purchase and has it paid. Here the game makes one up that nobody else has.</summary>
    protected virtual void Prepare(ChannelPurchase purchase) =>
        Pay(purchase with { Number = MD5Encrypt16($"{GetTimeStampSecond()}{Guid.NewGuid()}") });

    protected void Pay(ChannelPurchase purchase) => Native.Pay(purchase, isPaid =>
    {
        OvPromotionDesign? offer = int.TryParse(purchase.PromotionDesignId, CultureInfo.InvariantCulture, out int id)
            ? PromotionManager.Instance.GetPromotionDesignByID(id) : null;
        if (isPaid) Till.Claim(purchase.ProductId, offer, ended => InvokePayCallBack(ended.Succeeded), purchase.Number);
        else InvokePayCallBack(false);
    });
}
