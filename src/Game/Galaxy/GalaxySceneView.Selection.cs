using System.Collections;
using Orvane.Game.Adventure.Missions;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Galaxy.Missions;
using Orvane.Game.Galaxy.Panels;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Widgets.Followers;

namespace Orvane.Game.Galaxy;

/// <summary>Choosing a star, what is told of it, and why some can't be chosen.</summary>
public sealed partial class GalaxySceneView
{
    private const float PanSeconds = 0.25f, LostSight = 1000, Least = 0.5f;

    /// <summary>What lies around a chosen star, and the buttons beside it.</summary>
    public SceneObject gsCanvas = null!;

    public GSMissionPanelCanvas gsMissionPanelCanvas = null!;
    public Template starNodeSelectedBackgroundPreb = null!;

    /// <summary>Catches taps beside everything while a star is chosen.</summary>
    public HitArea SpaceClickDetection = null!;

    public SceneObject systemCard = null!, galaxyMapSystemInfoPanel = null!, galaxyMapInfoPanelMarkersContainer = null!,
        galaxyMapInfoButtonPanel = null!;
    public Text galaxyMapInfoNameText = null!, galaxyMapInfoDescriptionText = null!;
    public Button galaxyMapInfoOriginButton = null!, galaxyMapInfoDestinationButton = null!;
    public Template infoMarkerRow = null!;
    public MissionListPanel? missionListPanel;

    private SystemNodeEntity? selectedSystemNodeEntity;
    private GSMissionControllerCanvas? lastStarNodeSelectedBackground;
    private Tween? lastAction;
    private Vector2 lastCameraPosition;
    private bool didCameraPanned;

    /// <summary>Chooses a star system and shows what is there.</summary>
    public void SystemNodeClicked(SystemNodeEntity node)
    {
        // On the flight home the stars are still in view for a moment.
        if (GalaxyTransitionController.Instance is { IsGalaxyMapVisible: false }) return;
        SoundManager.Click();
        if (!My.Ship.HasValidPathToStarSystem(node.systemNode.Id)) Refuse(node);
        else if (IsInspectable(node)) SystemNodeSelected(node);
        else AlertController.ShowAlert(new("Unknown {0}".Translate("Star System".Translate()),
            "You must first fully explore an adjacent system before you can inspect this system!".Translate(),
            Sprite: node.systemNode.starSystemDesign?.IconSprite));
    }

    public void SystemTextLinkClicked(int starSystemId)
    {
        if (Map.systemNodeEntitiesDictionary.GetValueOrDefault(starSystemId) is not { } node) return;
        if (My.Ship.HasValidPathToStarSystem(starSystemId)) SystemNodeSelected(node);
        else Refuse(node);
    }

    public bool CheckSystemRequirement(SystemNodeEntity node) =>
        node.systemNode.starSystemDesign is not { RequirementString: { Length: > 1 } requirement }
        || ExpressionHelper.EvaluateForPlayer(requirement);

    public void SystemNodeSelected(SystemNodeEntity node)
    {
        if (currentExplorationAnimationTarget != null && currentExplorationAnimationTarget != node) HideExplorationAnimation();
        selectionMenu.DeselectSelectionMenu();
        if (selectedSystemNodeEntity != null && selectedSystemNodeEntity != node) SystemNodeDeselected();
        selectedSystemNodeEntity = node;
        ClearChosenStar();
        RefreshSystemInfoPanel(clearInfoPanel: false, dontShowDescriptionPanel: false);
        HideGalaxyMissionPanelUI();
        CreatePlayerTravelBeamEffect();
        PanToSelection();
        TutorialManager.Instance.ShowTip(TutorialTip.WelcomeGalaxyMap);
    }

    public void SystemNodeDeselected()
    {
        lastAction?.Stop();
        lastAction = null;
        if (selectedSystemNodeEntity is { } node)
        {
            node.Object.Active = true;
            EnableMarkerForSpecificStarSytemId(node.systemNode.Id, enable: true);
        }
        if (Map.playerShipEntity is { } ship)
        {
            if (!ship.IsTravelling) ship.Object.Alpha = 0;
            ship.ShipMarker?.Object.Active = !ship.IsTravelling;
        }
        selectedSystemNodeEntity = null;
        CreatePlayerTravelBeamEffect();
        RefreshSystemInfoPanel(clearInfoPanel: true, dontShowDescriptionPanel: false);
        UpdateExplorationProgress(true);
    }

    /// <summary>What stands at a star makes room for what the star offers.</summary>
    public void EnableMarkerForSpecificStarSytemId(int starSystemId, bool enable) =>
        Map.systemNodeEntitiesDictionary.GetValueOrDefault(starSystemId)?.ShowMarkers(enable);

    /// <summary>Something has come to a star meanwhile, maybe to the chosen one.</summary>
    public void ClearChosenStar()
    {
        if (selectedSystemNodeEntity is { } node) EnableMarkerForSpecificStarSytemId(node.systemNode.Id, enable: false);
    }

    /// <summary>The player moves the map: what belongs to the chosen star shrinks, and closes when it is too far away.</summary>
    public void OnCameraPan()
    {
        didCameraPanned = true;
        if (selectionMenu.Object.Active) selectionMenu.DeselectSelectionMenu();
        if (selectedSystemNodeEntity == null || lastStarNodeSelectedBackground == null) return;
        float size = 1 - Vector2.Distance(lastCameraPosition, Map.gameCamera.Box.WorldPosition) / LostSight;
        if (size > Least) lastStarNodeSelectedBackground.Box.Scale = new(size);
        else
        {
            HideGalaxyMissionPanelUI();
            SystemNodeDeselected();
        }
    }

    /// <summary>A tap that ends a drag doesn't count.</summary>
    public void OnFakeSpaceClicked()
    {
        if (TutorialManager.Instance.ScreenLock) return;
        if (!didCameraPanned)
        {
            Sounds.PlaySound("RoomSelection.ogg");
            HideGalaxyMissionPanelUI();
            SystemNodeDeselected();
        }
        didCameraPanned = false;
    }

    public void ShowGalaxyMissionPanelUI(SystemNodeEntity? node, bool show)
    {
        if (lastStarNodeSelectedBackground != null)
        {
            gsMissionPanelCanvas.OnSystemNodeDeselected();
            gsMissionPanelCanvas.Object.Active = false;
            lastStarNodeSelectedBackground.Close();
            lastStarNodeSelectedBackground = null;
            SpaceClickDetection.Object.Active = false;
        }
        if (!show || node == null) return;
        gsMissionPanelCanvas.Object.Active = true;
        lastStarNodeSelectedBackground = starNodeSelectedBackgroundPreb.Create<GSMissionControllerCanvas>(gsCanvas);
        lastStarNodeSelectedBackground.Object.Get<FollowTargetUI>()!.target = node.Object;
        lastStarNodeSelectedBackground.StartWithStarsystem(node.systemNode.Id);
        lastStarNodeSelectedBackground.giftClicked = Finds.ExplorationGiftClicked;
        gsMissionPanelCanvas.OnSystemNodeSelected(node);
        SpaceClickDetection.Object.Active = true;
    }

    public void HideGalaxyMissionPanelUI() => ShowGalaxyMissionPanelUI(null, show: false);

    /// <summary>Call it when something has changed at the chosen star.</summary>
    public void RefreshMissionPanel()
    {
        if (selectedSystemNodeEntity != null) lastStarNodeSelectedBackground?.StartWithStarsystem(selectedSystemNodeEntity.systemNode.Id);
        RefreshSystemInfoPanel(clearInfoPanel: false, dontShowDescriptionPanel: false);
    }

    public void RefreshMissionList()
    {
        if (missionListPanel is { IsRunning: true, isInitialized: true }) missionListPanel.RefreshMissions();
    }

    /// <summary>Tells of the chosen star; of the journey, or of where the ship is, when there is none.</summary>
    public void RefreshSystemInfoPanel(bool clearInfoPanel, bool dontShowDescriptionPanel)
    {
        if (!Map.galaxyMapInitialized) return;
        galaxyMapInfoButtonPanel.Active = false;
        if (selectedSystemNodeEntity is { } node && !clearInfoPanel)
        {
            SetSystemInfoDropdownPanelState(!dontShowDescriptionPanel);
            UpdateSystemInfoPanelTexts(node.systemNode.Name, node.systemNode.Description);
            UpdateSystemInfoPanelMarkerList(node.systemNode.Id);
            return;
        }
        if (Map.playerShipEntity is not { IsTravelling: true })
        {
            SetSystemInfoDropdownPanelState(false);
            UpdateSystemInfoPanelTexts(GalaxyManager.TitleOf(My.Ship.DestinationStarSystemId), "");
            return;
        }
        SetSystemInfoDropdownPanelState(!dontShowDescriptionPanel);
        galaxyMapInfoButtonPanel.Active = true;
        ShowJourney();
    }

    /// <summary>Opens or closes the description below the title.</summary>
    public void SystemInfoPanelDropdownToggle(bool state)
    {
        SoundManager.Click();
        if (state && selectedSystemNodeEntity == null)
        {
            if (Map.playerShipEntity is { IsTravelling: true }) ShowJourney();
            else if (GalaxyManager.Instance.GetStarSystemDesignById(My.Ship.DestinationStarSystemId) is { } here)
            {
                UpdateSystemInfoPanelTexts(here.StarSystemTitle, here.StarSystemDescription);
                UpdateSystemInfoPanelMarkerList(here.StarSystemId);
            }
        }
        SetSystemInfoDropdownPanelState(state);
    }

    public void ToggleSystemInfo() => SystemInfoPanelDropdownToggle(!galaxyMapSystemInfoPanel.Active);

    public void SetSystemInfoDropdownPanelState(bool state)
    {
        galaxyMapSystemInfoPanel.Active = state;
        if (state) resourcePanel.CloseResourceSubMenu();
    }

    public void UpdateSystemInfoPanelTexts(string title, string description)
    {
        // Before the first star is known there would be empty frames.
        systemCard.Active = true;
        galaxyMapInfoNameText.Value = title;
        galaxyMapInfoDescriptionText.Value = description;
    }

    /// <summary>What stands at a star, with what can be done about it.</summary>
    public void UpdateSystemInfoPanelMarkerList(int starSystemId) =>
        ShowMarkers(GalaxyManager.Instance.GetAllSystemMarkersForStarSystem(starSystemId).Where(marker =>
        {
            bool isElsewhere = marker.DestinationStarSystemId != marker.NextStarSystemId && marker.NextStarSystemId != starSystemId
                && !(marker.IsWaitingForTravelCooldown && marker.OriginStarSystemId == starSystemId);
            return marker.ShowOnSystemInfo && marker.IsOnMap() && !isElsewhere
                && (!marker.IsGalaxyShipMarker || Map.markerShipEntitiesDictionary.ContainsKey(marker.StarSystemMarkerId));
        }));

    private void ShowMarkers(IEnumerable<OvSystemMarker> markers) =>
        infoMarkerRow.Fill(galaxyMapInfoPanelMarkersContainer, markers, (GalaxyMapInfoMarkerPanel row, OvSystemMarker marker) =>
        {
            (string text, Action<OvSystemMarker, Action?>? action) = marker switch
            {
                { MarkerType: MarkerType.Mining or MarkerType.NPCShip or MarkerType.MerchantShip, IsCompleted: true } =>
                    ("Collect", CollectMarker),
                { MarkerType: MarkerType.Mining } => ("Rush", RushMarker),
                { IsGalaxyShipMarker: true } => ("Inspect", InspectMarker),
                _ => ("", (Action<OvSystemMarker, Action?>?)null),
            };
            row.InitializeMarkerPanel(marker, text.Length > 0 ? text.Translate() : "",
                action == null ? null : () => action(marker, row.ReenableButton));
        });

    /// <summary>Chooses the star that the player's ship is heading for.</summary>
    public void SafeSelectSystemNodeEntityy()
    {
        if (Map.systemNodeEntitiesDictionary.GetValueOrDefault(My.Ship.DestinationStarSystemId) is { } node) SystemNodeSelected(node);
    }

    public void ResetUIToDefault()
    {
        HideGalaxyMissionPanelUI();
        SystemNodeDeselected();
        selectionMenu.DeselectSelectionMenu();
    }

    public void OriginDestinationInfoButtonClicked() => SoundManager.Click();

    private IEnumerator SelectCurrentStarSystem()
    {
        yield return Yielders.Get(firstLoad ? 0.75f : 0.2f);
        // Unless the player was faster, at choosing or at leaving.
        if (selectedSystemNodeEntity == null && GalaxyTransitionController.Instance!.IsGalaxyMapVisible) SafeSelectSystemNodeEntityy();
    }

    private void PanToSelection()
    {
        lastAction?.Stop();
        lastAction = Map.PanTo(selectedSystemNodeEntity!.Object, PanSeconds).Then(() =>
        {
            lastAction = null;
            if (selectedSystemNodeEntity is not { } node) return;
            ShowGalaxyMissionPanelUI(node, show: true);
            lastCameraPosition = Map.gameCamera.Box.WorldPosition;
            didCameraPanned = false;
        });
    }

    /// <summary>A menu beside the chosen star has opened or closed.</summary>
    public void MakeRoom()
    {
        if (selectedSystemNodeEntity is not { } node) return;
        if (lastAction != null) PanToSelection();
        else Map.PanTo(node.Object, PanSeconds).Then(() => lastCameraPosition = Map.gameCamera.Box.WorldPosition);
    }

    /// <summary>A lane leads there from a star that is explored, or the player is there.</summary>
    private static bool IsInspectable(SystemNodeEntity node)
    {
        int id = node.systemNode.Id;
        return My.Ship.DestinationStarSystemId == id || GalaxyManager.Instance.GetStarSystemExploredPercentage(id) >= 100
            || node.systemLinksList.Exists(entity => CanArriveBy(entity.systemLink));

        bool CanArriveBy(OvSystemLink link) => link.ToStarSystemNode == id && link.CanTravelFrom
            || link.IsTwoWay && link.FromStarSystemNode == id && link.CanTravelTo;
    }

    private void Refuse(SystemNodeEntity node)
    {
        if (!CheckSystemRequirement(node)) ShowRequirements(node);
        else AlertController.ShowAlert(new("System out of range".Translate(),
            "We can't access {0} at the moment! Hopefully we can visit here soon.".Translate($"<color=lime>{node.systemNode.Name}</color>"),
            Sprite: node.systemNode.starSystemDesign?.IconSprite));
    }

    private static void ShowRequirements(SystemNodeEntity node)
    {
        if (node.systemNode.starSystemDesign is { RequirementSets: { Count: > 0 } sets })
            AlertController.ShowAlert(new("System Requirements".Translate(),
                "You cannot access this star system until the following requirements have been fulfilled:".Translate(),
                IsError: true, Requirements: sets));
    }

    private void ShowJourney()
    {
        ShowMarkers([]);
        int from = My.Ship.OriginStarSystemId, to = My.Ship.DestinationStarSystemId;
        string start = $"<color=yellow>{GalaxyManager.TitleOf(from)}</color>";
        string goal = $"<color=yellow>{GalaxyManager.TitleOf(to)}</color>";
        bool hasStart = from != to;
        galaxyMapInfoDestinationButton.Object.Active = hasStart;
        galaxyMapInfoOriginButton.Click = () => SystemTextLinkClicked(hasStart ? from : to);
        galaxyMapInfoDestinationButton.Click = () => SystemTextLinkClicked(to);
        UpdateSystemInfoPanelTexts($"{"Traveling".Translate()}...",
            hasStart ? "Currently travelling from {0} to {1}.".Translate(start, goal) : "Currently travelling to {0}.".Translate(goal));
    }
}
