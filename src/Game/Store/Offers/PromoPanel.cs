using Orvane.Game.Store.Bank;

namespace Orvane.Game.Store.Offers;

/// <summary>An offer in its own dress, with all that is in it and the way to get it.</summary>
public abstract class PromoPanel : MenuPanel<OvPromotionDesign>
{
    private const string SeenKey = "LastSeenPromotionDesignId";
    private const int CellSize = 38;

    private Text promoSubTitleText = null!, promoDescriptionText = null!, promoTimerText = null!, promoOkText = null!;
    private SceneObject promoTimerPanel = null!, promoBonuses = null!, background = null!, promoOkButton = null!;
    private Image promoImage = null!;
    private Template promoBonusCell = null!;

    protected override OvPromotionDesign Usual =>
        PromotionManager.Instance.GetValidSplashPromotion() ?? PromotionManager.Instance.GetValidSpecialPromotion() ?? new();

    /// <summary>What is on the button.</summary>
    protected abstract string OkText { get; }

    protected override OvPromotionDesign Sample =>
        PromotionManager.Instance.GetPromotionDesignByID(PromotionManager.FirstPurchaseDesignId)!;

    /// <summary>An offer that comes by itself does so once: nobody wants to be told the same each time.</summary>
    public static bool HasSeen(OvPromotionDesign? offer) =>
        offer?.PromotionDesignId == GameRun.Current.Stage.Platform.Prefs.GetInt(SeenKey);

    public override void ShowMenu()
    {
        // Once it has been bought, another offer would be the usual one.
        Take(Subject);
        base.ShowMenu();
        background.SetFrame(Subject.BackgroundSprite);
        closeButton.SetFrame(Subject.CloseButtonSprite);
        titlePanel.SetFrame(Subject.TitleSprite);
        promoOkButton.SetFrame(Subject.ButtonSprite);
        promoImage.SetPicture(Subject.Sprite);
        promoSubTitleText.Value = $"{Subject.Title}\n{Subject.SubTitle}";
        promoDescriptionText.Value = Subject.Description;
        Follow(() => OkText, label => promoOkText.Value = label, 1);
        promoBonusCell.Fill(promoBonuses, Subject.Rewards, (PromoBonusCell cell, OvResourceGroup reward) =>
        {
            cell.SetSize(CellSize);
            cell.UpdateResourceGroup(reward, Subject, showsQuantity: reward.quantity > 1);
        });
        promoTimerPanel.Active = (Subject.ToDate - My.Now).TotalSeconds <= BankOffer.LongestCountdown;
        Follow(() => (int)(Subject.ToDate - My.Now).TotalSeconds, left =>
            promoTimerText.Value =
                left > 0 ? "{0} left".Translate(SharedManager.Instance.ConvertTimeToString(left)) : "Expired".Translate());
        Stage.Platform.Prefs.Set(SeenKey, Subject.PromotionDesignId);
        PlayerPrefsHelper.Save();
    }

    /// <summary>Whoever waves an offer away doesn't have to watch it go.</summary>
    public override void HandleClose()
    {
        animationMode = AnimationMode.Instant;
        base.HandleClose();
    }

    public abstract void OkButtonClicked();
}
