using System.Collections;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store;
using Orvane.Game.Store.Ads;
using Orvane.Game.Store.Visitors;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Repairs the whole hull at once: for nothing once a day, with an item, for ridudiv, or for a video.</summary>
public sealed class ShipRepairsPanel : Component
{
    private const float RefreshSeconds = 5;

    public Button freeRepairButton = null!, repairKitButton = null!, ridudivRepairButton = null!, adsRepairButton = null!;
    public Text waitText = null!, freeRepairText = null!, repairKitCostText = null!, ridudivRepairCostText = null!;
    public Image repairKitCostIcon = null!, ridudivRepairCostIcon = null!;

    /// <summary>The offer of a video.</summary>
    public SceneObject bottomPanel = null!;

    /// <summary>The items that repair the hull, the best first.</summary>
    public List<OvItem> repairItems = [];

    public OvResourceGroup ridudivCost = 0.ToRidudivObject();

    private Action? closeAction;

    /// <summary>One repair is enough: until the server has answered, nothing else is spent.</summary>
    private bool isRepairing;

    /// <summary>The action runs when the panel closes.</summary>
    public void ShowShipRepairsPanel(Action? newCloseAction = null)
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        closeAction = newCloseAction;
        Object.Active = true;
        bottomPanel.Active = Edition.Current.HasFilms && AdManager.Instance.AdReady;
        StopRoutines();
        Run(ShipRepairsUpdateRoutine());
        Run(LeaveWhenMended());
    }

    public void HideShipRepairsPanel()
    {
        Action? ended = closeAction;
        closeAction = null;
        ended?.Invoke();
        Object.Destroy();
    }

    /// <summary>Counts anew, since the hull mends itself while the player thinks about it.</summary>
    public void UpdateShipRepairsPanel()
    {
        int free = HullRepair.FreeOnes(My.User).Count();
        freeRepairButton.Interactable = free > 0 && !isRepairing;
        ridudivRepairButton.Interactable = !isRepairing;
        freeRepairText.Value = $"{"Free".Translate()} (<color=yellow>{free}</color>)";

        repairItems = [.. My.Ship.GetAllAvailableItemsBySubType(ItemSubType.Revive).OrderByDescending(static kit => kit.ItemDesignId)];
        int kits = repairItems.Sum(static kit => kit.QuantityAvailable);
        repairKitButton.Interactable = kits > 0 && !isRepairing;
        repairKitCostIcon.SetPicture(repairItems.FirstOrDefault()?.ItemDesign?.ImageSprite
            ?? SpriteManager.GetSpriteByKey("Item_ShipRepair"));
        repairKitCostText.Value = kits < 1 ? "x1 (<color=red>0</color>)" : $"x1 ({kits})";

        ridudivCost = HullRepair.Price(My.Ship).ToRidudivObject();
        ridudivRepairCostIcon.SetPicture(RewardExtensions.RidudivSign);
        ridudivRepairCostText.Value = ridudivCost.quantity.ToWholeString();
        adsRepairButton.Interactable = Configuration.Instance.ShouldShowAds && AdManager.Instance.AdReady && !isRepairing
            && !My.User.UserHasDailyRewardStatus(DailyRewardStatus.ShipHullRepairViaAd);
    }

    public void CloseButtonClicked() => HideShipRepairsPanel();

    public void FreeRepairButtonClicked()
    {
        if (HullRepair.FreeOnes(My.User).FirstOrDefault() is not (not 0 and var free)) return;
        bool isForAll = free == DailyRewardStatus.FreeShipHullRepair;
        AlertController.AskAboutHull((isForAll ? "Free Ship Repair" : "VIP Ship Repair").Translate(),
            () => (isForAll ? "Do you wish to spend your daily free repair to fully restore your ship HP?"
                : "Do you wish to spend your daily VIP repair to fully restore your ship HP?").Translate(),
            () => Begin(() => ShipManager.Instance.RepairShipConfirmed(RushRepairComplete)));
    }

    public void RepairKitButtonClicked()
    {
        if (repairItems is [{ ItemDesign: { } design } kit, ..])
            AlertController.AskAboutHull("Ship Repairs".Translate(), () => Question(1, $"<color=lime>{design.ItemDesignName}</color>"),
                () => Begin(() => UseRepairKit(kit)), design.LogoSprite);
    }

    public void RidudivRepairButtonClicked() =>
        AlertController.AskAboutHull("Ship Repairs".Translate(), () => Question(ridudivCost.quantity, ridudivCost.GetRewardName()), () =>
        {
            if (RidudivExchange.CanPay(ridudivCost)) Begin(() => ShipManager.Instance.RepairShip(ridudivCost, RushRepairComplete));
        });

    /// <summary>The server repairs the hull when the video has been seen.</summary>
    public void AdsRepairButtonClicked()
    {
        adsRepairButton.Interactable = false;
        AdManager.Instance.ShowVideoAd(RewardVideoIntention.RepairShipHp, 0);
        if (GameController.CurrentScene == GameSceneName.MainScene) Stage.Find<AdBlimp>()?.DismissShip(false);
    }

    public void onRewardedVideoReceivedReward(double amount)
    {
        My.User.ServerDailyRewardStatus = My.User.DailyRewardStatus | (int)DailyRewardStatus.ShipHullRepairViaAd;
        AlertController.ShowAlert("Orvane Ads".Translate(),
            "Thank you for watching this video ad. Your ship repair time has been reduced by {0}!"
            .Translate(TimeSpan.FromSeconds(SettingsManager.Instance.settings.RewardVideoTimeReduction)));
        HideShipRepairsPanel();
    }

    protected override void Start() => Follow(static () => (int)HullRepair.SecondsLeft(My.Ship), left =>
        waitText.Value = "The hull mends itself in {0}. These are faster.".Translate(TimeSpan.FromSeconds(left)));

    protected override void OnEnable() => AdManager.Instance.SetOnRewardVideoCompleteEvent(onRewardedVideoReceivedReward);
    protected override void OnDisable() => AdManager.Instance.RemoveOnRewardVideoCompleteEvent(onRewardedVideoReceivedReward);

    private static string Question(int quantity, string price) =>
        "Do you wish to spend {0} {1} to fully restore the {2} of your ship?".Translate(quantity, price, "HP".Translate());

    private void Begin(Action repair)
    {
        if (isRepairing) return;
        isRepairing = true;
        if (this.Exists()) UpdateShipRepairsPanel();
        repair();
    }

    private void UseRepairKit(OvItem kit)
    {
        ItemManager.Instance.UseItem(kit.ItemId, 0, AlertController.WaitForAnswer<List<OvResourceGroup>>(ended =>
        {
            if (ended.Succeeded) NotificationController.Instance().CancelNotification(NotificationType.HealShip, 0);
            RepairShipComplete(ended);
        }));
    }

    private void RushRepairComplete(Outcome repaired)
    {
        if (repaired.Succeeded) SoundManager.Instance.PlaySound("SpeedUp.ogg");
        RepairShipComplete(repaired);
    }

    private void RepairShipComplete(Outcome repaired)
    {
        isRepairing = false;
        if (!repaired.Succeeded)
        {
            if (this.Exists()) UpdateShipRepairsPanel();
            AlertController.ShowFailure(repaired);
            return;
        }
        AlertController.ShowAlert("Ship Repairs".Translate(), "Your ship has been successfully restored to full hp!".Translate());
        if (this.Exists()) HideShipRepairsPanel();
    }

    private IEnumerator ShipRepairsUpdateRoutine()
    {
        while (true)
        {
            UpdateShipRepairsPanel();
            yield return Yielders.Get(RefreshSeconds);
        }
    }

    private IEnumerator LeaveWhenMended()
    {
        yield return Wait.Until(() => !isRepairing && HullRepair.SecondsLeft(My.Ship) <= 0);
        HideShipRepairsPanel();
    }
}
