/*
 * Sets the panel's callback; null keeps the one already set.
 */
namespace Orvane.Game.Settings.Account;

public sealed partial class HlPPPanel
{
    public void SetCallBack(Action<bool>? callback) => del = callback ?? del;
}
