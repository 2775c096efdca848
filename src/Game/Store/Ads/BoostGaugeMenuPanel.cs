using Orvane.Game.Home.Menus;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Store.Ads;

/// <summary>What the boost gauge is for, how much it holds, and a way to fill it at once.</summary>
public sealed class BoostGaugeMenuPanel : MenuPanel
{
    private const int SecondsAnHour = 3600;

    private Text fillText = null!, refillText = null!;
    private Image barFill = null!;
    private Button refillButton = null!;

    /// <summary>The offer of a video, where there is somebody who shows some.</summary>
    private SceneObject videoPanel = null!;

    private Button watchAdsButton = null!;

    /// <summary>Marks of whole hours below the bar; one that would stand at less than an hour is not there.</summary>
    private readonly List<Text> arrowTierTexts = [];

    private bool isFilling, isWatching;

    private static BoostGaugeUI? Gauge => BoostGaugeUI.Instance;

    public void RushRidudivFill()
    {
        OvResourceGroup price = PriceOf(Gauge!.GetBoostGauge()).ToRidudivObject();
        if (!RidudivExchange.CanPay(price)) return;
        isFilling = true;
        SoundManager.Instance.PlaySound("SpeedUp.ogg");
        PurchaseManager.Instance.RushRoomBoostGaugeConstruction(AlertController.WaitForAnswer(ended =>
        {
            isFilling = false;
            AlertController.ShowFailure(ended);
        }));
    }

    public void WatchAds()
    {
        AdManager.Instance.AskForConsent(isAgreed =>
        {
            isWatching = isAgreed;
            if (isAgreed) AdManager.Instance.ShowVideoAd(RewardVideoIntention.BoostGauge, 0);
        });
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        AdManager.Instance.SetOnRewardVideoClosedEvent(AllowAnother);
    }

    protected override void OnDisable()
    {
        AdManager.Instance.RemoveOnRewardVideoClosedEvent(AllowAnother);
        base.OnDisable();
    }

    protected override void Start()
    {
        base.Start();
        videoPanel.Active = Edition.Current.HasFilms && AdManager.Instance.AdReady;
        Follow(static () => Gauge?.GetBoostGauge() ?? default, UpdateBar);
        Follow(() => !isFilling && Gauge?.GetBoostGauge().Value < 1, canFill => refillButton.Interactable = canFill);
        Follow(() => !isWatching, canWatch => watchAdsButton.Interactable = canWatch);
    }

    /// <summary>Lets the player watch another video. What the last one was worth comes with the server's next word.</summary>
    private void AllowAnother() => isWatching = false;

    private void UpdateBar(BoostGaugeUI.BoostGauge gauge)
    {
        fillText.Value = $"{gauge}";
        barFill.FillAmount = gauge.Value;
        refillText.Value = gauge.Value < 1 ? $"{PriceOf(gauge)} {"Ridudiv".Translate()}" : "Unavailable".Translate();
        for (int i = 0; i < arrowTierTexts.Count; i++)
        {
            int hours = (int)(gauge.CapHours / arrowTierTexts.Count * (i + 1));
            arrowTierTexts[i].Object.Active = hours > 0;
            arrowTierTexts[i].Align = new(hours / gauge.CapHours, 0.5f);
            arrowTierTexts[i].Box.Pin(arrowTierTexts[i].Align);
            arrowTierTexts[i].Value = SharedManager.Instance.ConvertTimeToString(hours * SecondsAnHour);
        }
    }

    /// <summary>The price in ridudiv of the time that is missing.</summary>
    private static int PriceOf(BoostGaugeUI.BoostGauge gauge) =>
        Prices.GetFillCostWithBoostGaugeTime((int)gauge.CapHours * SecondsAnHour - (int)gauge.Seconds);
}
