namespace Orvane.Game.Regional.Channel;

/// <summary>
/// A purchase ends once, in <see cref="InvokePayCallBack"/>: when the channel and the server both say that it was paid, or
/// when one of them says no.
/// </summary>
public abstract partial class BaseChannelSDK
{
    public bool isClientPayCallback, isServerPayCallback;

    /// <summary>The server has sent what was bought.</summary>
    public bool isHavePurchaseMessages;

    private Action<bool>? payCallBack;

    /// <summary>The amount is in hundredths. The callback hears once whether it was paid.</summary>
    public virtual void Purchase(string promotionDesignId, string productDesignId, int amount, string desc, string ext, string packageName,
        Action<bool>? callback) => payCallBack = callback;

    public void InvokePayCallBack(bool success)
    {
        isClientPayCallback = isServerPayCallback = isHavePurchaseMessages = false;
        Action<bool>? asked = payCallBack;
        payCallBack = null;
        asked?.Invoke(success);
    }

    /// <summary>The screen that asked is gone; the purchase itself goes on.</summary>
    public void CancelPayCallBack() => payCallBack = null;
}
