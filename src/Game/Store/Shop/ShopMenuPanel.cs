using Orvane.Game.Cosmetics.PlayerSkins;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store.Shop.Draws;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Store.Shop;

/// <summary>The shop: rooms, ships, crew and skins.</summary>
public sealed partial class ShopMenuPanel : MenuPanel
{
    private const int LevelForCouncil = 5;

    public SceneObject weaponsMenuButton = null!, defenceMenuButton = null!, supportMenuButton = null!, resourcesMenuButton = null!;
    public SceneObject crewMenuButton = null!, shipsMenuButton = null!, paintButton = null!, ugcButton = null!;

    /// <summary>How many rooms of each kind the player could still buy.</summary>
    public SceneObject weaponsMenuAvailablePurchasesIcon = null!, defenceMenuAvailablePurchasesIcon = null!;
    public SceneObject supportMenuAvailablePurchasesIcon = null!, resourcesMenuAvailablePurchasesIcon = null!;
    public Text weaponsMenuAvailablePurchasesText = null!, defenceMenuAvailablePurchasesText = null!;
    public Text supportMenuAvailablePurchasesText = null!, resourcesMenuAvailablePurchasesText = null!;

    protected override void Start() => Follow(static () => RoomManager.Reach, _ => UpdateShopAvailablePurchases(), interval: 0.2f);

    public override void ShowMenu()
    {
        base.ShowMenu();
        shipsMenuButton.Active = !(FeatureManager.hideTutorialShipUpgrade && TutorialManager.Instance.HoldsShip);
        crewMenuButton.Active = My.Place.Offers.Obtainable.Contains(ResourceEntry.Crew);
        GiveTips();
        MarkGuidedButton();
    }

    public override void CloseMenu()
    {
        base.CloseMenu();
        GuideController.Instance.EndGuide();
    }

    public void UpdateShopAvailablePurchases()
    {
        Count(weaponsMenuAvailablePurchasesIcon, weaponsMenuAvailablePurchasesText, CategoryType.Weapon, CategoryType.Superweapon);
        Count(defenceMenuAvailablePurchasesIcon, defenceMenuAvailablePurchasesText, CategoryType.Defence);
        Count(supportMenuAvailablePurchasesIcon, supportMenuAvailablePurchasesText, CategoryType.Support);
        Count(resourcesMenuAvailablePurchasesIcon, resourcesMenuAvailablePurchasesText, CategoryType.Resources);
    }

    /// <summary>Rooms of a <see cref="CategoryType"/>.</summary>
    public void OpenRoomSubMenu(int category) => RoomShopMenuPanel.Open((CategoryType)category);

    public void OpenCrewsSubMenu() => CrewDrawShopMenuPanel.Open();
    public void OpenUGCSubMenu() => UGCShopMenuPanel.Open();

    public void OpenShipsSubMenu() => ShipShopMenuPanel.OpenWithPictures();

    public void PaintShip()
    {
        if (!FleetRights.Allow(HelmDeed.Paint)) return;
        CloseMenu();
        HomeMenus.Instance?.OpenShipColorPickerMenu();
    }

    private static void GiveTips()
    {
        if (My.Place.Standing.Learns && My.ShipLevel >= LevelForCouncil && !My.Ship.HasRoomOfType(RoomType.Council))
            TutorialManager.Instance.ShowTip(TutorialTip.FleetCouncil);
        if (ResearchManager.Instance.GetAllResearches().CanPaint())
            TutorialManager.Instance.ShowTip(TutorialTip.PaintShop);
    }

    /// <summary>The running guide leads on from here.</summary>
    private void MarkGuidedButton()
    {
        if (!GuideController.Instance.GetCurrentGuideAchievementDesign(out AchievementDesign? guide)) return;
        (SceneObject? button, GuideEvent next) = guide.GuideType switch
        {
            GuideType.BuyShip => (shipsMenuButton, GuideEvent.ShopShipCategoryClicked),
            GuideType.BuyCharacter => (crewMenuButton, GuideEvent.ShopCrewCategoryClicked),
            GuideType.BuyRoom =>
                (ButtonOf(RoomManager.Instance.GetRoomDesignById(guide.GuideArgument)?.CategoryType), GuideEvent.ShopRoomCategoryClicked),
            _ => (null, GuideEvent.None),
        };
        button?.GetOrAdd<GuideObject>().GuideEvent = next;
    }

    private SceneObject? ButtonOf(CategoryType? category) => category switch
    {
        CategoryType.Weapon => weaponsMenuButton,
        CategoryType.Defence => defenceMenuButton,
        CategoryType.Support => supportMenuButton,
        CategoryType.Resources => resourcesMenuButton,
        _ => null,
    };

    private static void Count(SceneObject badge, Text text, params CategoryType[] categories) => badge.ShowCount(text,
        categories.Sum(static category => RoomManager.Instance.GetNumberOfRoomsAvailableToPurchase((int)category, My.Ship)));
}
