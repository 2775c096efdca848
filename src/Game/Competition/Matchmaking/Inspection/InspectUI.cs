using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking.Starbase;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Settings.Account;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>
/// Who the other captain is, what there is to win, and what the player
/// can do about it. The inspect scene and the galaxy map both have it.
/// </summary>
public sealed partial class InspectUI : Component
{
    private const float FadeSeconds = 0.5f, PanelsAbove = 56, ButtonsBelow = 36, NoticesBelow = 94;

    public SceneObject targetInfoPanel = null!, targetHpPanel = null!, reportPlayerButton = null!, adminPanel = null!;
    public Text targetNameText = null!, targetFameText = null!, targetShipText = null!, targetAllianceText = null!, targetHpText = null!;
    public Image targetAllianceIcon = null!;
    public Segments targetHpBarContainer = null!;
    public Button backButton = null!, scanButton = null!, toggleViewButton = null!;
    public Text scanButtonText = null!, scanPriceText = null!;
    public SceneObject inspectButtonsPanel = null!;

    private StakesPanel targetStatsPanel = null!;
    private StarbaseActions starbase = null!;
    private OvShip? targetShip;
    private OvUser? targetUser;

    /// <summary>How much of its height the panels cover above and below the ship. Before a battle more stands there.</summary>
    public (float Above, float Below) Covered =>
        (PanelsAbove / Box.Size.Y, (BattleManager.Instance.currentBattle == null ? ButtonsBelow : NoticesBelow) / Box.Size.Y);

    private static bool IsReplay => BattleManager.Plan.replayId != 0;

    private bool IsMate => ShipViewer.IsMate(targetUser);

    private bool IsOfMission => targetUser is { UserType: UserType.Mission };
    private bool IsStarbase => !IsOfMission && targetShip?.ShipDesign?.ShipType == ShipType.Alliance;

    internal static bool HasLegendaryAttack => My.User.LeagueType == LeagueType.Legendary && My.User.DailyPVPAttacksAvailable;

    /// <summary>Shows a ship that the player only looks at.</summary>
    private void UpdateInspectUI(OvShip? targetOvShip, OvUser? targetOvUser)
    {
        if (targetOvShip is not { } ship || targetOvUser is not { } captain) return;
        targetShip = ship;
        targetUser = captain;
        Object.Active = targetInfoPanel.Active = true;
        if (BattleManager.Instance.currentBattle != null) return;
        inspectButtonsPanel.Active = backButton.Interactable = true;
        NameTarget(IsStarbase ? null : captain.Trophy.ToWholeString());
        targetStatsPanel.Object.Active = false;
        bool isOwnBase = IsStarbase && IsMate;
        scanButton.Object.Active = !IsReplay && CanScan
            && (IsStarbase ? captain.AllianceId != My.User.AllianceId : !IsMate);
        toggleViewButton.Object.Active = false;
        OfferScan();
        starbase.Show(isOwnBase ? ship : null, captain);
        adminPanel.Active = My.User.UserType is UserType.Administrator or UserType.UserTypeCommunityManager or UserType.UserTypeModerator;
    }

    private void EnableInspectButtons()
    {
        backButton.Object.Active = true;
        toggleViewButton.Object.Active = false;
        OfferScan();
    }

    /// <summary>Whoever only looks can leave also while the ship is still fetched.</summary>
    public void OfferWayBack() => Object.Active = inspectButtonsPanel.Active = true;

    /// <summary>Leaves by whichever way out is shown.</summary>
    public void HandleEscapeButtonPress() => _ = matchmakingCancelButton.TryClick() || backButton.TryClick();

    /// <summary>The player has the research that it takes to scan.</summary>
    private static bool CanScan => ResearchManager.Instance.HasCompletedResearch(Scanning.Research);

    private void OfferScan() => scanButton.Interactable = true;

    /// <summary>People who look after the game are named in their color. Before a scan nobody knows the trophies.</summary>
    private void NameTarget(string? fame)
    {
        if (targetShip is not { } ship || targetUser is not { } captain) return;
        targetNameText.Value = ship.ShipName;
        targetNameText.Color = captain.NameColor();
        targetFameText.Value = fame == null ? "" : $"(<color=yellow>{fame}</color>)";
        targetShipText.Value = "{0} Lv.{1}".Translate(ship.ShipDesign?.ShipDesignName, ship.ShipDesign?.ShipLevel);
        targetAllianceText.Value = captain.AllianceId == 0 ? "" : captain.AllianceName;
        targetAllianceIcon.Object.Active = captain.AllianceId != 0;
        if (captain.AllianceId != 0) targetAllianceIcon.SetPicture(captain.AllianceSprite);
        reportPlayerButton.Active = captain.UserType is not (UserType.Unverified or UserType.Mission);
    }

    private void BackButtonClicked() => MatchmakingController.Instance?.Host.ExitInspect();

    private void OpenAdminPanel() => BattleAdminPanel.Open();

    private void ReportPlayer() =>
        AlertController.ShowOptionPanel("Report".Translate(),
            "Do you want to report this player for inappropriate username?".Translate(), ConfirmReportPlayer);

    /// <summary>Opens a letter to those who look after the players.</summary>
    private void ConfirmReportPlayer()
    {
        SupportDesk.WriteToSupport("Reporting Inappropriate Username",
            $"Reported Player Username: {targetShip?.ShipName}\n\nReporting Player Username: {My.Ship.ShipName}");
    }
}
