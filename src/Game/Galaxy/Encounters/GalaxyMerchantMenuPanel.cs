/*
 * Runs the shop of a merchant ship, from the offers and timers to the purchase itself. ShowMenu
 * sets the look and starts watchers that redraw the offers, the countdowns and the lock as the
 * marker or the player's purse and hold change. A tap on an offer goes through PurchaseItem, which
 * asks the player and settles how to pay, to ConfirmPurchase, which sends the request. The
 * arrival, renewed in Update, and isBuying together decide when the offers are locked.
 */
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Galaxy.Panels;
using Orvane.Game.Home.Menus;
using Orvane.Game.Startup.Files;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Model.Shared;

namespace Orvane.Game.Galaxy.Encounters;

/// <summary>
/// The shop of a merchant ship that the player has met. It goes on with the map: what is sold out, and when the ship leaves.
/// </summary>
public sealed class GalaxyMerchantMenuPanel : MenuPanel<GalaxyShipEntity>
{
    /// <summary>A departure later than this, such as one in a month, isn't announced.</summary>
    private const double LongestNotice = 2_500_000;

    /// <summary>So long before and after an arrival nothing is sold.</summary>
    private static readonly TimeSpan docking = TimeSpan.FromSeconds(5);

    private Image background = null!, titleImage = null!, npcImage = null!;
    private Text refreshTimerText = null!, expiryTimerText = null!;
    private SceneObject refreshTimerPanel = null!, expiryTimerPanel = null!, purchasePanel = null!, purchaseContainer = null!,
        playerInventoryPanel = null!, expiredText = null!;
    private Template purchaseTemplate = null!, playerInventoryTemplate = null!;

    /// <summary>
    /// True from the sending of a purchase until its answer, which keeps the offers locked
    /// meanwhile.
    /// </summary>
    private bool isBuying;

    /// <summary>The merchant's next arrival at a star, or the last one as long as they dock there.</summary>
    private DateTime arrival;

    protected override GalaxyShipEntity Sample =>
        GalaxySceneController.Instance!.markerShipEntitiesDictionary.Values.First(static ship =>
            ship.ShipMarker?.systemMarker.MarkerType == MarkerType.MerchantShip);

    /// <summary>The newest record: the map behind the menu takes it up later.</summary>
    private OvSystemMarker? Marker => Subject.Exists() && Subject.ShipMarker?.systemMarker is { } sign
        ? GalaxyManager.Instance.galaxyMap.GetMarkerById(sign.StarSystemMarkerId) ?? sign : null;

    /// <summary>The merchant goes on selling on the way to the next star.</summary>
    private bool IsOpen => Marker is { IsExpired: false };

    /// <summary>
    /// Counts on both sides of the arrival: for 12:00:00 it holds from 11:59:55 to 12:00:05.
    /// </summary>
    private bool IsDocking => (arrival - My.Now).Duration() <= docking;

    public override void ShowMenu()
    {
        if (Marker is not { } marker) return;
        titleText!.Value = marker.Title;
        if (marker.Metadata is { } look) ApplyLook(look);
        base.ShowMenu();
        // The offers are filled after the files of the rewards have been fetched, while the timers
        // below don't wait for them. The watched values are those that the offers and the amounts
        // held depend on.
        this.Fetch(AssetDownloadHelper.FilesOf(marker.Rewards), () =>
            Follow(() => (Marker?.PurchaseFlags, Marker?.RewardString, My.User.IsVIP, My.Purse.Ridudiv,
                My.Ship.TotalMinerals, My.Ship.TotalGas, Items: My.Ship.Items.Sum(static item => item.Quantity)), _ => UpdateUI()));
        FollowWay();
        Follow(() => isBuying || IsDocking, isLocked => purchaseContainer.Interactable = !isLocked);
    }

    private void ApplyLook(MarkerMetadata look)
    {
        titleText!.Color = ColorOf(look.TitleTextColor);
        titleText.LowerColor = look.UseGradientColor ? ColorOf(look.TitleTextGradientEndColor) : null;
        background.SetPicture(look.BackgroundSprite);
        titleImage.Object.Active = look.TitleImageSprite != null;
        titleImage.SetImageSprite(look.TitleImageSprite);
        npcImage.Object.Active = look.NPCSprite != null;
        npcImage.SetImageSprite(look.NPCSprite);
    }

    private static Color ColorOf(RgbaColor color) => new(color.R, color.G, color.B);

    /// <summary>Tells how long the merchant stays on the map, and when they reach the next star.</summary>
    private void FollowWay()
    {
        // Cut to whole seconds, so the text is written once a second and not with each frame. A
        // missing marker counts as 0 and hides the panel, and so does a time above the limit, such
        // as 2,600,000 seconds or about 30 days.
        Follow(() => (int)(Marker?.ExpiryTimeRemaining ?? 0), left =>
        {
            expiryTimerPanel.Active = left is > 0 and <= (int)LongestNotice;
            expiryTimerText.Value = SharedManager.Instance.ConvertTimeToString(left);
        });
        Follow(() => IsOpen, isOpen =>
        {
            expiredText.Active = !isOpen;
            purchasePanel.Active = isOpen;
            // Hidden through its alpha, because ApplyLook uses Active to tell whether there is a
            // picture at all.
            npcImage.Object.Alpha = isOpen ? 1 : 0;
        });
        // Counts down to the beginning of the docking, not to the arrival: with 65 seconds to the
        // arrival it shows 60. After the docking the number is below 0 until a new arrival is
        // known, so the text is empty and the panel hides.
        Follow(() => (IsDocking, Seconds: (int)Math.Ceiling((arrival - My.Now - docking).TotalSeconds)), way =>
        {
            refreshTimerText.Value = way.IsDocking ? "Refreshing...".Translate()
                : way.Seconds > 0 ? "Next star in {0}".Translate(SharedManager.Instance.ConvertTimeToString(way.Seconds)) : "";
            refreshTimerPanel.Active = refreshTimerText.Value != "";
            if (!way.IsDocking) Subject.GetUpdatedMarkerDataFromServer();
        });
    }

    /// <summary>
    /// Takes up the next arrival once the last docking is over. The field begins at its default,
    /// long past, so the first arrival is taken up the same way. If the merchant expires at 12:00
    /// and would arrive at 12:10, it is set to the default and no next star is announced.
    /// </summary>
    protected override void Update()
    {
        base.Update();
        // The map hears of the next journey while the merchant still docks. Some leave it before they would arrive.
        if (arrival + docking < My.Now && Marker is { } marker)
            arrival = marker.OriginalStarSystemArrivalDate < marker.ExpiryDate ? marker.OriginalStarSystemArrivalDate : default;
    }

    private void UpdateUI()
    {
        if (Marker is not { } marker) return;
        // Rewards and costs belong together by their index, so with 4 rewards and 3 costs the
        // fourth isn't offered.
        int count = Math.Min(marker.Rewards.Length, marker.Costs.Length);
        purchaseTemplate.Fill(purchaseContainer, marker.Rewards.Take(count).Index(),
            (GalaxyMerchantPurchase offer, (int, OvResourceGroup) entry) =>
            {
                (int i, OvResourceGroup reward) = entry;
                offer.Object.Name = $"offer-{i}";
                offer.InitializePurchase(reward, marker.Costs[i], i, () => PurchaseItem(marker, i), marker.IsForMembers(i));
                // Each offer has its own bit in the purchase flags: offer 0 asks for 1, offer 2
                // for 4.
                offer.ShowState(marker.IsMerchantSaleIndexPurchased(1 << i));
            });
        // Offers paid with the same thing share one entry, which shows how much of it the player
        // holds. The amount goes into a new group, since the marker's own costs hold the prices.
        playerInventoryTemplate.Fill(playerInventoryPanel,
            marker.Costs.Take(count).DistinctBy(static cost => (cost.resourceType, cost.resourceId)),
            static (CostButtonUI held, OvResourceGroup cost) =>
                held.InitializeCost(new(cost) { quantity = PaymentHelper.AmountHeld(cost) }));
    }

    private void PurchaseItem(OvSystemMarker marker, int index)
    {
        OvResourceGroup reward = marker.Rewards[index];
        OvResourceGroup cost = marker.Costs[index];
        // Nothing is paid before the player agrees. IsOpen is passed along as a check, as the
        // merchant may leave while the question is open.
        MerchantDeal.AskToBuy("Purchase Item", cost, reward.GetRewardName(), () =>
        {
            if (!MerchantDeal.MayHave(reward)) return;
            // A lack of items is made up with ridudiv, which the request has to tell through
            // ridudivConversion. Other costs go to Settle, even when the player has too little.
            if (cost.resourceType == CurrencyType.Item && PaymentHelper.Instance.CurrencyLackAmount(cost) > 0)
                OfferMissing(cost, () => ConfirmPurchase(marker, index, ridudivConversion: true));
            else MerchantDeal.Settle(this, cost, reward, () => ConfirmPurchase(marker, index, ridudivConversion: false),
                () => IsOpen, wasAsked: true);
        }, () => IsOpen, reward, priceColor: "yellow");
    }

    /// <summary>What is missing can be had for ridudiv, and those at the bank.</summary>
    private static void OfferMissing(OvResourceGroup cost, Action buy)
    {
        // Just the lack is priced: if 6 of 10 items are missing, the ridudiv pays for 6.
        OvResourceGroup missing = new(cost) { quantity = PaymentHelper.Instance.CurrencyLackAmount(cost) };
        OvResourceGroup price = new(CurrencyType.Ridudiv, Prices.GetRidudivRequiredToPurchaseResources(missing));
        string title = "Not enough resources".Translate();
        // With enough ridudiv the player can go on to buy. Otherwise the way leads to the dialogue
        // about missing ridudiv, and buy isn't called, so the purchase has to be started again
        // afterwards.
        if (My.Purse.Ridudiv >= price.quantity) AlertController.ShowMissingResourceOptionPanel(title, missing, price, buy);
        else AlertController.ShowOptionPanel(title, $"{MerchantDeal.TellLack(cost)}\n{
            "Would you like to purchase this item using {0}?".Translate(price.GetCountedName())}",
            () => RidudivExchange.ShowInsufficientRidudivDialogue(price));
    }

    /// <summary>What was bought and paid comes with the answer.</summary>
    private void ConfirmPurchase(OvSystemMarker marker, int index, bool ridudivConversion)
    {
        OvResourceGroup reward = marker.Rewards[index];
        OvResourceGroup cost = marker.Costs[index];
        // Set before the request goes out, so that no second offer can be tapped while the answer
        // is awaited.
        isBuying = true;
        GalaxyManager.Instance.PurchaseFromMarker(marker.StarSystemMarkerId, index, reward.rewardString, ridudivConversion,
            this.WhileHere<List<OvSystemMarker>>(ended =>
            {
                // Comes before the check for success, so a failed purchase unlocks the offers too.
                isBuying = false;
                if (!ended.Succeeded)
                {
                    AlertController.ShowError(ended.Message);
                    return;
                }
                // The offers aren't redrawn here: the watcher in ShowMenu does that when the
                // purchase flags or the player's holdings change.
                SoundManager.Instance.PlaySound("ridudiv.ogg");
                AlertController.ShowAlert("Purchase Successful".Translate(), "You have purchased {0} for {1}!".Translate(
                    $"<color=lime>{reward.quantity.ToWholeString()} {reward.GetRewardName()}</color>",
                    $"<color=yellow>{cost.quantity.ToWholeString()} {cost.GetRewardName()}</color>"));
            }));
    }
}
