namespace Orvane.Game.Store.Bank;

/// <summary>Lists on a button what the player gets with it.</summary>
public sealed class BankButtonSaleBehaviour : Component
{
    /// <summary>The sprite frames the rewards of an offer that has no frame of its own.</summary>
    public void ShowPromotionReward(SpriteDesign? promoCellSprite, OvPromotionDesign? design, bool destroyChildren) => Pending.Note();

    /// <summary>The same for what the regional activities sell.</summary>
    public void ShowPromotionReward(SpriteDesign? promoCellSprite, IReadOnlyList<OvResourceGroup>? rewards, bool destroyChildren) => Pending.Note();
}
