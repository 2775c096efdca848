using Orvane.Game.Galaxy;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Store.Shop;

/// <summary>The way from the shop to the ship.</summary>
public sealed partial class RoomShopMenuPanel
{
    private const float ShipSeconds = 0.5f;

    /// <summary>The room for which the shop was opened, whatever is selected on the ship.</summary>
    private RoomMainEntity? Upgraded =>
        MainSceneController.Instance?.playerShipEntity?.roomEntities.OfType<RoomMainEntity>()
            .FirstOrDefault(room => room.Id == chosen?.From?.RoomId);

    /// <summary>Lets the player place the new room, or begins the upgrade.</summary>
    public void BuyRoom()
    {
        if (!FleetRights.Allow(HelmDeed.BuildRooms)) return;
        if (Goal is not { } design || !Builders.Allow(design)) return;
        if (upgrading) BuyUpgrade(design, chosen!.From!.CurrentSkin);
        else PlaceRoom(design);
    }

    private void BuyUpgrade(RoomDesign? upgradeRoomDesign, Skin? skin)
    {
        SoundManager.Click();
        if (upgradeRoomDesign == null || currentSelectedRoomDesign == null || Upgraded is not { } room) return;
        if (!Builders.AreDoneWith(room.Room)) return;
        TutorialManager.Instance.StepComplete(TutorialStep.TapUpgradeBedRoom);
        // An exchange on the same level is free.
        RoomPrice price = upgradeRoomDesign.Level == currentSelectedRoomDesign.Level ? default : RoomPrice.Of(upgradeRoomDesign);
        Builders.WhenFree(this, price, () =>
        {
            if (this.Exists()) roomsSubMenuBuyButton.Interactable = false;
            MenuPanelController.CloseAllMenuPanels();
            RoomWorksite.Instance?.StartRoomUpgrade(room, upgradeRoomDesign, price, skin);
        });
    }

    private static void PlaceRoom(RoomDesign design) => GalaxyTransitionController.AtHome(() =>
    {
        if (MainSceneController.Instance is { } home) home.EnvelopCanvasOverShip(home.zoomDefault, ShipSeconds);
        RoomWorksite.Instance?.BuyRoom(design);
        MenuPanelController.CloseAllMenuPanels();
    });
}
