namespace Orvane.Game.Store.Bank;

/// <summary>A pack or an offer of the bank.</summary>
public class BankPanelPurchaseButton : BankButtonGeneric
{
    /// <summary>Buys it.</summary>
    public Action<Product?, OvPromotionDesign?>? buttonAction;

    /// <summary>The offer that the button sells.</summary>
    public void SetPromotionDesign(OvPromotionDesign? promotionDesign) => Pending.Note();

    /// <summary>The sprite frames the rewards of an offer that has no frame of its own.</summary>
    public virtual void UpdateUI(SpriteDesign? promoCellSprite) => Pending.Note();

    public virtual void ButtonClicked() => Pending.Note();
}
