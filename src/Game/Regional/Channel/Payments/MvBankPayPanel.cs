using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Channel.Payments;

/// <summary>Shows the price and asks which app shall pay it. Closing it ends the purchase.</summary>
public sealed class MvBankPayPanel : MenuPanel<Bill>
{
    private Text _amountText = null!;
    private SceneObject wxSelect = null!, zfbSelect = null!;
    private pType pt;

    protected override Bill Usual => new(1250, static _ => { }, static () => { });

    public override void ShowMenu()
    {
        _amountText.Value = "{0}元".Translate(Till.InFigures(Subject.Amount));
        ClickWX();
        base.ShowMenu();
    }

    public void ClickWX() => ChoosePayment(pType.WX);
    public void ClickZFB() => ChoosePayment(pType.ZFB);

    public void PurchaseButtonClicked()
    {
        SoundManager.Click();
        Object.Interactable = false;
        Subject.Pay(pt);
    }

    /// <summary>Lets the player try again, since nobody has heard of the purchase.</summary>
    public void PurchaseButtonUnlock() => Object.Interactable = true;

    /// <summary>Tells the channel that the player has given up. The channel itself closes the panel without a word.</summary>
    public override void CloseMenu()
    {
        Subject.Cancel();
        base.CloseMenu();
    }

    private void ChoosePayment(pType type)
    {
        pt = type;
        wxSelect.Active = type == pType.WX;
        zfbSelect.Active = type == pType.ZFB;
    }
}
