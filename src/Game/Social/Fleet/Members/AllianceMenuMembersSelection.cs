/*
 * Shows one member as a row of the fleet's list. Fill writes the texts, then settles colours and
 * which buttons answer, and leaves the badge for new or idle members to ShowDays. Times are judged
 * by Inactivity, and the right to open others' options by MemberOptions. Everything is computed
 * when the row is filled, so the day counts stand still until the next Fill.
 */
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Tournaments;

namespace Orvane.Game.Social.Fleet.Members;

/// <summary>A member of a fleet, with what they have given and how long they have been there.</summary>
public sealed class AllianceMenuMembersSelection : ListRow<FleetMember>
{
    private const int DaysNew = 8;
    private const float Dimmed = 0.5f;

    private Text indexText = null!, playerNameText = null!, playerRoleText = null!, daysJoinedText = null!, crewDonatedText = null!,
        suppliesDonatedText = null!, trophyText = null!, scoreText = null!;
    private Image playerLogoIcon = null!, daysJoinedIcon = null!, trophyIcon = null!;
    private SceneObject daysJoinedPanel = null!, scorePanel = null!;
    private Button inspectButton = null!;

    /// <summary>
    /// Fill reads the user through this too, so Record must already hold the row's member when Fill
    /// runs.
    /// </summary>
    private OvUser OvUser => Record.User;
    private bool IsOwn => OvUser.Id == My.User.Id;
    /// <summary>
    /// Starts at 15 whole days since the last login: 14 days give 0 and don't count, 20 days give
    /// 6.
    /// </summary>
    private bool isInactive => Inactivity.DaysIdle(OvUser) > 0;

    protected override void Fill(FleetMember record)
    {
        indexText.Value = $"{record.Place}";
        playerNameText.Value = OvUser.Name.WithoutMarks();
        // Colour and role follow Chosen, not Rank, so a promotion shows before the server has
        // confirmed it.
        playerNameText.Color = record.Chosen.MembershipColor();
        playerRoleText.Value = AllianceManager.GetMembershipString(record.Chosen).Translate();
        playerLogoIcon.SetPicture(OvUser.IconSprite);
        crewDonatedText.Value = OvUser.CrewDonated.ToWholeString();
        suppliesDonatedText.Value = OvUser.AllianceSupplyDonation.ToWholeString();
        trophyText.Value = OvUser.Trophy.ToWholeString();
        scoreText.Value = OvUser.AllianceScore.ToWholeString();
        scorePanel.Active = TournamentManager.Instance.IsLastTournamentPhase;
        inspectButton.Interactable = !IsOwn;
        float light = Inactivity.IsAway(OvUser) ? Dimmed : 1;
        trophyIcon.Color = trophyText.Color = new(light, light, light);
        Object.Get<Image>()!.Color = IsOwn ? Rarity.Legendary.RarityColor() : new(light, light, light);
        // The player's own row can be pressed whatever their rank; another's needs both the same
        // fleet and a player for whom AreForAll holds.
        Object.Get<Button>()!.Interactable = IsOwn || OvUser.AllianceId == My.User.AllianceId && MemberOptions.AreForAll;
        ShowDays();
    }

    private void ShowDays()
    {
        int joined = Inactivity.DaysSince(OvUser.AllianceJoinDate);
        // The admiral is exempt only from the badge for new members, since && binds first; an idle
        // admiral still gets one. Joined 7 days ago shows it, 8 days ago doesn't.
        daysJoinedPanel.Active = isInactive || joined < DaysNew && Record.Chosen != AllianceMembership.FleetAdmiral;
        daysJoinedIcon.SetPicture(SpriteManager.GetSpriteByKey(isInactive ? "InactiveIcon" : "NewJoinIcon"));
        // Away means a last login before the start of the previous month, which is always more
        // than 14 days, so "&gt;1mo" is reached only for inactive members.
        daysJoinedText.Value = !isInactive ? $"{joined}" : Inactivity.IsAway(OvUser) ? ">1mo".Translate()
            : SharedManager.Instance.ConvertTimeToInactivityDateString(Inactivity.DaysIdle(OvUser));
    }

    private void InspectShip()
    {
        // Closes the button before the visit is asked for; within this class only another Fill
        // opens it again.
        inspectButton.Interactable = false;
        MatchmakingController.Inspect(OvUser.Id, AllianceMenuPanel.WayBack);
    }

    private void ShowDaysJoinedInfo()
    {
        if (isInactive) AlertController.Explain("Days Inactive", "The number of days since this member's last visible activity.");
        else AlertController.Explain("Days Joined", "The number of days this member has been in the Fleet since joining.");
    }

    private void ShowCrewsDonatedInfo() =>
        AlertController.Explain("Crews Donated", "The amount of times this member has donated a crew to the Fleet.");
    private void ShowSuppliesDonatedInfo() =>
        AlertController.Explain("Resources Donated", "The value representing the amount of resources donated to the Fleet by this member.");
    private void ShowTrophyInfo() => AlertController.Explain("Trophies", "The current amount of trophies possessed by this member.");
    private void ShowScoreInfo() =>
        AlertController.Explain("Tournament Score", "The current amount of points currently accumulated by this member.");
}
