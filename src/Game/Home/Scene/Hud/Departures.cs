using Orvane.Game.Adventure.Missions;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Net.Account;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The ways that lead away from home.</summary>
public partial class Departures : HomePart<Departures>
{
    public SceneObject missionButton = null!, missionIcon = null!;
    public Text missionButtonText = null!;

    /// <summary>The buttons that lead to the galaxy map; null in the league, which has no way there.</summary>
    public SceneObject? galaxyButton, mapButton;

    /// <summary>The way to the galaxy map has begun.</summary>
    public bool galaxyButtonDisabled;

    protected override void Start() =>
        // The first lessons lead over the map, also for who has switched it off.
        Follow(static () => Configuration.Instance.GalaxyMapIsEnabled || TutorialManager.Instance.HoldsShip,
            isWanted => Show(mapButton, isWanted));

    /// <summary>The way to the galaxy, or back to the player's own ship.</summary>
    public void CheckStationLogin()
    {
        string? back = My.Place.WayHome;
        missionButtonText.Value = (back ?? "Mission").Translate();
        missionIcon.SetImageSprite(SpriteManager.GetSpriteByKey(back != null ? "ReturnToShipIcon" : "newMenuMissionButtonIcon"));
        missionButton.Active = back != null;
        Show(galaxyButton, back == null);
    }

    public void GoToScene(string scene, string message = "") => Home?.GoToScene(scene, message);

    /// <summary>The missions; at the fleet's starbase, the way home.</summary>
    public virtual void MissionButtonClicked()
    {
        if (My.Place.WayHome == null)
        {
            Display.Open<MissionsMenuPanel>();
            return;
        }
        UserManager.LeaveStarbase();
        GoToScene(nameof(GameSceneName.LoadingScene));
    }

    public void GalaxyButtonClicked()
    {
        if (galaxyButtonDisabled) return;
        GameHooks.Current.ReportStep(BuriedPointEnum.ClickGalaxyIcon);
        InventoryBar.Instance?.HideInventory();
        galaxyButtonDisabled = true;
        SoundManager.Click();
        ShowGalaxyScene();
    }

    public void VisitStarbaseClicked()
    {
        AlertController.ShowOptionPanel("Visit Starbase".Translate(),
            "Do you want to visit your Fleet's Starbase?".Translate(), static () =>
            {
                if (My.Fleet is { } fleet) MatchmakingController.InspectStarbase(fleet);
            });
    }

    /// <summary>Attacks a fleet's starbase, if the player may, and their ship is fit for it.</summary>
    public void RaidAlliance(OvAlliance alliance)
    {
        if (alliance.RefuseRaid(My.User, My.Fleet) is { } reason) AlertController.ShowAlert("Raid".Translate(), reason);
        else HullCheck.Then(() => StartRaidBattle(alliance), isRaid: true);
    }

    public void ShowGalaxyScene()
    {
        Display.uiLayer.Interactable = false;
        Home!.ToggleRaycasters(false);
        GalaxyTransitionController.Instance!.ToggleTransition();
    }

    private static void StartRaidBattle(OvAlliance alliance) =>
        InspectSceneController.Enter(new BattlePlan { battleType = BattleType.Raid, RaidedOvAlliance = alliance });
}
