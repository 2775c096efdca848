using Orvane.Game.Ai;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms.Home;
using Orvane.Game.Galaxy;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Settings.Players;
using Orvane.Game.Social;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>Menus and scenes that the player reaches from home.</summary>
public partial class MainSceneUIManager
{
    public SceneObject missionButton = null!, missionIcon = null!;
    public Text missionButtonText = null!;
    public SceneObject galaxyButton = null!, shopButton = null!;

    /// <summary>The way to the galaxy map has begun.</summary>
    public bool galaxyButtonDisabled;

    public void GoToScene(string scene, string message = "") => Home?.GoToScene(scene, message);

    public void ShowOptionsMenu() => OpenMenuPanel("OptionsMenuPanel");
    public void OpenLeagueMenu() => OpenMenuPanel("LeagueMenuPanel");

    public void ShowDonationMenu() => OpenMenuPanel("DonationMenuPanel");

    public void ShopButtonClicked()
    {
        BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(25);
        OpenMenuPanel(FeatureHelper.ShouldEnableFeature(FeatureFlag.FeatureFlagShopTopbar) ? "ShopTabbedMenuPanel" : "ShopMenuPanel");
    }

    public void ChatButtonClicked()
    {
        BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(24);
        RefreshGiftMessageUI(false);
        OpenMenuPanel("ChatMenuPanel");
    }

    public void TrophyButtonClicked()
    {
        BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(23);
        OpenLadder(LadderMenuTab.Starlog);
    }

    public void TasksButtonClicked() => OpenLadder(LadderMenuTab.Tasks);

    public void BoostAdsButtonClicked()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        OpenMenuPanel("BoostAdPanel");
    }

    public void OpenDebugMenuPanel() => OpenMenuPanel("DebugMenuPanel");
    public void OnClickPaddingControlButton() => OpenChinaMenuPanel("AdaptationPanel");
    public void OnClickRookieManual() => OpenChinaMenuPanel("WebViewPanel");

    public void OpenUserProfileMenu() => UserProfileMenuPanel.Open(User);

    public void ShowAllianceMenu() => OpenMenuPanel("AllianceMenuPanel");
    public void ShowAllianceCouncilMenu() => OpenMenuPanel("AllianceCouncilMenuPanel");

    /// <summary>The orders of the chosen room or crew member.</summary>
    public void ShowAIMenu()
    {
        selectedCharacter = EntityPicture.Of<CharacterMainEntity>(selectedObject);
        if (EntityPicture.Of<GameEntity>(selectedObject) is { } chosen) AIMenuPanel.Open(chosen);
        Deselect(selectedObject);
    }

    /// <summary>Asks the fleet for crew, as long as there is room for them.</summary>
    public void OpenAllianceRequestMenu()
    {
        if (UserManager.stationLogin)
        {
            AlertController.ShowAlert("Crew".Translate(), "You can deploy donated crews from your Inventory.".Translate(), closeAction: ShowCharacterInventory);
            return;
        }
        if (EntityPicture.Of<RoomMainEntity>(selectedObject) is not { RoomDesign: { } design } room) return;
        if (Home?.playerShipEntity?.AlliedCharacterEntities.Count >= design.Capacity)
        {
            AlertController.ShowAlert("Oops".Translate(),
                "You can't borrow anymore Crew from your Fleet as you have reached maximum capacity for this room!".Translate(), true);
            return;
        }
        AllianceRequestMenuPanel.Open(room);
        Deselect(selectedObject);
    }

    public void OpenShipColorPickerMenu()
    {
        Home?.playerShipEntity?.ToggleShipUpgradeTimer(false);
        OpenMenuPanel("ShipColorPickerPanel");
    }

    /// <summary>Closes all menus and opens the bank.</summary>
    public void OpenBankMenu()
    {
        PutEverythingDown();
        DeactivateAllMenus();
        selectionBlocker.Active = false;
        OpenMenuPanel("BankMenuPanel");
    }

    /// <summary>The missions; at the fleet's starbase, the way home.</summary>
    public virtual void MissionButtonClicked()
    {
        if (!UserManager.stationLogin)
        {
            OpenMenuPanel("MissionsMenuPanel");
            return;
        }
        UserManager.stationLogin = false;
        UserManager.OriginalOvUser = null;
        GoToScene(nameof(GameSceneName.LoadingScene));
    }

    public void GalaxyButtonClicked()
    {
        if (galaxyButtonDisabled) return;
        BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(26, pf: PlatformType.TapTap);
        HideInventory();
        galaxyButtonDisabled = true;
        SoundManager.Instance.PlaySound("Click.ogg");
        ShowGalaxyScene();
    }

    public void VisitStarbaseClicked()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        AlertController.ShowOptionPanel("Visit Starbase".Translate(), "Do you want to visit your Fleet's Starbase?".Translate(), VisitStarbaseConfirmed);
    }

    /// <summary>Attacks a fleet's starbase, if the player's ship is fit for it.</summary>
    public void RaidAlliance(OvAlliance alliance)
    {
        const float Critical = 0.1f;
        float points = ShipCurrentHP;
        if (points < Critical) AlertController.ShowAlert("Ship Damaged".Translate(),
            "Your ship is in a critical state! Please repair your ship first before going into battle.".Translate(), true);
        else if (points < PlayerShip.MaxHp / 100) AlertController.ShowOptionPanel("Ship Damaged".Translate(),
            "Your ship is under repair, are you sure you want to engage in combat?".Translate(), () => StartRaidBattle(alliance));
        else StartRaidBattle(alliance);
    }

    /// <summary>Closes what lies over the scene: the resource menu, popups and panels.</summary>
    public void DeactivateAllMenus()
    {
        resourcePanel.FadeInvisibleScreen();
        resourcePanel.CloseResourceSubMenu();
        AlertController.CloseAllAlertPanels();
        MenuPanelController.CloseAllMenuPanels();
    }

    public void GoBackOneMenuPanel() => MenuPanelController.GoBack();
    public void FadeAll(float time) => SharedManager.Instance.DoFadeImage(fadePanel, 1, time, zeroAlpha: true);
    public void DisableCameraControls() => mouseDragging = true;

    private void ShowGalaxyScene()
    {
        uiLayer.Interactable = false;
        Home!.ToggleRaycasters(false);
        GalaxyTransitionController.Instance!.ToggleTransition();
    }

    private void OpenLadder(LadderMenuTab tab)
    {
        LadderMenuPanel.Open(tab);
        PutEverythingDown();
        newTasksPanel.Get<Animator>()!["isShown"] = false;
    }

    private static void VisitStarbaseConfirmed()
    {
        MatchmakingController.inspectedUserId = AllianceManager.Instance.PlayerOvAlliance?.AllianceShipUserId ?? 0;
        MatchmakingController.isInspectingStarbase = true;
        GameController.CurrentSceneController?.LoadNextScene(nameof(GameSceneName.InspectScene), "");
    }

    private void StartRaidBattle(OvAlliance alliance)
    {
        BattleManager.ClearBattleStaticData();
        MatchmakingController.ClearStaticMatchmakingData();
        BattleSceneController.battleType = BattleType.Raid;
        BattleManager.RaidedOvAlliance = alliance;
        GoToScene(nameof(GameSceneName.InspectScene));
    }
}
