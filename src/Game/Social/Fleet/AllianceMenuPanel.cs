using System.Collections;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Game.Social.Fleet.Members;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet;

/// <summary>A fleet and its members. Players join and leave it here, and its leaders lead it.</summary>
public sealed partial class AllianceMenuPanel : MenuPanel<OvAlliance?>
{
    private const float SecondsBetweenLooks = 15;

    private SceneObject mainView = null!, loadingView = null!, joinButton = null!, leaveButton = null!, editButton = null!,
        starbaseButton = null!, donateButton = null!, optionsPlace = null!;
    private Button reportButton = null!;
    private ScrollList membersList = null!;
    private MemberOptions memberOptions = null!;
    private FleetSettingsPage settingsPage = null!;
    private AnnouncementPage announcementPage = null!;
    private AllianceMenuMemberProfile profilePage = null!;
    private List<OvUser> allianceMembers = [];
    private OvAlliance fleet = new();
    private int heard;

    /// <summary>The list still shows who was there before.</summary>
    private bool isListOld;

    /// <summary>Grows whenever there may be something new to see here.</summary>
    private int News => heard + ChangeManager.Instance.CatchUps;

    private static AllianceManager Fleets => AllianceManager.Instance;

    /// <summary>The player's own; null as long as they belong to none.</summary>
    protected override OvAlliance? Usual => My.Fleet;

    protected override OvAlliance Sample => Usual ?? new() { AllianceId = 2 };

    /// <summary>The player's own, also at the helm of the starbase, whose account has none.</summary>
    private static AllianceMembership Rank => (UserManager.OriginalOvUser ?? My.User).AllianceMembership;

    private bool IsOwn => fleet.AllianceId != 0 && fleet.AllianceId == My.User.AllianceId;

    public override void ShowMenu()
    {
        if (AllianceMenuPanel.Shown != null)
        {
            Leave();
            return;
        }
        base.ShowMenu();
        ShowMainPanel();
        if (Subject is not { AllianceId: not 0 } asked)
            AlertController.ShowAlert("Error".Translate(), "An error has occurred.".Translate(), isError: true, HandleClose);
        else Download(asked);
    }

    public override void CloseMenu(Action? endAction)
    {
        memberOptions.CheckIfNeedUpdateMembership();
        base.CloseMenu(endAction);
    }

    /// <summary>Opens a fleet of which only the number is known.</summary>
    public static void Browse(int allianceId) => AllianceMenuPanel.Open(new OvAlliance { AllianceId = allianceId });

    /// <summary>Leads back to the same place among the members of the fleet that is shown.</summary>
    internal static Action WayBack
    {
        get
        {
            (int fleet, int first) = AllianceMenuPanel.Shown is { } shown ? (shown.fleet.AllianceId, shown.membersList.First) : (0, 0);
            return () => AllianceMenuPanel.Open(new OvAlliance { AllianceId = fleet })?.membersList.JumpTo(first);
        }
    }

    /// <summary>The member has gone, and takes their trophies along.</summary>
    public void Forget(OvUser member)
    {
        fleet.NumberOfMembers--;
        fleet.Trophy -= member.Trophy;
        allianceMembers = allianceMembers.FindAll(other => other.Id != member.Id);
    }

    /// <summary>Takes over rules to which the server has agreed.</summary>
    public void Change(OvAlliance changed)
    {
        fleet = changed;
        Fleets.TakeChanges(changed);
        ShowMainPanel();
    }

    public void ShowProfile(OvUser member)
    {
        ShowPage(profilePage.Object, "Fleet");
        profilePage.UpdateProfile(member);
    }

    public void ShowMainPanel() => ShowPage(null, "Fleet");

    protected override void Awake()
    {
        base.Awake();
        MessageManager.newMessageDelegate += Hear;
    }

    protected override void Start()
    {
        FollowFleet();
        Run(LookAgain());
        // A rank that is being chosen isn't taken out of the player's hand: the list waits for it, the numbers don't.
        int known = News;
        Follow(() => (News, IsListDue: isListOld && !memberOptions.IsChoosing), now =>
        {
            // After leaving the fleet, the player doesn't look at it any more.
            if (isShown && IsOwn && (now.News != known || now.IsListDue)) Download(fleet);
            known = now.News;
        });
        Follow(() => (IsOwn, My.User.AllianceId, Rank, fleet.AllianceShipUserId), _ => OfferButtons());
        Follow(() => allianceMembers.Select(RowOf).ToArray(), rows =>
        {
            membersList.Show(rows, MemberSelected);
            MarkSelected();
        });
        Follow(() => memberOptions.Selected?.Id, _ => MarkSelected());
        // Where anybody can be chosen, the place of the options is kept free: no button comes up under the pointer.
        Follow(() => memberOptions.Selected == null && IsOwn && MemberOptions.AreForAll, isFree => optionsPlace.Active = isFree);
    }

    protected override void OnDestroy()
    {
        MessageManager.newMessageDelegate -= Hear;
    }

    /// <summary>Only members hear the fleet's channel. Who waits to be let in asks.</summary>
    private IEnumerator LookAgain()
    {
        while (true)
        {
            yield return Yielders.Get(SecondsBetweenLooks);
            if (IsOwn && !My.User.IsMember()) heard++;
        }
    }

    /// <summary>
    /// Whatever the fleet's channel tells besides talk has changed something here, also when it comes late. Gifts come again with each
    /// list.
    /// </summary>
    private void Hear(OvMessage message, bool isPushed)
    {
        if (IsOwn && message.AllianceId == fleet.AllianceId
            && message.ActivityType != ActivityType.None && (isPushed || message.ActivityType != ActivityType.Gift))
            heard++;
    }

    private void Download(OvAlliance asked) => Fleets.DownloadAllianceMembers(this.WhileHere<FleetMembers>(ended =>
    {
        if (!isShown) return;
        if (!ended.Succeeded)
        {
            // Whoever reads it already goes on.
            if (allianceMembers.Count == 0) AlertController.ShowError(ended.Message, HandleClose);
            return;
        }
        fleet = ended.Value.Fleet ?? asked;
        if (fleet.AllianceId == asked.AllianceId && fleet.Ranking == 0) fleet.Ranking = asked.Ranking;
        if (IsOwn) Fleets.PlayerOvAlliance = fleet;
        successor = ended.Value.Successor;
        isListOld = memberOptions.IsChoosing;
        if (isListOld) return;
        allianceMembers = TournamentManager.Instance.IsLastTournamentPhase
            ? [.. ended.Value.Members.OrderByDescending(static member => member.AllianceMembership)
                .ThenByDescending(static member => member.AllianceScore)] : ended.Value.Members;
        TakeOwnRecord();
        memberOptions.Renew(allianceMembers);
        if (!loadingView.Active) return;
        loadingView.Active = false;
        mainView.Active = true;
    }), asked.AllianceId, 0, FleetSizes.MostMembers);

    /// <summary>Shows what the player does here in their row at once.</summary>
    private void TakeOwnRecord()
    {
        int own = allianceMembers.FindIndex(static member => member.Id == My.User.Id);
        if (own < 0) return;
        My.User.AllianceMembership = allianceMembers[own].AllianceMembership;
        allianceMembers[own] = My.User;
    }

    private void OfferButtons()
    {
        bool isMember = My.Place.Standing.ActsInFleet;
        // A player who can't join yet learns why.
        joinButton.Active = !IsOwn;
        leaveButton.Active = IsOwn && isMember;
        donateButton.Active = leaveButton.Active && My.User.IsMember();
        editButton.Active = IsOwn && IsLeader;
        reportButton.Interactable = !IsOwn;
        starbaseButton.Active = IsOwn && (Rank == AllianceMembership.FleetAdmiral
            || isMember && Rank >= AllianceMembership.Ensign && fleet.AllianceShipUserId != 0);
    }

    private void MemberSelected(FleetMember row)
    {
        memberOptions.OpenMembersOptionsPanel(row.User, fleet);
        MarkSelected();
        // What the player can do with them takes room from the list.
        membersList.Reveal(row.Place - 1);
    }

    /// <summary>A member with another rank has another row.</summary>
    private void MarkSelected()
    {
        int place = allianceMembers.FindIndex(member => member.Id == memberOptions.Selected?.Id);
        membersList.Chosen = place < 0 ? null : RowOf(allianceMembers[place], place);
    }

    private static FleetMember RowOf(OvUser member, int place) =>
        new(member, place + 1, member.AllianceMembership, member.PendingAllianceMembership);

    private void OpenEditAlliance()
    {
        ShowPage(settingsPage.Object, "Edit");
        settingsPage.Show(fleet);
    }

    private void OpenAnnouncementEditPanel()
    {
        ShowPage(announcementPage.Object, "Announcement");
        announcementPage.Show(fleet);
    }

    /// <summary>Shows one of the fleet's pages; null shows the fleet itself.</summary>
    private void ShowPage(SceneObject? page, string title)
    {
        // Where the options can't be seen, nobody counts the second until it is sent.
        memberOptions.CheckIfNeedUpdateMembership();
        foreach (SceneObject other in new[] { settingsPage.Object, announcementPage.Object, profilePage.Object })
            other.Active = other == page;
        loadingView.Active = page == null && allianceMembers.Count == 0;
        mainView.Active = page == null && !loadingView.Active;
        backButton!.Active = page != null;
        titleText!.Value = title.Translate();
    }

    private void GoBack()
    {
        SoundManager.Click();
        ShowMainPanel();
    }
}
