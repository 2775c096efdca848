using System.Globalization;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Channel;

/// <summary>A purchase ends once, in <see cref="InvokePayCallBack"/>. No channel that can be had here takes money.</summary>
public abstract partial class BaseChannelSDK
{
    private Action<bool>? payCallBack;

    public virtual bool TakesMoney => false;

    /// <summary>
    /// Shows the price as a shop would, and then gives the goods away. The amount is in hundredths. The callback hears once whether the
    /// player has got them.
    /// </summary>
    public virtual void Purchase(string promotionDesignId, string productDesignId, int amount, string desc, string ext, string packageName,
        Action<bool>? callback)
    {
        payCallBack = callback;
        OvPromotionDesign? offer = int.TryParse(promotionDesignId, CultureInfo.InvariantCulture, out int id) ? PromotionManager.Instance.GetPromotionDesignByID(id) : null;
        AlertController.ShowOptionPanel(packageName, "The price would be {0}, but this till is only for show: no money is taken.".Translate($"<color=yellow>{Till.PriceOf(desc)}</color>"), isTaken =>
        {
            if (isTaken) Till.Order(desc, offer, ended => InvokePayCallBack(ended.Succeeded));
            else InvokePayCallBack(false);
        }, "OK".Translate(), "Cancel".Translate());
    }

    public void InvokePayCallBack(bool success)
    {
        Action<bool>? asked = payCallBack;
        payCallBack = null;
        asked?.Invoke(success);
    }

    /// <summary>The screen that asked is gone; the purchase itself goes on.</summary>
    public void CancelPayCallBack() => payCallBack = null;
}
