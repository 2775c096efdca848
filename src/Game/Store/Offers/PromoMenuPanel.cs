using Orvane.Game.Store.Bank;

namespace Orvane.Game.Store.Offers;

/// <summary>An offer that leads to the bank.</summary>
public sealed class PromoMenuPanel : PromoPanel
{
    /// <summary>Where the bank is open already, nobody needs the way there.</summary>
    public bool goToBankMenuOnClose = BankMenuPanel.Shown == null;

    protected override string OkText => "Ok".Translate();

    public override void OkButtonClicked() => CloseMenu(goToBankMenuOnClose ? static () => BankMenuPanel.Open() : null);
}
