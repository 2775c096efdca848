using Orvane.Game.Entities;
using Orvane.Game.Galaxy.Effects;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Net.Account;
using Orvane.Game.Store;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Galaxy;

/// <summary>Setting off, hurrying, turning back, and what exploring brings.</summary>
public sealed partial class GalaxySceneView
{
    private const string STRING_TRAVEL_PROGRESS = "Progress";
    private const float ProgressInterval = 0.5f, TipPause = 1;

    /// <summary>How long the map tells that a star is explored, before it makes room for what was found there.</summary>
    internal const float CheerSeconds = 4;

    public Text galaxyMapInfoExploredText = null!;
    public Image galaxyExploreBar = null!;
    public Button galaxyMapRushExplorationButton = null!;
    public SceneObject galaxyMapExplorationInfoAnimation = null!;
    public Text galaxyMapInfoFullExploredTextAnimation = null!;
    public SceneObject galaxyMapGameLayer = null!;
    public Template gsPlayerTravelBeamPref = null!;

    private SystemNodeEntity? currentExplorationAnimationTarget;
    private float _minTime;
    private int listedProgress;
    private (string Prefix, double Percent) shownProgress;

    private LitWay playerTravelBeams => field ??= new(gsPlayerTravelBeamPref, galaxyMapGameLayer);

    public void SystemTravelButtonClicked()
    {
        SoundManager.Click();
        if (!My.Ship.IsTraveling || selectedSystemNodeEntity is { } node && node.systemNode.Id != My.Ship.DestinationStarSystemId)
            StartRequestToTravel();
        else RushTravelRequested();
    }

    /// <summary>Sets off for the chosen star.</summary>
    public void StartRequestToTravel()
    {
        if (selectedSystemNodeEntity is { } node) TravelTo(node);
    }

    private void TravelTo(SystemNodeEntity node)
    {
        if (!CheckSystemRequirement(node))
        {
            ShowRequirements(node);
            return;
        }
        if (Map.playerShipEntity?.ShipMarker is { } sign) sign.node?.UnattachObject(sign);
        Depart(node, "Initiating travel");
        HideGalaxyMissionPanelUI();
        SystemNodeDeselected();
        Map.playerShipEntity?.ShipMarker?.Object.Active = false;
    }

    /// <summary>The answer to a wish to travel.</summary>
    public void StartTravel(Outcome ended, SystemNodeEntity node)
    {
        if (Failed(ended) || Map.playerShipEntity is not { } ship) return;
        ship.Object.Alpha = 1;
        ship.SetPath(node.systemNode.Id);
        ship.RefreshLinkStates();
        ship.UpdateUI();
        ship.UpdatePosition();
        ship.StartTravelTimer();
        OnShipStartTravelling();
        // The tip that led to this button has to go first.
        Object.After(TipPause, static () => TutorialManager.Instance.ShowTip(TutorialTip.FirstTravelStarting));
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
        Map.playerShipEntity?.ShipMarker?.systemMarker.DestinationStarSystemId = My.Ship.DestinationStarSystemId;
        Map.playerShipEntity?.UpdatePosition();
        SafeSelectSystemNodeEntityy();
        DestroyPlayerTravelBeam();
    }

    public void OnSystemTravelPassed(GalaxyShipEntity ship)
    {
        if (ship.shipModel?.ShipId != My.Ship.ShipId) RefreshMissionList();
        else if (gsMissionPanelCanvas.IsRunning) gsMissionPanelCanvas.UpdateCurrentEstimateTravelTime();
    }

    /// <summary>Lights up the way of the player's ship; while it rests, the one that leads to the chosen star.</summary>
    public void CreatePlayerTravelBeamEffect()
    {
        if (Map.playerShipEntity is { IsTravelling: true, currentPath: { } path }) playerTravelBeams.Light(path.Path);
        else if (selectedSystemNodeEntity is { } node)
            playerTravelBeams.Light([.. My.Ship.WayBetween(My.Ship.DestinationStarSystemId, node.systemNode.Id)
                .Select(static star => star.SystemId)]);
        else DestroyPlayerTravelBeam();
    }

    public void DestroyPlayerTravelBeam() => playerTravelBeams.PutOut();

    public void RushTravelRequested() =>
        Hurry(static () => My.Ship.NextStarSystemTravelTimeRemaining, "Rush Travel".Translate(),
            static price => "Speed up travel for {0} {1}?".Translate(price.quantity, price.GetRewardName()), () =>
            {
                Sounds.PlaySound("warp_transition.ogg");
                GalaxyManager.Instance.SpeedUpTravelling(SimpleManager.ReloadAfter);
                Map.RushTravel();
                OnShipFinishTravelling();
            });

    /// <summary>Ends the journey at the next star.</summary>
    public void StopAtNextStar()
    {
        My.Ship.RecalculateFromStarSystemId();
        if (Map.systemNodeEntitiesDictionary.GetValueOrDefault(My.Ship.NextStarSystemId) is { } node) Depart(node, "Cancelling travel");
    }

    /// <summary>How well the chosen star is known, or the one where the ship is.</summary>
    public void UpdateExplorationProgress(bool forceUpdate)
    {
        if ((selectedSystemNodeEntity
            ?? Map.systemNodeEntitiesDictionary.GetValueOrDefault(My.Ship.DestinationStarSystemId)) is not { } node) return;
        bool wasKnown = node.systemNode.isMarkedAsExplored;
        double progress = wasKnown ? 100 : GalaxyManager.Instance.GetStarSystemExploredPercentage(node.systemNode.Id);
        bool isHere = node.systemNode.Id == My.Ship.Berth;
        galaxyMapRushExplorationButton.Object.Active = progress < 100 && isHere;
        if (!wasKnown)
        {
            if (progress >= 100)
            {
                currentExplorationAnimationTarget = node;
                node.systemNode.isMarkedAsExplored = true;
                node.SetAllLinkStatus(true);
                Map.ShowNames();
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
        UpdateProgressUI(Map.playerShipEntity?.StarSystemTotalTravelPercentage ?? 0, STRING_TRAVEL_PROGRESS.Translate(), delay: true);
        galaxyMapRushExplorationButton.Object.Active = false;
    }

    /// <summary>With a delay, the display changes every half second at most.</summary>
    public void UpdateProgressUI(double progressPercentage, string prefix, bool delay)
    {
        _minTime += Stage.Clock.Delta;
        if (delay && _minTime < ProgressInterval) return;
        _minTime = 0;
        RefreshProgressUI(progressPercentage, prefix);
    }

    public void RefreshProgressUI(double progressPercentage, string prefix)
    {
        (string Prefix, double Percent) progress = (prefix, Math.Clamp(Math.Ceiling(progressPercentage), 0, 100));
        if (progress != shownProgress) galaxyMapInfoExploredText.Value = $"{progress.Prefix}: {progress.Percent}%";
        shownProgress = progress;
        galaxyExploreBar.FillAmount = Ratio.Of(progressPercentage, 100);
        if (gsMissionPanelCanvas.IsRunning) gsMissionPanelCanvas.UpdateExplorationProgress(progressPercentage);
    }

    public void RushExplorationClicked()
    {
        int here = My.Ship.DestinationStarSystemId;
        SoundManager.Click();
        if (GalaxyManager.Instance.GetUserStarSystemByStarSystemId(here) is not { } system) return;
        Hurry(() => GalaxyManager.Instance.GetStarSystemExplorationTimeRemaining(here), "Rush Exploration".Translate(),
            static price => "Speed up exploration for {0} {1}?".Translate(price.quantity, price.GetRewardName()), () =>
            {
                galaxyMapRushExplorationButton.Interactable = false;
                Sounds.PlaySound("warp_cooldown.ogg");
                GalaxyManager.Instance.SpeedUpExploring(system.UserStarSystemId, ended =>
                {
                    SimpleManager.ReloadAfter(ended);
                    if (!Object.Exists()) return;
                    galaxyMapRushExplorationButton.Interactable = true;
                    UpdateExplorationProgress(true);
                });
            });
    }

    private void ShowExplorationAnimation()
    {
        galaxyMapExplorationInfoAnimation.Active = true;
        galaxyMapInfoFullExploredTextAnimation.Value = $"{"Explored".Translate()}: 100%";
        galaxyMapExplorationInfoAnimation.After(CheerSeconds, HideExplorationAnimation);
    }

    private void HideExplorationAnimation()
    {
        galaxyMapExplorationInfoAnimation.Active = false;
        currentExplorationAnimationTarget = null;
    }

    private void Depart(SystemNodeEntity node, string message) =>
        GalaxyManager.Instance.GoToSystem(node.systemNode.Id,
            this.WaitForAnswer(ended => StartTravel(ended, node), $"{message.Translate()}..."));

    /// <summary>
    /// Takes the price for the end of a wait. Whoever pays nothing hears of it. When the server refuses, the game begins anew with what
    /// is true, also for those who have left the map by then: otherwise they would miss what they haven't paid.
    /// </summary>
    private static void Hurry(Func<double> left, string title, Func<OvResourceGroup, string> question, Action pay,
        Action? declined = null) =>
        new RushOffer(left, question).Ask(title, price =>
        {
            UserManager.Ridudiv -= price.quantity;
            pay();
        }, declined);

    /// <summary>The player hears why. Where nobody knows what has become of a wish, the game then fetches everything anew.</summary>
    private static bool Failed(Outcome ended)
    {
        if (ended.Error is { IsRefusal: true }) AlertController.ShowFailure(ended);
        else if (!ended.Succeeded)
            AlertController.ShowError(ended.Message,
                static () => GalaxySceneController.Instance?.GoToScene(nameof(GameSceneName.LoadingScene)));
        return !ended.Succeeded;
    }
}
