using Orvane.Game.Store.Bank;

namespace Orvane.Game.Store.Offers;

/// <summary>An offer in its own dress, with all that is in it and the way to the bank.</summary>
public sealed class PromoMenuPanel : MenuPanel<OvPromotionDesign>
{
    private const string SeenKey = "LastSeenPromotionDesignId";
    private const int LongestCountdown = 31 * 24 * 60 * 60, CellSize = 32;

    private Text promoSubTitleText = null!, promoDescriptionText = null!, promoTimerText = null!, promoOkText = null!;
    private SceneObject promoTimerPanel = null!, promoBonuses = null!, background = null!, promoOkButton = null!;
    private Image promoImage = null!;
    private Template promoBonusCell = null!;

    /// <summary>The way on leads to the bank. Where it is open already, nobody needs that.</summary>
    public bool goToBankMenuOnClose = BankMenuPanel.Shown == null;

    protected override OvPromotionDesign Usual => PromotionManager.Instance.GetValidSplashPromotion() ?? PromotionManager.Instance.GetValidSpecialPromotion() ?? new();
    protected override OvPromotionDesign Sample => PromotionManager.Instance.GetPromotionDesignByID(1000035)!;

    public override void ShowMenu()
    {
        base.ShowMenu();
        background.SetFrame(Subject.BackgroundSprite);
        closeButton.SetFrame(Subject.CloseButtonSprite);
        titlePanel.SetFrame(Subject.TitleSprite);
        promoOkButton.SetFrame(Subject.ButtonSprite);
        promoImage.SetPicture(Subject.Sprite);
        titleText!.Value = Subject.Title;
        promoSubTitleText.Value = Subject.SubTitle;
        promoDescriptionText.Value = Subject.Description;
        promoOkText.Value = (goToBankMenuOnClose ? "Bank" : "OK").Translate();
        foreach (OvResourceGroup reward in Subject.Rewards)
        {
            PromoBonusCell cell = promoBonusCell.Create<PromoBonusCell>(promoBonuses);
            cell.SetSize(CellSize);
            cell.UpdateResourceGroup(reward, Subject);
        }
        promoTimerPanel.Active = (Subject.ToDate - SharedManager.Instance.CurrentTime()).TotalSeconds <= LongestCountdown;
        Follow(() => (int)(Subject.ToDate - SharedManager.Instance.CurrentTime()).TotalSeconds, left =>
            promoTimerText.Value = left > 0 ? $"{SharedManager.Instance.ConvertTimeToString(left)} left" : "Expired".Translate());
        Stage.Platform.Prefs.Set(SeenKey, Subject.PromotionDesignId);
        PlayerPrefsHelper.Save();
    }

    public void OkButtonClicked()
    {
        SoundManager.Click();
        CloseMenu(goToBankMenuOnClose ? static () => GameController.CurrentUIManager?.OpenMenuPanel("BankMenuPanel") : null);
    }
}
