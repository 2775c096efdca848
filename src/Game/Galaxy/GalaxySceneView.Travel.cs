using System.Collections;
using Orvane.Game.Adventure;
using Orvane.Game.Galaxy.Effects;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Galaxy.Missions;
using Orvane.Game.Net.Account;
using Orvane.Game.Startup;
using Orvane.Game.Store;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Widgets.Followers;

namespace Orvane.Game.Galaxy;

/// <summary>Setting off, hurrying, turning back, and what exploring brings.</summary>
public sealed partial class GalaxySceneView
{
    private const string STRING_TRAVEL_PROGRESS = "Progress";
    private const float ProgressInterval = 0.5f, GiftInterval = 3;

    /// <summary>Follows a ship that was tapped.</summary>
    public SceneObject selectionMenu = null!, selectionMenuTravelPanel = null!, selectionMenuNPCPanel = null!;

    public SceneObject selectionMenuTravelRushButton = null!, selectionMenuTravelRushFreeButton = null!, selectionMenuTravelCancelButton = null!;
    public Text selectionMenuTravelRushText = null!;

    public Text galaxyMapInfoExploredText = null!;
    public Image galaxyExploreBar = null!;
    public Button galaxyMapRushExplorationButton = null!;
    public SceneObject galaxyMapExplorationInfoAnimation = null!;
    public Text galaxyMapInfoFullExploredTextAnimation = null!;
    public SceneObject galaxyMapGameLayer = null!;
    public Template gsPlayerTravelBeamPref = null!, explorationGiftOpenUI = null!, explorationGiftDetailUI = null!;

    public OvResourceGroup[] testExplorationRewards = [];

    private readonly List<GSBeam> playerTravelBeams = [];
    private GalaxyShipEntity? currentSelectedShipEntity;
    private SystemNodeEntity? currentExplorationAnimationTarget;
    private float _minTime;
    private int listedProgress;
    private bool _skipExplorationGiftScheduler;

    /// <summary>Opens the menu of the player's ship under way. At rest, or when nothing can be done about its journey, it leads to its star.</summary>
    public void PlayerShipSelected()
    {
        if (Map.playerShipEntity is not { } ship) return;
        HideGalaxyMissionPanelUI();
        SystemNodeDeselected();
        currentSelectedShipEntity = ship;
        PlayerShip.RecalculateFromStarSystemId();
        bool canStop = PlayerShip.DestinationStarSystemId != PlayerShip.NextStarSystemId;
        bool isKnown = GalaxyManager.Instance.GetStarSystemExploredPercentage(PlayerShip.DestinationStarSystemId) >= 100;
        if (!ship.IsTravelling || !canStop && !isKnown)
        {
            if (Map.systemNodeEntitiesDictionary.GetValueOrDefault(ship.DestinationStarSystemId) is { } node) SystemNodeClicked(node);
            return;
        }
        OpenSelectionMenu(ship, selectionMenuTravelPanel);
        selectionMenuTravelCancelButton.Active = canStop;
        int price = Prices.GetSpeedUpCostWithConstructionTime(PlayerShip.NextStarSystemTravelTimeRemaining);
        selectionMenuTravelRushText.Value = $"{price}";
        selectionMenuTravelRushButton.Active = isKnown && price > 0;
        selectionMenuTravelRushFreeButton.Active = isKnown && price < 1 && FeatureManager.galaxyFreeRush;
    }

    public void DeselectSelectionMenu()
    {
        selectionMenu.Active = false;
        if (currentSelectedShipEntity is { IsTravelling: true } ship && ship.Exists()) ship.ToggleNotification(true);
        currentSelectedShipEntity = null;
        DestroyMarkerTravelBeam();
    }

    public void SetSelectionMenuScale(float scale) => selectionMenu.Box.Scale = new(scale);

    public void SystemTravelButtonClicked()
    {
        SoundManager.Click();
        if (!PlayerShip.IsTraveling || selectedSystemNodeEntity is { } node && node.systemNode.Id != PlayerShip.DestinationStarSystemId) StartRequestToTravel();
        else RushTravelRequested();
    }

    /// <summary>Sets off for the chosen star.</summary>
    public void StartRequestToTravel()
    {
        if (selectedSystemNodeEntity is not { } node) return;
        if (!CheckSystemRequirement(node))
        {
            ShowRequirements(node);
            return;
        }
        if (Map.playerShipEntity?.ShipMarker is { } sign) sign.node?.UnattachObject(sign);
        Depart(node, "Initiating travel");
        HideGalaxyMissionPanelUI();
        SystemNodeDeselected();
        if (Map.playerShipEntity?.ShipMarker is { } own) own.Object.Active = false;
    }

    /// <summary>The answer to a wish to travel.</summary>
    public void StartTravel(Outcome ended, SystemNodeEntity node)
    {
        AlertController.HideWaitPanel();
        if (Failed(ended) || Map.playerShipEntity is not { } ship) return;
        ship.Object.Alpha = 1;
        ship.SetPath(node.systemNode.Id);
        ship.RefreshLinkStates();
        ship.UpdateUI();
        ship.UpdatePosition();
        ship.StartTravelTimer();
        OnShipStartTravelling();
        TutorialManager.Instance.ShowTip(TutorialTip.FirstTravelStarting);
        Sounds.PlaySound("engine.ogg");
    }

    public void OnShipStartTravelling()
    {
        _startTravelling = true;
        SafeSelectSystemNodeEntityy();
        CreatePlayerTravelBeamEffect();
        UpdateExplorationProgress(true);
        gsMissionPanelCanvas.OnShipStartTravelling();
    }

    public void OnShipFinishTravelling()
    {
        _startTravelling = false;
        if (Map.playerShipEntity?.ShipMarker is { } sign) sign.systemMarker.DestinationStarSystemId = PlayerShip.DestinationStarSystemId;
        Map.playerShipEntity?.UpdatePosition();
        SafeSelectSystemNodeEntityy();
        DestroyPlayerTravelBeam();
    }

    public void OnSystemTravelPassed(GalaxyShipEntity ship)
    {
        if (ship.shipModel?.ShipId != PlayerShip.ShipId) RefreshMissionList();
        else if (gsMissionPanelCanvas.IsRunning) gsMissionPanelCanvas.UpdateCurrentEstimateTravelTime();
    }

    /// <summary>Lights up the way of the player's ship.</summary>
    public void CreatePlayerTravelBeamEffect()
    {
        DestroyPlayerTravelBeam();
        if (Map.playerShipEntity is { IsTravelling: true, currentPath: { } path }) Light(path.Path, gsPlayerTravelBeamPref, playerTravelBeams);
    }

    public void DestroyPlayerTravelBeam() => PutOut(playerTravelBeams);

    public void RushTravelClicked()
    {
        SoundManager.Click();
        DeselectSelectionMenu();
        RushTravelRequested();
    }

    public void RushTravelRequested() =>
        Hurry(PlayerShip.NextStarSystemTravelTimeRemaining, "Rush Travel".Translate(), static price => "Speed up travel for {0} {1}?".Translate(price.quantity, price.GetRewardName()), () =>
        {
            Sounds.PlaySound("warp_transition.ogg");
            GalaxyManager.Instance.SpeedUpTravelling(this.WhileHere(static ended => Failed(ended)));
            Map.RushTravel();
            OnShipFinishTravelling();
        });

    /// <summary>Ends the journey at the next star.</summary>
    public void CancelTravelClicked()
    {
        SoundManager.Click();
        DeselectSelectionMenu();
        PlayerShip.RecalculateFromStarSystemId();
        if (Map.systemNodeEntitiesDictionary.GetValueOrDefault(PlayerShip.NextStarSystemId) is not { } node) return;
        selectedSystemNodeEntity = node;
        Depart(node, "Cancelling travel");
    }

    /// <summary>How well the chosen star is known, or the one where the ship is.</summary>
    public void UpdateExplorationProgress(bool forceUpdate)
    {
        if ((selectedSystemNodeEntity ?? Map.systemNodeEntitiesDictionary.GetValueOrDefault(PlayerShip.DestinationStarSystemId)) is not { } node) return;
        bool wasKnown = node.systemNode.isMarkedAsExplored;
        double progress = wasKnown ? 100 : GalaxyManager.Instance.GetStarSystemExploredPercentage(node.systemNode.Id);
        bool isHere = node.systemNode.Id == PlayerShip.DestinationStarSystemId && !PlayerShip.IsTraveling;
        galaxyMapRushExplorationButton.Object.Active = progress < 100 && isHere;
        if (!wasKnown)
        {
            if (progress >= 100)
            {
                currentExplorationAnimationTarget = node;
                node.systemNode.isMarkedAsExplored = true;
                node.SetAllLinkStatus(true);
                Map.FadeNames();
                ShowExplorationAnimation();
            }
            lastStarNodeSelectedBackground?.OnExplorationUpdated();
            // Missions open at round numbers.
            if (progress > 0 && (int)progress % 5 == 0 && listedProgress != (int)progress)
            {
                listedProgress = (int)progress;
                RefreshMissionList();
            }
            node.UpdateDisplayFromExplorationProgress(progress);
        }
        UpdateProgressUI(progress, "Explored".Translate(), !forceUpdate);
    }

    public void UpdateTravelProgress()
    {
        UpdateProgressUI(Map.playerShipEntity?.StarSystemTotalTravelPercentage ?? 0, STRING_TRAVEL_PROGRESS.Translate(), true);
        galaxyMapRushExplorationButton.Object.Active = false;
    }

    /// <summary>With a delay, at most every half second.</summary>
    public void UpdateProgressUI(double progressPercentage, string prefix, bool delay)
    {
        if (delay && (_minTime += Stage.Clock.Delta) < ProgressInterval) return;
        _minTime = 0;
        RefreshProgressUI(progressPercentage, prefix);
    }

    public void RefreshProgressUI(double progressPercentage, string prefix)
    {
        galaxyMapInfoExploredText.Value = $"{prefix}: {Math.Clamp(Math.Ceiling(progressPercentage), 0, 100)}%";
        galaxyExploreBar.FillAmount = Math.Clamp((float)progressPercentage / 100, 0, 1);
        if (gsMissionPanelCanvas.IsRunning) gsMissionPanelCanvas.UpdateExplorationProgress(progressPercentage);
    }

    public void RushExplorationClicked()
    {
        int here = PlayerShip.DestinationStarSystemId;
        SoundManager.Click();
        if (GalaxyManager.Instance.GetUserStarSystemByStarSystemId(here) is not { } system) return;
        Hurry(GalaxyManager.Instance.GetStarSystemExplorationTimeRemaining(here), "Rush Exploration".Translate(),
            static price => "Speed up exploration for {0} {1}?".Translate(price.quantity, price.GetRewardName()), () =>
        {
            galaxyMapRushExplorationButton.Interactable = false;
            Sounds.PlaySound("warp_cooldown.ogg");
            GalaxyManager.Instance.SpeedUpExploring(system.UserStarSystemId, this.WhileHere(ended =>
            {
                galaxyMapRushExplorationButton.Interactable = true;
                Failed(ended);
                UpdateExplorationProgress(true);
            }));
        });
    }

    /// <summary>Takes what a tapped gift holds.</summary>
    public void ExplorationGiftClicked(GSExplorationGift gift)
    {
        if (gift.currentMissionDesign is not { } mission) return;
        Sounds.PlaySound("ridudiv.ogg");
        GalaxyManager.Instance.CollectExplorationReward(mission.MissionDesignId, this.WhileHere<OvMissionEvent>(ended =>
        {
            if (gift.Exists()) gift.Return();
            if (!ended.Succeeded)
            {
                AlertController.ShowAlert("Oops".Translate(), ended.Message);
                return;
            }
            MissionManager.Instance.CompleteMissionEvent(ended.Value);
            explorationGiftOpenUI.Create<GSExplorationGiftOpenPanel>(flashPanelLayer).UpdateRewardInfo([.. ended.Value.RewardItems]);
            Sounds.PlaySound("BoxOpen.ogg");
        }));
    }

    /// <summary>Takes what has been found at the star, one find after the other, while nothing else is on the screen.</summary>
    private IEnumerator ScheduleAutoCollectExplorationGift()
    {
        for (_skipExplorationGiftScheduler = false; ; )
        {
            if (!MenuPanelController.IsMenuPanelOpen && flashPanelLayer.Children.Count == 0 && !PlayerShip.IsTraveling && !_skipExplorationGiftScheduler) CollectNextGift();
            yield return Yielders.Get(GiftInterval);
        }
    }

    private void CollectNextGift()
    {
        int here = PlayerShip.DestinationStarSystemId;
        double explored = GalaxyManager.Instance.GetStarSystemExploredPercentage(here);
        if (MissionManager.Instance.GetValidExplorationMissionForStarSystem(here)?.Find(mission => mission.ExplorationPercentage <= explored) is not { } found) return;
        _skipExplorationGiftScheduler = true;
        GalaxyManager.Instance.CollectExplorationReward(found.MissionDesignId, this.WhileHere<OvMissionEvent>(ended =>
        {
            _skipExplorationGiftScheduler = false;
            if (!ended.Succeeded)
            {
                OvsDebug.LogWarning(ended.Message);
                return;
            }
            MissionManager.Instance.CompleteMissionEvent(ended.Value);
            ShowFound([.. ended.Value.RewardItems]);
        }));
    }

    /// <summary>For trying out the display: shows gifts that nobody has found.</summary>
    public void TestCollectExplorationGift()
    {
        if (testExplorationRewards.Length == 0) return;
        ShowFound(testExplorationRewards);
        testExplorationRewards = [];
    }

    private void ShowFound(OvResourceGroup[] rewards) => explorationGiftDetailUI.Create<GSGiftBoxDetailPanel>(flashPanelLayer).UpdateRewardInfo(rewards);

    private void ShowExplorationAnimation()
    {
        galaxyMapExplorationInfoAnimation.Active = true;
        galaxyMapInfoFullExploredTextAnimation.Value = $"{"Explored".Translate()}: 100%";
    }

    private void HideExplorationAnimation()
    {
        galaxyMapExplorationInfoAnimation.Active = false;
        currentExplorationAnimationTarget = null;
    }

    private void Depart(SystemNodeEntity node, string message)
    {
        AlertController.ShowWaitPanel($"{message.Translate()}...");
        GalaxyManager.Instance.GoToSystem(node.systemNode.Id, this.WhileHere(ended => StartTravel(ended, node)));
    }

    private void OpenSelectionMenu(GalaxyShipEntity ship, SceneObject panel)
    {
        SceneObject other = panel == selectionMenuTravelPanel ? selectionMenuNPCPanel : selectionMenuTravelPanel;
        if (!selectionMenu.Active || other.Active)
        {
            SoundManager.Click();
            selectionMenu.Active = true;
            ship.ToggleNotification(false);
            Stage.Tweens.Value(selectionMenu, 0f, 1, 0.1f, SetSelectionMenuScale);
        }
        selectionMenu.Get<FollowTargetUI>()!.target = ship.Object;
        panel.Active = true;
        other.Active = false;
    }

    private void Light(List<int> way, Template beam, List<GSBeam> beams)
    {
        foreach ((int from, int to) in way.Zip(way.Skip(1)))
        {
            if (Map.systemNodeEntitiesDictionary.GetValueOrDefault(from) is not { } start || Map.systemNodeEntitiesDictionary.GetValueOrDefault(to) is not { } end || start == end) continue;
            GSBeam light = beam.Create<GSBeam>(galaxyMapGameLayer);
            light.StartFromPosToPos(start.Box.Position, end.Box.Position);
            beams.Add(light);
        }
    }

    private static void PutOut(List<GSBeam> beams)
    {
        foreach (GSBeam light in beams) light.Object.Destroy();
        beams.Clear();
    }

    /// <summary>Asks whether the player pays for time, unless that is free, and takes the price. Whoever pays nothing hears of it.</summary>
    private static void Hurry(double seconds, string title, Func<OvResourceGroup, string> question, Action pay, Action? declined = null)
    {
        OvResourceGroup price = new(CurrencyType.Ridudiv, Prices.GetSpeedUpCostWithConstructionTime(seconds));
        if (price.quantity < 1) pay();
        else AlertController.ShowOptionPanel(title, question(price), () =>
        {
            if (UserManager.Ridudiv < price.quantity)
            {
                RidudivExchange.ShowInsufficientRidudivDialogue(price);
                declined?.Invoke();
                return;
            }
            UserManager.Ridudiv -= price.quantity;
            pay();
        }, declined);
    }

    /// <summary>The map may show what isn't so: the player hears why, and then the game fetches everything anew.</summary>
    private static bool Failed(Outcome ended)
    {
        if (!ended.Succeeded) AlertController.ShowError(ended.Message, static () => GalaxySceneController.Instance?.GoToScene(nameof(GameSceneName.LoadingScene)));
        return !ended.Succeeded;
    }
}
