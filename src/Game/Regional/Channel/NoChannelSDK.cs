using System.Globalization;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Channel;

/// <summary>The channel of a build that came to its player without one. It signs nobody in and takes no money.</summary>
public sealed class NoChannelSDK : BaseChannelSDK
{
    public override bool Login(Action<bool, string?>? loginCallBack) => false;

    /// <summary>Shows the price as a channel would, and then gives the goods away.</summary>
    public override void Purchase(string promotionDesignId, string productDesignId, int amount, string desc, string ext, string packageName, Action<bool>? callback)
    {
        base.Purchase(promotionDesignId, productDesignId, amount, desc, ext, packageName, callback);
        OvPromotionDesign? offer = int.TryParse(promotionDesignId, CultureInfo.InvariantCulture, out int id) ? PromotionManager.Instance.GetPromotionDesignByID(id) : null;
        AlertController.ShowOptionPanel(packageName, "The price would be {0}, but this till is only for show: no money is taken.".Translate($"<color=yellow>{Till.PriceOf(desc)}</color>"), isTaken =>
        {
            if (isTaken) Till.Order(desc, offer, ended => InvokePayCallBack(ended.Succeeded));
            else InvokePayCallBack(false);
        }, "OK".Translate(), "Cancel".Translate());
    }
}
