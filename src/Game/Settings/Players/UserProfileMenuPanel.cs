/*
 * Shows the card of one player, the Subject, which may be the player's own. ShowMenu fills it
 * through UpdateProfile and, for a starbase, then hides what doesn't apply. UpdateProfile ends in
 * ShowOwn, which keeps rank, subscription, client tier and the rename button for the player's own
 * card. The rank may come later than the rest, since the rankings are requested if they aren't up
 * to date. A rename made from here redraws only the name.
 */
using Orvane.Game.Adventure;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Social;
using Orvane.Game.Store;

namespace Orvane.Game.Settings.Players;

/// <summary>The card of a player: who they are, what they fly, and how it went so far.</summary>
public sealed class UserProfileMenuPanel : MenuPanel<OvUser>
{
    private Image captainHeadIcon = null!, playerBadgeIcon = null!, fleetIcon = null!, leagueIcon = null!;
    private SceneObject fleetPanel = null!, leaguePanel = null!, figuresPanel = null!, renameButton = null!;

    private Text playerNameText = null!, fleetNameText = null!, leagueText = null!, playerRankText = null!, playerShipText = null!,
        startDateText = null!, languageText = null!, subscriptionText = null!, clientTierText = null!, campaignProgressText = null!,
        rewardPointsText = null!, highestTrophyText = null!, totalShipsUnlockedText = null!, totalCrewsUnlockedText = null!,
        totalCrewsDonatedText = null!, totalCrewsBorrowedText = null!, fleetContributionScoreText = null!, championshipScoreText = null!,
        tournamentScoreText = null!, pvpAttacksWonText = null!, pvpAttacksLostText = null!, pvpAttacksDrawnText = null!,
        pvpDefensesWonText = null!, pvpDefensesLostText = null!, pvpDefensesDrawnText = null!;

    protected override OvUser Usual => My.User;

    /// <summary>
    /// Compares ids and not objects, so another record of the same player still counts as their
    /// own.
    /// </summary>
    private bool IsOwn => Subject.Id == My.User.Id;
    private bool IsStarbase => Subject.UserType == UserType.UserTypeAlliance;

    public override void ShowMenu()
    {
        UpdateProfile(Subject);
        if (IsStarbase) ShowOnlyBase();
        base.ShowMenu();
    }

    /// <summary>
    /// The user passed in should be the Subject: the name and the question whether the card is the
    /// player's own are taken from Subject, the rest from the parameter.
    /// </summary>
    public void UpdateProfile(OvUser user)
    {
        captainHeadIcon.SetPicture(user.Face);
        playerBadgeIcon.SetPicture(user.IconSprite);
        UpdatePlayerName();
        fleetPanel.Active = IsInFleet(user);
        fleetNameText.Value = user.AllianceName;
        fleetIcon.SetPicture(user.AllianceSprite);
        leagueIcon.SetPicture(user.OvLeague?.LogoSprite);
        leagueText.Value = user.OvLeague?.LeagueName ?? "";
        // Without a ship design the line is left empty, as is the league's name for a player
        // without a league.
        playerShipText.Value = user.ShipDesign is { } ship ? "{0}, Lv.{1}".Translate(ship.ShipDesignName, ship.ShipLevel) : "";
        ShowLabeled(startDateText, "Start Date", user.CreationDate.InWords());
        ShowLabeled(languageText, "Language", LocalizationManager.Instance.GetLocalizedLanguageName(user.LanguageKey));
        ShowLabeled(campaignProgressText, "Campaign Progress", $"<color=yellow>{CampaignProgressOf(user).Percent()}</color>");
        // One row for each figure, so that label, number format and colour are the same
        // throughout. A new figure needs its text field and a row here.
        foreach ((Text line, string label, int number) in (ReadOnlySpan<(Text, string, int)>)
        [
            (championshipScoreText, "Championship Score", user.ChampionshipScore),
            (tournamentScoreText, "Tournament Score", user.AllianceScore),
            (fleetContributionScoreText, "Fleet Contribution Score", user.TotalSupplyDonation),
            (totalCrewsDonatedText, "Total Crews Donated", user.CrewDonated),
            (totalCrewsBorrowedText, "Total Crews Borrowed", user.CrewReceived),
            // Not every server adds them up.
            (rewardPointsText, "Reward Points Collected", Math.Max(user.TotalRewardPoints, user.TotalPoints)),
            (highestTrophyText, "Highest Trophy", user.HighestTrophy),
            (totalShipsUnlockedText, "Total Ships Unlocked", user.UnlockedShipDesigns.Count),
            (totalCrewsUnlockedText, "Total Crews Unlocked", user.UnlockedCharacterDesigns.Count),
            (pvpAttacksWonText, "PvP Attacks Won", user.PVPAttackWins), (pvpAttacksLostText, "PvP Attacks Lost", user.PVPAttackLosses),
            (pvpAttacksDrawnText, "PvP Attacks Drawn", user.PVPAttackDraws), (pvpDefensesWonText, "PvP Defenses Won", user.PVPDefenceWins),
            (pvpDefensesLostText, "PvP Defenses Lost", user.PVPDefenceLosses),
            (pvpDefensesDrawnText, "PvP Defenses Drawn", user.PVPDefenceDraws),
        ])
            ShowLabeled(line, label, $"<color=yellow>{number.ToWholeString()}</color>");
        ShowOwn(user);
    }

    /// <summary>
    /// The callback runs only after a successful rename. If no panel is opened, nothing is
    /// assigned.
    /// </summary>
    public void OnClickRenameButton() => RenamePanel.Open()?.reNameComplete = UpdatePlayerName;

    public void UpdatePlayerName()
    {
        // For the player's own card the name comes from My.User, so a rename shows even when
        // Subject is an older record of the same player.
        OvUser user = IsOwn ? My.User : Subject;
        playerNameText.Value = NameOf(user);
    }

    public void ShowTournamentScoreInfo() => AlertController.Explain("Tournament Score", "Total points gained in current Tournament.");
    public void ShowChampionshipScoreInfo() =>
        AlertController.Explain("Championship Score", "Total points gained in all Tournaments to date.");

    public void ShowFleetContributionScoreInfo() => AlertController.Explain("Fleet Contribution Score",
        "Combined resource contributions(supply/ridudiv donations and raid loots) provided to joined Fleets in entire career.");

    public void ShowClientTierInfo() =>
        AlertController.Explain("Client Tier", "The current customer loyalty level that increases with every Ridudiv pack purchases.");

    /// <summary>
    /// The name, after the rank in the fleet if that is worth telling. The name is the player's own, so none of it is a mark.
    /// </summary>
    public static string NameOf(OvUser user) => IsInFleet(user)
        ? $"{AllianceManager.GetMembershipString(user.AllianceMembership).Translate()} {user.Name.WithoutMarks()}"
        : user.Name.WithoutMarks();

    /// <summary>What a starbase does counts for its fleet and the members. It has no figures of its own.</summary>
    private void ShowOnlyBase()
    {
        titleText?.Value = "Starbase".Translate();
        // The client tier is hidden by its parent, so that what stands around the text goes with
        // it. ShowOwn does the same.
        foreach (SceneObject part in new[] { figuresPanel, leaguePanel, playerRankText.Object, languageText.Object, subscriptionText.Object,
            clientTierText.Object.Parent! })
            part.Active = false;
        Box.Size = new(216, 160);
    }

    private void ShowOwn(OvUser user)
    {
        foreach (SceneObject part in new[] { subscriptionText.Object, clientTierText.Object.Parent!, renameButton }) part.Active = IsOwn;
        // Emptied first, so that the card of somebody else shows no rank.
        playerRankText.Value = "";
        if (!IsOwn) return;
        // Stands in until UpdatePlayerRankings has a rank to show, and remains if there is none.
        playerRankText.Value = $"#{"Updating...".Translate()}";
        // Rankings that are already loaded are shown at once. Otherwise they are requested, and
        // the answer leads to the same method whether it succeeded or not, since that method
        // checks the rank itself.
        if (LadderManager.Instance.PlayerRankingsUpdated) UpdatePlayerRankings();
        else LadderManager.Instance.GetPlayerRankings(this.WhileHere(_ => UpdatePlayerRankings()));
        // The time left is cut down to whole units: 1500 minutes are told as 1 day, 1440 as 24
        // hours, 90 as 1 hour and 60 as 60 minutes.
        ShowLabeled(subscriptionText, "Subscription",
            user.IsVIP ? "Expires in {0}".Translate(InOneUnit(user.VipExpiryDate - My.Now)) : "No subscription".Translate());
        ShowLabeled(clientTierText, "Client Tier", PromotionManager.Instance.GetCurrentVipLevel()?.Name ?? "None".Translate());
    }

    /// <summary>One day and one hour are still told in the smaller unit.</summary>
    private static string InOneUnit(TimeSpan left) => (int)left.TotalMinutes switch
    {
        > 24 * 60 and var minutes => "{0:# day|# days}".Translate(minutes / (24 * 60)),
        > 60 and var minutes => "{0:# hour|# hours}".Translate(minutes / 60),
        var minutes => "{0:# minute|# minutes}".Translate(minutes),
    };

    private void UpdatePlayerRankings()
    {
        // Reads My.User and not Subject, which fits because ShowOwn gets this far only on the
        // player's own card. A rank below 1 means there is none to show.
        int rank = My.User.UserRanking;
        if (rank < 1) return;
        playerRankText.Value = $"#{rank}";
        playerRankText.Color = My.User.RankColor();
    }

    /// <summary>
    /// An alliance id alone isn't enough: candidates and starbases may carry one, yet they get no
    /// fleet panel and no rank before their name.
    /// </summary>
    private static bool IsInFleet(OvUser user) =>
        user.AllianceId != 0 && user.AllianceMembership is not (AllianceMembership.Candidate or AllianceMembership.Starbase);

    /// <summary>
    /// Whole percent, rounded down: 7 of 30 missions give 700 / 30 = 23. An empty mission list
    /// gives 0 instead of a division by zero, and the cap holds if more missions are completed than
    /// the list contains.
    /// </summary>
    private static int CampaignProgressOf(OvUser user) => MissionManager.Instance.GetSinglePlayMissions().Count is > 0 and var all
        ? Math.Min(100, user.CompletedMissionDesignIds.Count * 100 / all) : 0;

    /// <summary>
    /// Translates only the label, so a value made of words has to be translated by the caller.
    /// </summary>
    private static void ShowLabeled(Text line, string label, object value) => line.Value = $"{label.Translate()}: {value}";
}
