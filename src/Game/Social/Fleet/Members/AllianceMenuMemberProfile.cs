/*
 * Fills a profile page from a single OvUser. UpdateProfile is the way in: it writes the pictures
 * and texts, then tests the member's AlliancePermissions against a fixed table of labels and
 * rights. No field keeps the user, so a later change to them shows only after another call. The
 * private Show methods stand apart from this and open fixed explanations.
 */
namespace Orvane.Game.Social.Fleet.Members;

/// <summary>What a member has done for the fleet, and what their rank lets them do there.</summary>
public sealed class AllianceMenuMemberProfile : Component
{
    /// <summary>
    /// Pairs each label with the test that reads its right, in the order in which the rows are
    /// handed to the list. The tests capture nothing, so one table serves every member. A new right
    /// needs only a new entry here.
    /// </summary>
    private static readonly (string Label, Func<AlliancePermissions, bool> Right)[] permissions =
    [
        ("Deploy Crew", static rights => rights.canDeployCrew), ("Deploy Items", static rights => rights.canDeployItem),
        ("Move Rooms", static rights => rights.canMoveRoom), ("Remove Rooms", static rights => rights.canRemoveRoom),
        ("Build Rooms", static rights => rights.canBuildRoom), ("Research", static rights => rights.canResearch),
        ("Upgrade Ship", static rights => rights.canUpgradeShip), ("Buy Ammo", static rights => rights.canBuyAmmo),
        ("Discard Ammo", static rights => rights.canDiscardAmmo), ("Rush Ammo", static rights => rights.canSpeedUpAmmo),
        ("Rush Others", static rights => rights.canSpeedUpBuild), ("Edit AI", static rights => rights.canEditAI),
        ("Edit Fleet", static rights => rights.canEditAlliance), ("Edit Ship Appearance", static rights => rights.canPaint),
    ];

    private Image captainHeadIcon = null!, playerBadgeIcon = null!, leagueIcon = null!;
    private Text playerNameText = null!, leagueText = null!, playerRankText = null!, playerShipText = null!, lastOnlineText = null!,
        joinDateText = null!, championshipScoreText = null!, tournamentScoreText = null!, resourceDonationScoreText = null!,
        totalCrewsDonatedText = null!, totalCrewsBorrowedText = null!;
    private ScrollList permissionsList = null!;

    public void UpdateProfile(OvUser user)
    {
        captainHeadIcon.SetPicture(user.Face);
        playerBadgeIcon.SetPicture(user.IconSprite);
        playerNameText.Value = $"{AllianceManager.GetMembershipString(user.AllianceMembership).Translate()} {user.Name.WithoutMarks()}";
        leagueIcon.SetPicture(user.OvLeague?.LogoSprite);
        // Without a league the text is still written, as empty, so that the league of a member
        // shown earlier doesn't stay behind.
        leagueText.Value = user.OvLeague?.LeagueName ?? "";
        playerRankText.Value = $"#{user.UserRanking}";
        playerRankText.Color = user.RankColor();
        // A ranking of 0 or less counts as no ranking: "#0" is written above but stays hidden,
        // while 1 shows as "#1".
        playerRankText.Object.Active = user.UserRanking > 0;
        playerShipText.Value = user.ShipDesign is { } ship ? "{0}, Lv.{1}".Translate(ship.ShipDesignName, ship.ShipLevel) : "";
        lastOnlineText.Value = "Last Online {0} ago".Translate(SharedManager.Instance.TimeSince(user.LastLoginDate));
        joinDateText.Value = $"{"Join Date".Translate()}: {user.AllianceJoinDate.InWords()}";
        // Each score goes to its own text in the same form, so a ChampionshipScore of 120 reads
        // "Championship Score: 120", with the label translated.
        foreach ((Text line, string label, int number) in (ReadOnlySpan<(Text, string, int)>)
        [
            (championshipScoreText, "Championship Score", user.ChampionshipScore),
            (tournamentScoreText, "Tournament Score", user.AllianceScore),
            (resourceDonationScoreText, "Resource Contribution Score", user.AllianceSupplyDonation),
            (totalCrewsDonatedText, "Total Crews Donated", user.CrewDonated),
            (totalCrewsBorrowedText, "Total Crews Borrowed", user.CrewReceived),
        ])
            line.Value = $"{label.Translate()}: {number}";
        AlliancePermissions rights = user.AlliancePermissions;
        // Refused rights are passed on too: with canResearch true and canPaint false, "Research"
        // comes with true and "Edit Ship Appearance" with false.
        permissionsList.Show(permissions.Select(entry => new FleetPermission(entry.Label, entry.Right(rights))));
    }

    private void ShowTournamentScoreInfo() => AlertController.Explain("Tournament Score", "Total points gained in current Tournament.");
    private void ShowChampionshipScoreInfo() =>
        AlertController.Explain("Championship Score", "Total points gained in all Tournaments to date.");

    private void ShowResourceDonationScoreInfo() => AlertController.Explain("Resource Contribution Score",
        "Combined resource contributions(supply/ridudiv donations and raid loots) provided by this member since joining the Fleet.");

    private void ShowFleetPermissionsInfo() =>
        AlertController.Explain("Fleet Permissions", "Displays all Fleet-related permissions granted based on the assigned Fleet rank.");
}
