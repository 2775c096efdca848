using Orvane.Game.Store.Offers;

namespace Orvane.Game.Regional.LiveOps.Rewards;

/// <summary>A row of rewards. Rows of lists show others with the same cells.</summary>
public sealed class RewardCells : Component
{
    private Template cellTemplate = null!;

    public int cellSize = 24;

    /// <summary>Another frame than that of packs; 0 for none.</summary>
    public int frameSpriteId;

    /// <summary>Stands before each number.</summary>
    public string countSign = "x";

    /// <summary>
    /// Shows what a card sells, below its picture. One thing alone stands in the picture's place, or it would be there twice.
    /// </summary>
    public void ShowBelow(Image picture, RewardCells inItsPlace, IReadOnlyList<OvResourceGroup> goods)
    {
        bool isPictured = goods is [var only] && only.GetSpriteForReward()?.EngineSprite?.Sizes[0] == picture.Sprite?.Sizes[0];
        picture.Object.Active = !isPictured;
        inItsPlace.Show(isPictured ? goods : []);
        Show(isPictured ? [] : goods);
    }

    /// <param name="isTaken">By place: what the player has got is grayed out.</param>
    /// <param name="offer">Gives its own frame, and tells only of what there is more than one.</param>
    public void Show(IReadOnlyList<OvResourceGroup> rewards, Func<int, bool>? isTaken = null, OvPromotionDesign? offer = null) =>
        cellTemplate.Fill(Object, rewards.Index(), (PromoBonusCell cell, (int Place, OvResourceGroup Reward) entry) =>
        {
            cell.SetSize(cellSize);
            cell.UpdateResourceGroup(entry.Reward, offer, showsQuantity: offer == null || entry.Reward.quantity > 1, countSign);
            cell.SetGary(isTaken?.Invoke(entry.Place) == true);
            if (frameSpriteId > 0) cell.Object.SetFrame(SpriteManager.Instance.GetSpriteById(frameSpriteId));
        });
}
