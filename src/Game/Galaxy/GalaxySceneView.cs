using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Galaxy.Display;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Store.Visitors;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Galaxy;

/// <summary>The menus around the galaxy map.</summary>
public sealed partial class GalaxySceneView : TempSingleton<GalaxySceneView>, UIManagerInterface
{
    /// <summary>From this field of view on, in degrees, the names of the stars don't shrink with the map.</summary>
    private const float SmallestNamesFrom = 35;

    private const float IndicatorInterval = 0.1f, NameScale = 2;

    /// <summary>All menus of the map; what is tied to a star lies below the rest.</summary>
    public Canvas uiCanvas = null!;

    /// <summary>The display itself; it is shown while the player looks at the map.</summary>
    public SceneObject uiLayer = null!;

    public SceneObject menuPanel = null!;
    public GreyScreen uiGreyScreen = null!;

    /// <summary>Full-screen news: levels and gifts.</summary>
    public SceneObject flashPanelLayer = null!;

    /// <summary>Dims the map while a battle is prepared.</summary>
    public SceneObject inspectUIBlockScreen = null!;

    /// <summary>What all captains do together while a challenge is held on the map.</summary>
    public SceneObject galaxyEventTaskPanel = null!;

    /// <summary>Leads to the handbook of the regional edition.</summary>
    public SceneObject wikiButton = null!;

    public ShipMenu selectionMenu = null!;
    public ServerLoadIcon serverLoadIcon = null!;
    public ResourcePanel resourcePanel = null!;
    public Button returnToShipButton = null!, pvpButton = null!;

    /// <summary>Leads to the player's ship when it is out of sight.</summary>
    public PlayerShipIndicator playerShipIndicator = null!;

    private Tween? _tweenSystemNameAlpha;
    private float nameScale = NameScale;
    private bool firstLoad = true;

    bool IScenePart.IsInCharge => MainSceneController.Instance is { currentMainSceneState: MainSceneController.MainSceneState.GalaxyMap };

    private static GalaxySceneController Map => GalaxySceneController.Instance!;
    private static SoundManager Sounds => SoundManager.Instance;
    private ExplorationFinds Finds => flashPanelLayer.Get<ExplorationFinds>()!;

    /// <summary>Call it when the map and the player's ship stand.</summary>
    public void SetupSceneView()
    {
        Component display = uiLayer.Get<GalaxyHud>()!;
        uiCanvas.Camera = Map.gameCamera;
        playerShipIndicator.icon.SetPicture(My.Ship.ShipDesign?.MiniShipSprite);
        missionDebugPanel.Active = My.User.HasSpecialDebugAccess;
        wikiButton.Active = Edition.Current.HelpsNewcomers && ActivityConfigManager.Instance.GetIsTutorial();
        Follow(static () =>
            ChallengeManager.Instance.HasActiveGalaxyMapChallenge()
            && ChallengeManager.Instance.CurrentChallenge?.StartDate < My.Now
            && TaskManager.Instance.GetCurrentGlobalTask() != null, isHeld => galaxyEventTaskPanel.Active = isHeld, 0.5f);
        Follow(static () => PvPButtonPanel.IsLegendary, isLegendary =>
        {
            PvPButtonPanel.Dress(pvpButton, isLegendary);
            pvpButton.Object.GetBelow<Mask>()!.Object.Active = !isLegendary;
        }, 0.5f);
        resourcePanel.ShowBuildPanel(false);
        systemCard.Object.Active = true;
        FollowJourney(display);
        display.Follow(IndicatorPlace, place =>
        {
            playerShipIndicator.Object.Active = place != null;
            if (place is { } shown) playerShipIndicator.Stand(shown.Kept, shown.Ship);
        }, IndicatorInterval);
    }

    /// <summary>Lets the display hear the pointer, or not.</summary>
    public void SetUILayerState(bool state) => uiLayer.Interactable = uiLayer.AcceptsPointer = state;

    /// <summary>The player has come to the map. What runs from here on ends when they leave.</summary>
    public void Shown(Component display)
    {
        if (!Map.galaxyMapInitialized) return;
        SeasonEntry.Instance?.FlashOn(flashPanelLayer);
        display.Run(SelectCurrentStarSystem());
        if (FeatureManager.enableAutoCollectExplorationGift) display.Run(Finds.ScheduleAutoCollectExplorationGift());
        firstLoad = false;
    }

    public void Hidden() => SeasonEntry.Instance?.FlashOn(null);

    /// <summary>The buttons that lead away wait until the flight is over.</summary>
    public IEnumerator EnableButtons()
    {
        yield return Yielders.Get(1);
        returnToShipButton.Interactable = pvpButton.Interactable = true;
        if (IsArrowStep) GuideController.Instance.ForceArrowTarget(pvpButton.Object);
        CheckActiveBattlePass();
    }

    /// <summary>Names grow and fade together.</summary>
    public void SetOpacityForStarSystemName(float alpha, SystemNodeEntity[] systems)
    {
        foreach (SystemNodeEntity system in systems)
        {
            system.SystemNameTextScript.Color = Color.White with { A = alpha };
            system.SystemNameTextScript.Box.Scale = new(nameScale * Math.Max(alpha, 0.01f));
        }
    }

    /// <summary>The names can be read from afar, too.</summary>
    public void UpdateStarSystemNameBaseOnCameraZoom(float zoom, SystemNodeEntity[] systems)
    {
        nameScale = NameScale * Math.Max(1, WidthOf(zoom) / WidthOf(SmallestNamesFrom));
        SetOpacityForStarSystemName(1, systems);

        static float WidthOf(float fieldOfView) => MathF.Tan(float.DegreesToRadians(fieldOfView) / 2);
    }

    /// <summary>Names go while another ship is looked at, and come back.</summary>
    public void AnimateStarSystemName(bool enable)
    {
        SystemNodeEntity[] known = [.. Map.systemNodeEntitiesDictionary.Values];
        _tweenSystemNameAlpha?.Stop();
        _tweenSystemNameAlpha = null;
        if (enable) _tweenSystemNameAlpha = Stage.Tweens.Value(Object, 1f, 0, 1, alpha => SetOpacityForStarSystemName(alpha, known));
        else SetOpacityForStarSystemName(1, known);
    }

    public void ShowUIBlocker() => SharedManager.Instance.DoFadeImage(inspectUIBlockScreen, 0.5f, 0.5f, zeroAlpha: true);

    /// <summary>The same as a tap on the ship, but whoever looks for a ship under way finds it, also where it has no menu.</summary>
    public void ShipIndicatorClicked()
    {
        bool isTravelling = Map.playerShipEntity is { IsTravelling: true };
        if (!isTravelling || ShipMenu.CanSteer) selectionMenu.PlayerShipSelected();
        if (isTravelling) Map.PanToShip();
    }

    /// <summary>
    /// Nobody leaves before their first mission, unless their ship is under way: the map refuses it then.
    /// What else the tutorial teaches lies at home, so the way there is open. Whoever has sent the guide away is shown that mission again.
    /// </summary>
    public void ReturnToShipClicked()
    {
        if (!TutorialManager.tutorialing || My.Ship.IsTraveling
            || TutorialManager.Instance.CurrentStep is < TutorialStep.TapMissionButton or > TutorialStep.TapBootCamp)
            ReturnToShip();
        else TutorialManager.Instance.Remind();
    }

    internal void ReturnToShip()
    {
        // A menu that is open over the search can lead home, too.
        if (IsInspecting) Matchmaking?.CancelBattle();
        resourcePanel.ResourceSubMenuCloseButtonClicked();
        SetUILayerState(false);
        SoundManager.Click();
        ResetUIToDefault();
        GalaxyTransitionController.Instance!.ReturnHome();
    }

    /// <summary>At the edge of the screen, and turned towards the ship, as long as that is beyond it.</summary>
    private (Vector2 Kept, Vector2 Ship)? IndicatorPlace()
    {
        // Beside the cards in the corners.
        const float Aside = 36, Above = 92, Below = 96;
        if (lastStarNodeSelectedBackground != null || Map.playerShipEntity is not { } ship) return null;
        Vector2 place = SharedManager.Instance.ConvertWorldToCanvasPosition(ship.Box.WorldPosition, uiCanvas.Object, Map.gameCamera);
        Vector2 edge = uiCanvas.Box.Size / 2;
        return Vector2.Clamp(place, -edge, edge) == place ? null
            : (BesideCards(Vector2.Clamp(place, new(Aside - edge.X, Below - edge.Y), new(edge.X - Aside, edge.Y - Above))), place);
    }

    /// <summary>Moves a place out from under the cards that lie open on the screen.</summary>
    private Vector2 BesideCards(Vector2 place)
    {
        const float Room = -16;
        ReadOnlySpan<SceneObject?> openCards = [systemCard.galaxyMapSystemInfoPanel, galaxyEventTaskPanel, missionListPanel?.scrollPanel];
        foreach (SceneObject? card in openCards)
        {
            if (card is not { IsShown: true }) continue;
            Rect taken = card.Box.Rect.Around(card.Box.ToRoot).Shrink(Room);
            if (taken.Contains(place)) place.Y = taken.Y + taken.Top < 0 ? taken.Top : taken.Y;
        }
        return place;
    }

    private static bool IsArrowStep =>
        FeatureManager.showPvPTutorialGuideArrow && TutorialManager.tutorialing
        && TutorialManager.Instance.CurrentStep is >= TutorialStep.SecondBattleTapMissionButton and <= TutorialStep.MidBreak;
}
