namespace Orvane.Game.Store.Offers;

/// <summary>An offer that opens by itself.</summary>
public sealed class PromoMenuPanel : MenuPanel
{
    /// <summary>The way on from the offer leads to the bank.</summary>
    public bool goToBankMenuOnClose;
}
