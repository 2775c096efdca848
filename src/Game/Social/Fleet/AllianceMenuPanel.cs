using System.Globalization;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Social.Fleet;

/// <summary>A fleet and its members. Players join and leave it here, and its members visit their starbase.</summary>
public sealed class AllianceMenuPanel : MenuPanel<OvAlliance?>
{
    public const int MostMembers = 100;

    private const int SecondsToThink = 3;

    private Image allianceIcon = null!;
    private Text allianceNameText = null!, descriptionText = null!, rankingText = null!, trophyText = null!, minTrophyText = null!, membersText = null!, ridudivText = null!;
    private Button starbaseButton = null!, joinButton = null!, leaveButton = null!;
    private SceneObject membersBusy = null!;
    private ScrollList membersList = null!;

    private static AllianceManager Fleets => AllianceManager.Instance;
    private static OvUser User => UserManager.Instance.user;

    /// <summary>The player's own; none as long as they belong to none.</summary>
    protected override OvAlliance? Usual => Fleets.PlayerOvAlliance;

    protected override OvAlliance Sample => new()
    {
        AllianceId = 2, AllianceSpriteId = SettingsManager.Instance.settings.AllianceBadgeSpriteIds[1], AllianceName = "Ledger and Daughters", AllianceDescription = "A family firm. Nobody in it is related.",
        NumberOfMembers = 10, Trophy = 17250, Ranking = 3, MinTrophyRequired = 600,
    };

    private bool IsOwn => Subject is { } fleet && fleet.AllianceId == User.AllianceId;

    public override void ShowMenu()
    {
        base.ShowMenu();
        if (Subject is not { } fleet)
        {
            Fail("An error has occurred.".Translate());
            return;
        }
        ShowFleet(fleet);
        Fleets.DownloadAllianceMembers(this.WhileHere<List<OvUser>>(ended =>
        {
            membersBusy.Active = false;
            if (ended.Succeeded) membersList.Show(ended.Value.Select(static (member, place) => new TopCaptain(member, place + 1, false, IsMember: true)));
            else Fail(ended.Message);
        }), fleet.AllianceId, 0, MostMembers);
    }

    /// <summary>Asks a fleet to take the player in, and tells them how that went.</summary>
    public static void Apply(OvAlliance fleet)
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        AlertController.ShowWaitPanel("Joining...".Translate());
        Fleets.JoinAlliance(static ended =>
        {
            AlertController.HideWaitPanel();
            if (ended.Succeeded) AlertController.ShowAlert("Fleet".Translate(), "You sent the application to \"{0}\"!".Translate(ended.Value.AllianceName.WithoutMarks()));
            else AlertController.ShowAlert("Oops".Translate(), ended.Message, true);
        }, fleet.AllianceId);
    }

    protected override void Start() => Follow(() => (IsOwn, User.AllianceId, User.AllianceMembership), _ =>
    {
        joinButton.Object.Active = User.AllianceId == 0 && ShipManager.Instance.PlayerShip.HasRoomOfType(RoomType.Council);
        leaveButton.Object.Active = IsOwn && !UserManager.stationLogin;
        starbaseButton.Object.Active = IsOwn && !UserManager.stationLogin && Subject is { AllianceShipUserId: not 0 } && User.AllianceMembership >= AllianceMembership.Ensign;
    });

    private void ShowFleet(OvAlliance fleet)
    {
        allianceIcon.SetImageSprite(SpriteManager.Instance.GetSpriteById(fleet.AllianceSpriteId), nativeSize: false);
        allianceNameText.Value = fleet.AllianceName.WithoutMarks();
        descriptionText.Value = fleet.AllianceDescription.WithoutMarks();
        rankingText.Value = fleet.Ranking > 0 ? Number(fleet.Ranking) : "-";
        trophyText.Value = Number(fleet.Trophy);
        minTrophyText.Value = Number(fleet.MinTrophyRequired);
        membersText.Value = $"{fleet.NumberOfMembers}/{MostMembers}";
        ridudivText.Value = Number(fleet.Credits);
    }

    private static string Number(int value) => value.ToString("N0", CultureInfo.InvariantCulture);

    private void Fail(string message) => AlertController.ShowAlert("Oops".Translate(), message, true, HandleClose);

    private void JoinAlliance() => Apply(Subject!);

    private void LeaveAlliance() => AlertController.ShowOptionPanel("Fleet".Translate(), "Are you sure you want to leave your Fleet?".Translate(), () =>
    {
        AlertController.ShowWaitPanel("Please wait...".Translate());
        Fleets.LeaveAlliance(ended =>
        {
            AlertController.HideWaitPanel();
            if (ended.Error is { } error) AlertController.ShowAlert("Oops".Translate(), error.Message, true);
            else if (this.Exists()) HandleClose();
        });
    }, countdownTime: SecondsToThink);

    private void VisitStarbase()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        MatchmakingController.inspectedUserId = Subject!.AllianceShipUserId;
        MatchmakingController.isInspectingStarbase = true;
        GameController.CurrentSceneController?.LoadNextScene(nameof(GameSceneName.InspectScene), "");
    }
}
