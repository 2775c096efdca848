using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Store.Offers;

/// <summary>Shows in the news what the bank has today, and leads there.</summary>
public sealed class SalePanel : Component
{
    private const int CellSize = 36;

    private Text saleHeaderTitleText = null!, saleTitleText = null!, saleTimeText = null!, goodsText = null!;
    private Image goodsImage = null!;
    private SceneObject promotionRewardPanel = null!, rarityPanel = null!, bankButton = null!;
    private Template promoCellTemplate = null!, rarityTemplate = null!;
    private SaleNotice? shown;

    public void Show(SaleNotice? notice)
    {
        shown = notice;
        Object.Active = notice != null;
        if (notice == null) return;
        Object.SetFrame(SpriteManager.GetSpriteByKey(notice.Frames.Card));
        bankButton.SetFrame(SpriteManager.GetSpriteByKey(notice.Frames.Button));
        saleHeaderTitleText.Value = notice.Header.Translate();
        saleTitleText.Value = notice.Title;
        goodsImage.SetPicture(notice.Picture);
        goodsText.Value = notice.Goods;
        goodsText.Color = notice.Color;
        rarityPanel.Active = notice.Stars != null;
        if (notice.Stars is { } rarity) CrewCards.ShowRarity(rarityPanel, rarityTemplate, rarity);
        double left = (notice.End - My.Now).TotalDays;
        saleTimeText.Value = left < 31
            ? SharedManager.Instance.ConvertTimeToString((int)TimeSpan.FromDays(left).TotalSeconds) : "";
        promoCellTemplate.Fill(promotionRewardPanel, notice.Rewards, (PromoBonusCell cell, OvResourceGroup reward) =>
        {
            cell.SetSize(CellSize);
            cell.UpdateResourceGroup(reward, notice.Offer);
            cell.pressed = notice.ExplanationOf(reward);
        });
    }

    public void ShowSaleItemInfo() => shown?.Explain();

    public void OnButtonClick() => HomeMenus.Instance?.OpenBankMenu();
}
