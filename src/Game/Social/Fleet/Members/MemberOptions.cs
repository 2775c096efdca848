using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet.Members;

/// <summary>What officers decide about a member. Ranks are chosen step by step; only the last choice is sent, a second after it.</summary>
public sealed class MemberOptions : Component
{
    private const int SecondsToThink = 3;
    private const float Pause = 1;

    private SceneObject optionsPanel = null!;
    private Text memberNameText = null!, statusText = null!;
    private Button approveButton = null!, promoteButton = null!, demoteButton = null!, kickButton = null!, founderButton = null!,
        profileButton = null!;
    private OvUser? selectedMember, updatingMember;

    /// <summary>Whose rank the server has been asked to change last, and to which one.</summary>
    private (OvUser? Member, AllianceMembership Rank) asked;

    private float updateMembershipTimer;

    /// <summary>Whom the options are about.</summary>
    public OvUser? Selected => selectedMember;

    /// <summary>A rank is being chosen, which no list may take out of the player's hand.</summary>
    public bool IsChoosing => updatingMember != null;

    /// <summary>The player may choose every member of their fleet. All others choose themselves only.</summary>
    public static bool AreForAll =>
        My.Place.Standing.ActsInFleet && My.User.AllianceMembership >= AllianceMembership.Lieutenant;

    private static AllianceManager Fleets => AllianceManager.Instance;

    /// <summary>Closes them when the same member is chosen again, or one of another fleet.</summary>
    public void OpenMembersOptionsPanel(OvUser chosen, OvAlliance fleet)
    {
        CheckIfNeedUpdateMembership();
        bool isShown = chosen.Id != selectedMember?.Id && chosen.AllianceId == fleet.AllianceId && fleet.AllianceId == My.User.AllianceId;
        SoundManager.Instance.PlaySound(isShown ? "menuOpen.ogg" : "Click.ogg");
        selectedMember = isShown ? chosen : null;
        selectedMember?.PendingAllianceMembership = selectedMember.AllianceMembership;
        optionsPanel.Active = isShown;
    }

    /// <summary>The list is new: the options are about the same member, or close when there is none any more.</summary>
    public void Renew(List<OvUser> members)
    {
        if (selectedMember is not { } known) return;
        selectedMember = members.Find(member => member.Id == known.Id);
        selectedMember?.PendingAllianceMembership = selectedMember.AllianceMembership;
        optionsPanel.Active = selectedMember != null;
    }

    /// <summary>Nobody waits for it when the menu closes, or when something else is done first.</summary>
    public void CheckIfNeedUpdateMembership()
    {
        if (updatingMember is not { } changed) return;
        updatingMember = null;
        AllianceMembership rank = changed.PendingAllianceMembership;
        // The last answer may still be on its way.
        AllianceMembership seen = asked.Member == changed ? asked.Rank : changed.AllianceMembership;
        asked = (changed, rank);
        // There is one admiral at a time: the player is none from now on, unless the server refuses.
        bool isHandedOver = rank == AllianceMembership.FleetAdmiral;
        if (isHandedOver) My.User.AllianceMembership = AllianceMembership.ViceAdmiral;
        Fleets.SetMembership(changed.Id, rank, seen, ended =>
        {
            if (asked == (changed, rank)) asked = default;
            if (ended.Error is { } error)
            {
                changed.PendingAllianceMembership = changed.AllianceMembership;
                if (isHandedOver) My.User.AllianceMembership = AllianceMembership.FleetAdmiral;
                AlertController.ShowError(error.Message);
            }
            else
            {
                // Meanwhile the player may have chosen the next one.
                AllianceMembership chosen = updatingMember == changed ? changed.PendingAllianceMembership : rank;
                changed.AllianceMembership = rank;
                changed.PendingAllianceMembership = chosen;
            }
        });
    }

    protected override void Start() =>
        Follow(() => (selectedMember?.Id, selectedMember?.AllianceMembership, selectedMember?.PendingAllianceMembership,
            My.User.AllianceMembership), _ => UpdateMembersOptionsPanel());

    protected override void Update()
    {
        if (updatingMember == null) return;
        updateMembershipTimer -= Stage.Clock.Delta;
        if (updateMembershipTimer <= 0) CheckIfNeedUpdateMembership();
    }

    private void UpdateMembersOptionsPanel()
    {
        if (selectedMember is not { } chosen) return;
        AllianceMembership own = My.User.AllianceMembership, rank = chosen.AllianceMembership;
        bool isOwn = chosen.Id == My.User.Id;
        bool isCandidate = rank == AllianceMembership.Candidate;
        memberNameText.Value = chosen.Name.WithoutMarks();
        ShowStatus(isOwn || Inactivity.DaysIdle(chosen) <= 0 ? "Active" : Inactivity.IsAway(chosen) ? "Away" : "Idle");
        profileButton.Object.Active = isOwn || own > AllianceMembership.Candidate;
        founderButton.Object.Active = !isOwn && !isCandidate && own == AllianceMembership.FleetAdmiral;
        approveButton.Object.Active = isCandidate && !isOwn;
        approveButton.Interactable = May(AllianceMembership.Ensign) && chosen.PendingAllianceMembership == AllianceMembership.Candidate;
        promoteButton.Object.Active = demoteButton.Object.Active = !approveButton.Object.Active;
        promoteButton.Interactable = rank < AllianceMembership.ViceAdmiral && May(rank + 1);
        demoteButton.Interactable = rank > AllianceMembership.Ensign && May(rank - 1);
        kickButton.Interactable = May(AllianceMembership.None);

        bool May(AllianceMembership goal) => !isOwn && My.User.MayGive(rank, goal);
    }

    private void ShowStatus(string status)
    {
        statusText.Value = status.Translate().ToUpperInvariant();
        statusText.Color = status switch { "Active" => ColorHelper.Lime, "Away" => ColorHelper.Red, _ => new(0.5f, 0.5f, 0.5f) };
    }

    private void ApproveMember()
    {
        OvUser candidate = selectedMember!;
        candidate.PendingAllianceMembership = AllianceMembership.Ensign;
        Fleets.ApproveMember(candidate.Id, ended =>
        {
            if (ended.Error is { } error)
            {
                candidate.PendingAllianceMembership = candidate.AllianceMembership;
                AlertController.ShowError(error.Message);
            }
            else candidate.AllianceMembership = AllianceMembership.Ensign;
        });
    }

    private void PromoteMember() =>
        ChooseRank((AllianceMembership)Math.Min((int)selectedMember!.PendingAllianceMembership + 1,
            (int)My.User.PendingAllianceMembership - 1));

    private void DemoteMember() =>
        ChooseRank((AllianceMembership)Math.Max((int)selectedMember!.PendingAllianceMembership - 1, (int)AllianceMembership.Ensign));

    private void ChooseRank(AllianceMembership rank)
    {
        selectedMember!.PendingAllianceMembership = rank;
        updatingMember = selectedMember;
        updateMembershipTimer = Pause;
    }

    private void KickMember()
    {
        CheckIfNeedUpdateMembership();
        OvUser leaving = selectedMember!;
        string question = "Are you sure you want to kick {0} from the Fleet?".Translate(leaving.Name.WithoutMarks());
        string warning = ("WARNING: This player will no longer be able to rejoin your fleet during the tournament finals until the "
            + "start of the next month.").Translate();
        AlertController.ShowOptionPanel("Fleet Membership".Translate(), $"{question}\n\n<color=red>{warning}</color>", () =>
        {
            // A rank that was on its way has come while the player thought.
            Fleets.SetMembership(leaving.Id, AllianceMembership.None, leaving.AllianceMembership, this.WaitThen(() =>
            {
                CloseMembersOptionsPanel();
                Object.GetAbove<AllianceMenuPanel>()!.Forget(leaving);
            }, CloseMembersOptionsPanel));
        }, countdownTime: SecondsToThink, loses: true);
    }

    private void MakeMemberFounder()
    {
        OvUser heir = selectedMember!;
        AlertController.ShowOptionPanel("Fleet Membership".Translate(),
            "Are you sure you want to make {0} the Fleet Admiral of the Fleet? You will lose Fleet Admiral privileges and become a Vice Admiral instead."
                .Translate(heir.Name.WithoutMarks()), () =>
                {
                    // They may have left while the admiral thought: the server then says so.
                    selectedMember ??= heir;
                    ChooseRank(AllianceMembership.FleetAdmiral);
                    CloseMembersOptionsPanel();
                }, countdownTime: SecondsToThink, loses: true);
    }

    private void ShowMemberProfile()
    {
        Fleets.GetAllianceUser(selectedMember!.Id, this.WaitThen<OvUser>(told =>
        {
            CloseMembersOptionsPanel();
            Object.GetAbove<AllianceMenuPanel>()!.ShowProfile(told);
        }));
    }

    private void CloseMembersOptionsPanel()
    {
        selectedMember = null;
        optionsPanel.Active = false;
    }
}
