using Orvane.Game.Home.Rooms;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The way to the shop, and how many rooms the ship may still get there.</summary>
public sealed class ShopButton : HomePart<ShopButton>
{
    private static readonly CategoryType[] roomsForSale =
        [CategoryType.Weapon, CategoryType.Superweapon, CategoryType.Defence, CategoryType.Support, CategoryType.Resources];

    public SceneObject shopAvailablePurchasesIcon = null!;
    public Text shopAvailablePurchasesText = null!;

    public void ShopButtonClicked()
    {
        GameHooks.Current.ReportStep(BuriedPointEnum.ClickShopIcon);
        MenuPanelController.OpenMenuPanel(FeatureHelper.ShouldEnableFeature(FeatureFlag.FeatureFlagShopTopbar)
            ? "ShopTabbedMenuPanel" : "ShopMenuPanel", Home?.GetMenuPanel());
        Display.PutEverythingDown();
    }

    protected override void Start() =>
        Follow(static () => RoomManager.Reach, _ => shopAvailablePurchasesIcon.ShowCount(shopAvailablePurchasesText,
            roomsForSale.Sum(static category => RoomManager.Instance.GetNumberOfRoomsAvailableToPurchase((int)category, My.Ship))),
            interval: 0.2f);
}
