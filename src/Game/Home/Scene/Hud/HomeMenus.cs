using Orvane.Game.Ai;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Cosmetics;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Menus.Ammo;
using Orvane.Game.Home.Menus.Research;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Settings.Diagnostics;
using Orvane.Game.Settings.Options;
using Orvane.Game.Settings.Players;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Social.Fleet.Lending;
using Orvane.Game.Store.Ads;
using Orvane.Game.Store.Bank;
using Orvane.Game.Store.Shop;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>Menus that the player reaches from home.</summary>
public sealed class HomeMenus : HomePart<HomeMenus>
{
    /// <summary>Only there when some of the screen's edges are hidden.</summary>
    public SceneObject? paddingControlButton;

    public void ShowOptionsMenu() => Display.Open<OptionsMenuPanel>();

    public void OpenLeagueMenu() => Display.Open<LeagueMenuPanel>();

    public void ChatButtonClicked()
    {
        GameHooks.Current.ReportStep(BuriedPointEnum.ClickChatIcon);
        MessageCorner.Instance!.Gifts.OpenChat();
        Display.PutEverythingDown();
    }

    public void TrophyButtonClicked()
    {
        GameHooks.Current.ReportStep(BuriedPointEnum.ClickTrophyIcon);
        OpenLadder(LadderMenuTab.Starlog);
    }

    public void TasksButtonClicked() => OpenLadder(LadderMenuTab.Tasks);

    public void BoostAdsButtonClicked() => Display.Open<BoostAdMenuPanel>();

    public void OpenDebugMenuPanel() => Display.Open<DebugMenuPanel>();

    public void OnClickPaddingControlButton() => Display.Open<AdaptationPanel>();

    public void OnClickRookieManual() => Display.Open<WebViewPanel>();

    public void OpenUserProfileMenu() => UserProfileMenuPanel.Open(My.User);

    public void ShowAllianceMenu() => Display.Open<AllianceMenuPanel>();

    public void ShowAllianceCouncilMenu() => Display.Open<AllianceCouncilMenuPanel>();

    /// <summary>The orders of the chosen room or crew member.</summary>
    public void ShowAIMenu()
    {
        Display.selectedCharacter = EntityPicture.Of<CharacterMainEntity>(Display.selectedObject);
        if (EntityPicture.Of<GameEntity>(Display.selectedObject) is { } chosen) AIMenuPanel.Open(chosen);
        Display.Deselect();
    }

    /// <summary>From the Command Center: the orders of the whole crew, or of all rooms.</summary>
    public void ShowOrders(AIEntityType kind)
    {
        AIMenuPanel.OpenFirst(MainSceneController.Instance!.playerShipEntity!, kind);
        Display.Deselect();
    }

    /// <summary>Asks the fleet for crew, as long as there is room for them.</summary>
    public void OpenAllianceRequestMenu()
    {
        if (My.Place.Berths.AreLent)
        {
            AlertController.ShowAlert("Crew".Translate(), "You can deploy donated crews from your Inventory.".Translate(),
                closeAction: InventoryBar.Instance!.ShowCharacterInventory);
            return;
        }
        if (EntityPicture.Of<RoomMainEntity>(Display.selectedObject) is not { Room: { } council } room) return;
        if (!CrewLeave.HasRoomForGuest(My.Ship, council))
        {
            AlertController.ShowAlert("Oops".Translate(),
                "You can't borrow anymore Crew from your Fleet as you have reached maximum capacity for this room!".Translate(),
                isError: true);
            return;
        }
        AllianceRequestMenuPanel.Open(room);
        Display.Deselect();
    }

    /// <summary>Who of the player's own crew serves the fleet.</summary>
    public void OpenLendingMenu() => OpenForRoom(static _ => LendingPanel.Open());

    /// <summary>The shop of hulls for the league, where there is no other.</summary>
    public void ShipyardClicked()
    {
        Display.PutEverythingDown();
        ShipShopMenuPanel.OpenWithPictures();
    }

    public void OpenShipColorPickerMenu() => GalaxyTransitionController.AtHome(() => Display.Open<ShipColorPickerPanel>());

    /// <summary>Closes all menus and opens the bank.</summary>
    public void OpenBankMenu()
    {
        Display.PutEverythingDown();
        Display.DeactivateAllMenus();
        Display.selectionBlocker.Active = false;
        Display.Open<BankMenuPanel>();
    }

    public void OpenRoomProfileMenu() => OpenForRoom(static room => RoomMenuPanel.Open(room));

    public void ShowResearchMenu() => OpenForRoom(static room => ResearchMenuPanel.Open(room));

    /// <summary>First takes what battles have left behind into stock.</summary>
    public void ShowAmmoCraftingMenu()
    {
        ResourceCollection.Instance?.CollectSalvage();
        OpenForRoom(static room => AmmoCraftingMenuPanel.Open(room));
    }

    protected override void Awake() => Show(paddingControlButton, Configuration.isSpecialShapedScreen);

    private void OpenLadder(LadderMenuTab tab)
    {
        LadderMenuPanel.Open(tab);
        Display.PutEverythingDown();
        NewTasksNotice.Instance?.Hide();
    }

    private void OpenForRoom(Action<RoomMainEntity> open)
    {
        if (Display.selectedRoom is not { } room) return;
        open(room);
        Display.Deselect();
    }
}
