using System.Globalization;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Store.Offers;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Bank;

/// <summary>A card of the bank. Whatever comes with more than ridudiv is shown closely before it is bought.</summary>
public sealed class BankPanelPurchaseButton : ListRow<BankOffer>
{
    private const float TurnSeconds = 0.25f;
    private const int RoomForGoods = 96, LargestGood = 24;

    private Text titleText = null!, subtitleText = null!, priceText = null!, bankMenuPurchaseAmountText = null!, timerText = null!,
        bankRibbonText = null!, contentsText = null!, goodsCountText = null!, pointsText = null!, fleetGiftText = null!, limitText = null!;
    private Image bankMenuPurchaseIcon = null!, saleProfile = null!, bankMenuPurchaseAmountIcon = null!, fleetGiftIcon = null!,
        badgeIcon = null!;
    private SceneObject front = null!, saleInfoView = null!, bankMenuPurchaseAmountPanel = null!, bankRibbon = null!, timerPanel = null!,
        rewardsPanel = null!, contentsPanel = null!, companionPanel = null!, badgeButton = null!, pointsBadge = null!,
        fleetGiftBadge = null!, limitLockObj = null!, saleParticle = null!;
    private Button priceButton = null!;
    private CharacterViewController characterView = null!;
    private Template cellTemplate = null!;

    private (string ProductId, OvPromotionDesign? Promotion) Offer => (Record.ProductId, Record.Promotion);

    private HashSet<(string ProductId, OvPromotionDesign? Promotion)> Turned => Object.Parent!.GetOrAdd<TurnedCards>().Offers;

    public void ButtonClicked()
    {
        if (Record.MissingShipLevel is > 0 and var level)
        {
            SoundManager.Click();
            ShipLevelGate.TellMissingLevel(level);
        }
        else if (Record.Sell is { } sell) sell();
        else if (Record.Promotion != null || Record.HasSale) BankPurchaseInfoPanel.Open(Record);
        else Till.Buy(Record.ProductId);
    }

    /// <summary>Turns the card: on its back stands what is in the pack.</summary>
    public void OnSaleInfoButtonClicked()
    {
        // The second half of a double click would turn it back.
        Stage.Pointer.SpendClick();
        (string ProductId, OvPromotionDesign? Promotion) turned = Offer;
        Object.Grow(new Vector2(0, 1), TurnSeconds).Then(() =>
        {
            if (!Turned.Remove(turned)) Turned.Add(turned);
            ShowSaleInfoContent();
            Object.Grow(1, TurnSeconds);
        });
    }

    public void OnPromotionBadgeClicked() => PromoMenuPanel.Open(Record.Promotion!);

    public void OnCompanionClicked() => CharacterInfoPopupPanel.Open(characterView.myDesign!);

    protected override void Start()
    {
        Follow(() => (Record, Record.Bonus, Record.HasSale, Record.PriceText, Record.MissingShipLevel), _ => ShowContents(), 1);
        Follow(() => Record.SecondsLeft, left => timerText.Value = "{0} Left".Translate(SharedManager.Instance.ConvertTimeToString(left)));
    }

    protected override void Fill(BankOffer record)
    {
        ShowSaleInfoContent();
        OvPromotionDesign? offer = record.Promotion;
        Object.SetFrame(SpriteManager.GetSpriteByKey(OfferFrames.Of(record.Ridudiv > 0 ? null : offer).Card));
        titleText.Value = record.Title;
        subtitleText.Value = offer?.SubTitle ?? "";
        bankMenuPurchaseIcon.SetPicture(record.Ridudiv > 0
            ? SpriteManager.GetSpriteByKey(string.Create(CultureInfo.InvariantCulture,
                $"inAppPurchaseRiduDiv_{PaymentHelper.Instance.GetPackIndexForStoreProduct(record.ProductId) + 1}"))
            : offer?.PurchaseSprite ?? offer?.IconSprite);
        badgeButton.Active = offer?.HasFlag(PromotionDesignFlag.ShowBadge) == true;
        badgeIcon.SetPicture(offer?.IconSprite);
        ShowContents();
    }

    private void ShowContents()
    {
        List<OvResourceGroup> contents = Record.Contents;
        bool isPack = Record.Ridudiv > 0;
        int bonus = isPack ? Record.Bonus : 0;
        int ridudiv = isPack ? Record.Ridudiv
            : contents.Where(static reward => reward.resourceType == CurrencyType.Ridudiv).Sum(static reward => reward.quantity);
        bankMenuPurchaseAmountPanel.Active = ridudiv > 0;
        bankMenuPurchaseAmountIcon.SetPicture(RewardExtensions.RidudivSign);
        bankMenuPurchaseAmountText.Value = bonus < 1
            ? ridudiv.ToWholeString() : $"{ridudiv.ToWholeString()} <color=yellow>+{bonus.ToWholeString()}</color>";
        priceText.Value = Record.PriceText;
        int level = Record.MissingShipLevel;
        limitLockObj.Active = level > 0;
        limitText.Value = "船坞达到{0}级可解锁购买".Translate(level);
        priceButton.Interactable = Record.Chosen != null || !Till.IsWaiting(Record.ProductId, Record.Promotion);
        timerPanel.Active = Record.SecondsLeft > 0;
        saleParticle.Active = Record.Promotion != null || Record.HasSale;
        float value = Record.Value;
        bankRibbon.Active = value > 0 && FeatureManager.showIAPValueBadge;
        bankRibbonText.Value = "{0:0.#}x Value".Translate(value);
        // What the day's sale adds for the buyer stands last.
        bool hasGift = Record.HasGift;
        int added = hasGift || Record.HasBonusSale ? 1 : 0;
        List<string> onSale = [.. contents.TakeLast(added).Select(static reward => reward.GetCountedName("yellow"))];
        if (Record.FleetGift is { } shared) onSale.Add($"{"Gifts for Fleet".Translate()}: {shared.GetCountedName("yellow")}");
        contentsText.Value = string.Join('\n', [$"{"Bonuses include".Translate()}:",
            .. Record.Promotion is { } offer ? [offer.Title] : Array.Empty<string>(),
            .. contents.SkipLast(added).Select(static reward => reward.GetCountedName("yellow")),
            .. onSale.Count > 0 ? ["Daily sale".Translate(), .. onSale] : onSale,
            .. contents.Select(static reward => Usefulness.WhyNot(My.Ship, reward)?.Title).OfType<string>().Distinct()
                .Select(static missing => $"<color=red>{missing.Translate()}</color>")]);
        OvResourceGroup[] goods =
            [.. contents.Where(static reward => reward.resourceType is not (CurrencyType.Ridudiv or CurrencyType.PurchasePoints))];
        ShowGoods(rewardsPanel, goods, showsQuantity: false);
        // Whoever comes along stands there from head to foot.
        CharacterDesign? companion = hasGift && contents[^1].resourceType == CurrencyType.Character
            ? CharacterManager.Instance.GetCharacterDesignByID(contents[^1].resourceId) : null;
        companionPanel.Active = companion != null;
        characterView.SetDesign(companion);
        ShowGoods(contentsPanel, companion != null ? goods[..^1] : Record.HasBonusSale ? [.. goods, contents[^1]] : goods,
            showsQuantity: true);
        OvResourceGroup? extra = added > 0 ? contents[^1] : Record.FleetGift ?? PromotionManager.GetFirstReward(Record.Promotion);
        saleProfile.ShowAny(extra?.GetProfileSpriteForReward() ?? extra?.GetSpriteForReward());
        // For several things there is room on the back.
        goodsCountText.Value = goods is not [{ quantity: var count }] ? "" : hasGift ? $"+{count}" : count > 1 ? $"x{count}" : "";
        ShowBadges(contents.Find(static reward => reward.resourceType == CurrencyType.PurchasePoints)?.quantity ?? 0);
    }

    private void ShowGoods(SceneObject row, OvResourceGroup[] goods, bool showsQuantity) =>
        cellTemplate.Fill(row, goods, (PromoBonusCell cell, OvResourceGroup reward) =>
        {
            cell.SetSize(Math.Min(LargestGood, RoomForGoods / goods.Length));
            cell.UpdateResourceGroup(reward, Record.Promotion, showsQuantity);
            if (Record.CellFrame is { } frame) cell.Object.SetFrame(SpriteManager.GetSpriteByKey(frame));
        });

    /// <summary>What a pack of ridudiv brings besides: points for the reward shop, and in some sales something for the fleet.</summary>
    private void ShowBadges(int points)
    {
        pointsBadge.Active = Record.Ridudiv > 0 && points > 0;
        pointsText.Value = $"+{points.ToWholeString()}";
        OvResourceGroup? gift = Record.FleetGift;
        fleetGiftBadge.Active = gift != null;
        fleetGiftIcon.SetPicture(gift?.GetSpriteForReward());
        fleetGiftText.Value = $"+{gift?.quantity}";
    }

    private void ShowSaleInfoContent()
    {
        bool isTurned = Turned.Contains(Offer);
        front.Active = priceButton.Object.Active = !isTurned;
        saleInfoView.Active = isTurned;
    }
}
