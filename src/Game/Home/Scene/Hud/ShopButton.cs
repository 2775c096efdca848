using Orvane.Game.Home.Rooms;
using Orvane.Game.Regional.Channel;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The way to the shop, and how many kinds of rooms the player could buy there.</summary>
public sealed class ShopButton : HomePart<ShopButton>
{
    private static readonly CategoryType[] roomsForSale =
        [CategoryType.Weapon, CategoryType.Superweapon, CategoryType.Defence, CategoryType.Support, CategoryType.Resources];

    public SceneObject shopAvailablePurchasesIcon = null!;
    public Text shopAvailablePurchasesText = null!;

    public void ShopButtonClicked()
    {
        BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(BuriedPointEnum.ClickShopIcon);
        MenuPanelController.OpenMenuPanel(FeatureHelper.ShouldEnableFeature(FeatureFlag.FeatureFlagShopTopbar)
            ? "ShopTabbedMenuPanel" : "ShopMenuPanel", Home?.GetMenuPanel());
        Display.PutEverythingDown();
    }

    protected override void Start() =>
        Follow(static () => RoomManager.Reach, _ => shopAvailablePurchasesIcon.ShowCount(shopAvailablePurchasesText,
            roomsForSale.Sum(RoomManager.Instance.CountKindsInReach)), interval: 0.2f);
}
