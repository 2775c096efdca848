using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Shop;

/// <summary>Sells rooms, and what becomes of those that the player has: a list on the left, what was chosen from it on the right.</summary>
public sealed partial class RoomShopMenuPanel : MenuPanel, IAbout<CategoryType>, IAbout<OvRoom>
{
    public ScrollList roomsSubMenuRoomList = null!;
    public Button roomsSubMenuBuyButton = null!;
    public Text roomsSubMenuBuyButtonText = null!;
    public Image roomsSubMenuBuyButtonIcon = null!;

    /// <summary>The room that the card shows; for an upgrade, what the player's room is now.</summary>
    public RoomDesign? currentSelectedRoomDesign;

    /// <summary>What the player's room would become.</summary>
    public RoomDesign? currentUpgradeRoomDesign;

    private ShopRoom? chosen;
    private Action list = static () => { };

    private static bool IsDeveloper => Configuration.Instance.DeveloperMode;
    private bool upgrading => chosen?.From != null;

    /// <summary>The player could have one more.</summary>
    private bool CanBuy => IsDeveloper || upgrading || chosen?.Offer is { } offer && currentSelectedRoomDesign is { } design
        && PurchaseLimits.AllowRoom(My.Ship, design, offer.TotalQuantity);

    /// <summary>What the player would have afterwards.</summary>
    private RoomDesign? Goal => upgrading ? currentUpgradeRoomDesign : currentSelectedRoomDesign;

    /// <summary>Sells new rooms of that kind.</summary>
    public void Take(CategoryType subject) => list = () =>
    {
        if (IsDeveloper) UpdateDeveloperRoomsList((int)subject);
        else UpdateRoomsList((int)subject);
    };

    /// <summary>Sells what the player's room can become.</summary>
    public void Take(OvRoom subject) => list = () => UpdateUpgradeList(subject);

    public override void ShowMenu()
    {
        base.ShowMenu();
        list();
    }

    /// <summary>Shows the card of an entry, and what the player can do about it.</summary>
    public void SelectRoomItem(ShopRoom entry)
    {
        SoundManager.Instance.PlaySound("UISelect.ogg");
        chosen = entry;
        if (entry.From is { } room) UpdateRoomSelectionUpgrade(room.RoomDesign!, entry.Design, room.CurrentSkin);
        else UpdateRoomSelectionBuild(IsDeveloper ? OfferLevels(entry.Design) : entry.Design);
    }

    protected internal override void TakeSample() => Take(CategoryType.Weapon);

    protected override void Start() =>
        Follow(() => (Goal, upgrading, CanBuy, My.Purse.Ridudiv, My.Purse.Supplies, My.Ship.TotalMinerals, My.Ship.TotalGas),
            shown => OfferPurchase(shown.Goal));

    private void OfferPurchase(RoomDesign? goal)
    {
        if (goal == null) return;
        int requiredLevel = upgrading
            ? goal.MinShipLevel : RoomManager.Instance.GetRootRoomDesignPurchaseForRoomDesign(goal.RootRoomDesignId)?.Level ?? 1;
        roomsSubMenuBuyButton.Interactable = true;
        if (IsDeveloper) LabelBuyButton(upgrading ? "Upgrade".Translate().ToUpperInvariant() : "ADD".Translate());
        else if (My.ShipLevel < requiredLevel) Refuse("Available at ship level {0}".Translate(requiredLevel).ToUpperInvariant());
        else if (!CanBuy) Refuse("MAX".Translate());
        // Pressing it tells what is missing.
        else if (!goal.RequirementsMet) LabelBuyButton("Requirements Not Met".Translate());
        else if (!upgrading || goal.Level != currentSelectedRoomDesign?.Level) ShowPrice(goal);
        else LabelBuyButton("FREE".Translate());
        GuideToPurchase(goal);
    }

    private void ShowPrice(RoomDesign design)
    {
        if (RoomPrice.Of(design).Main is not { quantity: > 0 } price)
        {
            LabelBuyButton("FREE".Translate());
            return;
        }
        roomsSubMenuBuyButtonIcon.Object.Active = true;
        roomsSubMenuBuyButtonIcon.SetPicture(price.GetSpriteForReward());
        roomsSubMenuBuyButtonText.Value = price.quantity.ToAmountString();
        roomsSubMenuBuyButtonText.Color = PriceColor.Of(RoomPrice.Missing(price) == 0);
    }

    private void Refuse(string why)
    {
        roomsSubMenuBuyButton.Interactable = false;
        LabelBuyButton(why);
    }

    private void LabelBuyButton(string words)
    {
        roomsSubMenuBuyButtonIcon.Object.Active = false;
        roomsSubMenuBuyButtonText.Value = words;
        roomsSubMenuBuyButtonText.Color = Color.White;
    }

    /// <summary>The running guide points at the button as long as what it asks for is chosen.</summary>
    private void GuideToPurchase(RoomDesign goal)
    {
        if (!GuideController.Instance.GetCurrentGuideAchievementDesign(out AchievementDesign? guide)
            || guide.GuideType is not (GuideType.BuyRoom or GuideType.UpgradeRoom)) return;
        SceneObject button = roomsSubMenuBuyButton.Object;
        if (guide.GuideArgument == currentSelectedRoomDesign?.RoomDesignId || guide.GuideArgument == goal.RoomDesignId)
            button.GetOrAdd<GuideObject>().GuideEvent = guide.GuideType == GuideType.UpgradeRoom
                ? GuideEvent.ShopUpgradeButtonClicked : GuideEvent.ShopItemBuyButtonClicked;
        else button.Get<GuideObject>()?.Destroy();
    }
}
