using Orvane.Game.Store;

namespace Orvane.Game.SeasonPass;

/// <summary>What the season gives to everybody.</summary>
public sealed class BPFreeGift : Component
{
    public Image freeGiftImage = null!;
    public Text freeGiftText = null!;

    private OvResourceGroup? gift;

    public void FreeGiftClicked() => InfoCards.ShowInfoPanel(gift);

    protected override void Start()
    {
        gift = SeasonManager.Instance.CurrentActiveSeasonDesign?.FreeGift;
        Object.Active = gift != null;
        if (gift == null) return;
        freeGiftText.Value = gift.GetRewardName();
        freeGiftText.Color = (gift.GetRarity() ?? Rarity.Common).RarityColor();
        freeGiftImage.SetPicture(gift.GetProfileSpriteForReward());
    }
}
