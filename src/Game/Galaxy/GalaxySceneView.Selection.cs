using System.Collections;
using Orvane.Game.Adventure.Missions;
using Orvane.Game.Galaxy.Display;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Galaxy.Missions;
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

    public StarCard systemCard = null!;
    public MissionListPanel? missionListPanel;

    /// <summary>What belongs to it follows it: the card, the buttons beside it, its signs, and the way there.</summary>
    public SystemNodeEntity? ChosenStar { get; private set; }

    private GSMissionControllerCanvas? lastStarNodeSelectedBackground;
    private Tween? lastAction;
    private Vector2 lastCameraPosition;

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
        selectionMenu.DeselectSelectionMenu();
        ChosenStar = node;
        HideGalaxyMissionPanelUI();
        PanToSelection();
        TutorialManager.Instance.ShowTip(TutorialTip.WelcomeGalaxyMap);
    }

    public void SystemNodeDeselected()
    {
        lastAction?.Stop();
        lastAction = null;
        ChosenStar = null;
    }

    /// <summary>The player moves the map: what belongs to the chosen star shrinks, and closes when it is too far away.</summary>
    public void OnCameraPan()
    {
        if (selectionMenu.Object.Active) selectionMenu.DeselectSelectionMenu();
        if (ChosenStar == null || lastStarNodeSelectedBackground == null) return;
        float size = 1 - Vector2.Distance(lastCameraPosition, Map.gameCamera.Box.WorldPosition) / LostSight;
        if (size > Least) lastStarNodeSelectedBackground.Box.Scale = new(size);
        else
        {
            HideGalaxyMissionPanelUI();
            SystemNodeDeselected();
        }
    }

    /// <summary>
    /// The plates beside the chosen star let the pointer through, so that the map can be dragged there. A click on one isn't beside it.
    /// </summary>
    public void SpaceClicked(PointerEvent click)
    {
        if (gsMissionPanelCanvas.Object.FindShown(part =>
            part.Get<Image>() != null && part.Box.Rect.Contains(part.Box.FromScreen(click.Pixel))) == null) OnFakeSpaceClicked();
    }

    /// <summary>Closes what is shown of the chosen star.</summary>
    public void OnFakeSpaceClicked()
    {
        if (TutorialManager.Instance.ScreenLock) return;
        Sounds.PlaySound("RoomSelection.ogg");
        HideGalaxyMissionPanelUI();
        SystemNodeDeselected();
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

    /// <summary>Something was done at the chosen star.</summary>
    public void RefreshMissionPanel() => lastStarNodeSelectedBackground?.ShowOffers();

    public void HideGalaxyMissionPanelUI() => ShowGalaxyMissionPanelUI(null, show: false);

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

    private IEnumerator SelectCurrentStarSystem()
    {
        yield return Yielders.Get(firstLoad ? 0.75f : 0.2f);
        // Unless the player was faster, at choosing or at leaving.
        if (ChosenStar == null && GalaxyTransitionController.Instance!.IsGalaxyMapVisible) SafeSelectSystemNodeEntityy();
    }

    private void PanToSelection()
    {
        lastAction?.Stop();
        lastAction = Map.PanTo(ChosenStar!.Object, PanSeconds).Then(() =>
        {
            lastAction = null;
            if (ChosenStar is not { } node) return;
            ShowGalaxyMissionPanelUI(node, show: true);
            lastCameraPosition = Map.gameCamera.Box.WorldPosition;
        });
    }

    /// <summary>The events fill the right side. What lies around the chosen star needs the rest.</summary>
    public bool IsListOpen => missionListPanel is { scrollPanel.IsShown: true };

    /// <summary>A menu beside the chosen star has opened or closed.</summary>
    public void MakeRoom()
    {
        if (ChosenStar is not { } node) return;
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
            "We can't access {0} at the moment! Hopefully we can visit here soon.".Translate($"<color=lime>{node.systemNode.Name}</color>")
            + " " + "First a star beside it has to be explored.".Translate(),
            Sprite: node.systemNode.starSystemDesign?.IconSprite));
    }

    private static void ShowRequirements(SystemNodeEntity node)
    {
        if (node.systemNode.starSystemDesign is { RequirementSets: { Count: > 0 } sets })
            AlertController.ShowAlert(new("System Requirements".Translate(),
                "You cannot access this star system until the following requirements have been fulfilled:".Translate(),
                IsError: true, Requirements: sets));
    }
}
