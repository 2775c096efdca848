using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.League;
using Orvane.Game.SeasonPass;
using Orvane.Game.Startup.Files;
using Orvane.Game.Store.Ads;

namespace Orvane.Game.Home.Scene.Visit;

/// <summary>The season's button, and other things that the display shows only at times.</summary>
public sealed class SeasonEntry : HomePart<SeasonEntry>
{
    public SceneObject? headquartersButton, bpFirstTimeController;

    /// <summary>Lets the operator's people look at another season.</summary>
    public TextField? bpAdminSeasonDesignField;

    public SceneObject? xinshoushouceButton, newLeagueButton, boostAdButton;

    /// <summary>The glow behind the season's screen.</summary>
    public SceneObject? postProcessingSceneObject;

    /// <summary>Where progress and promotions flash up.</summary>
    public SceneObject? flashPanelLayer;

    public Template? prefFlashPanelController, prefLeagueLevelUpController;

    private SceneObject? flashPanelController, leagueLevelUpController, mapLayer;

    private SceneObject? LayerInView => mapLayer ?? flashPanelLayer;

    /// <summary>The player is asked whether they want to be quicker for a look at an advertisement.</summary>
    public bool ShowBoostAds =>
        FeatureManager.showBoostButton && AdManager.Instance.AdReady && InventoryBar.Instance is { IsInventoryOpen: false }
        && My.ShipLevel >= 3 && !FeatureManager.peventDisableBoostAds;

    public void HeadquartersButtonClicked()
    {
        if (!Stage.Platform.Prefs.Has(BPFirstTimeController.BP_FirstTime_Intro)) return;
        GameHooks.Current.ReportStep(BuriedPointEnum.ClickQuarterlyActivity);
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        if (bpAdminSeasonDesignField is { Value: var wish } && !string.IsNullOrWhiteSpace(wish))
            SeasonManager.Instance.SeasonDesignIdOverride = wish.ToNumber();
        OpenHeadquarters();
    }

    /// <summary>Fetches the season's pictures, then shows its screen.</summary>
    public void OpenHeadquarters()
    {
        headquartersButton?.Interactable = false;
        HashSet<int> files = [.. AssetDownloadHelper.FilesOf(FileDownloadCategory.BattlePass),
            .. AssetDownloadHelper.FilesOf(SeasonManager.Instance.CurrentActiveSeasonDesign)];
        AlertController.StartAssetDownload(files, endAction: success =>
        {
            headquartersButton?.Interactable = true;
            if (success) OpenBattlePassUI();
        });
    }

    /// <summary>The player may act: shows what there is now.</summary>
    public void Appear()
    {
        CreateFlashPanelController();
        CreateLeagueLevelUpController();
        CheckActiveBattlePass();
    }

    /// <summary>
    /// Progress flashes up where the player looks: on the map's layer, or, without one, at home. Who comes back from a mission is on the
    /// map before there is any.
    /// </summary>
    public void FlashOn(SceneObject? layer)
    {
        mapLayer = layer;
        flashPanelController?.Get<FlashPanelController>()?.container = LayerInView;
        leagueLevelUpController?.Get<LeagueLevelUpController>()?.Container = LayerInView;
    }

    public void EnablePostProcessingEffect(bool enable) => Show(postProcessingSceneObject, enable);

    protected override void Start()
    {
        if (boostAdButton is { } button) Follow(() => ShowBoostAds, isShown => button.Active = isShown);
    }

    private void CheckActiveBattlePass()
    {
        bool isActive = SeasonManager.Instance.IsOpenToPlayer;
        Show(xinshoushouceButton, Edition.Current.HelpsNewcomers && ActivityConfigManager.Instance.GetIsTutorial());
        Show(newLeagueButton, My.Place.Offers.Neighbours && ChinaLeagueManager.Instance.ChinaLeagueMainData is { IsOpen: 1 });
        if (headquartersButton == null) return;
        headquartersButton.Active = isActive;
        Show(bpAdminSeasonDesignField?.Object, isActive && My.User.IsAdmin);
        headquartersButton.Alpha = 0;
        BPFirstTimeController? introduction = bpFirstTimeController?.Get<BPFirstTimeController>();
        if (!isActive || introduction == null || introduction.HasActive())
        {
            Show(bpFirstTimeController, isShown: false);
            headquartersButton.Fade(1, 0.5f);
            return;
        }
        introduction.battlePassButtonRef = headquartersButton;
        introduction.Container = flashPanelLayer;
        introduction.OnAnimationFinish = () => headquartersButton.Fade(1, 0.5f);
        introduction.Object.Active = true;
    }

    private void CreateFlashPanelController()
    {
        if (flashPanelController != null || prefFlashPanelController == null) return;
        flashPanelController = prefFlashPanelController.Create(Object.Parent);
        flashPanelController.Get<FlashPanelController>()!.container = LayerInView;
    }

    private void CreateLeagueLevelUpController()
    {
        if (leagueLevelUpController != null || prefLeagueLevelUpController == null) return;
        leagueLevelUpController = prefLeagueLevelUpController.Create(Object.Parent);
        leagueLevelUpController.Get<LeagueLevelUpController>()!.Container = LayerInView;
    }

    private void OpenBattlePassUI()
    {
        if (Display.Open<BPPanelController>() is not { } season) return;
        Display.topRightUIFrame.AcceptsPointer = false;
        season.closeAction = () =>
        {
            Display.topRightUIFrame.AcceptsPointer = true;
            EnablePostProcessingEffect(false);
        };
        EnablePostProcessingEffect(true);
    }
}
