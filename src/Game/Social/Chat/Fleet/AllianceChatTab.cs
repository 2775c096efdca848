using Orvane.Game.Social.Fleet;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Social.Chat.Fleet;

/// <summary>The fleet's own chat, with what happens in the fleet and the gifts of its members.</summary>
public sealed class AllianceChatTab : ChatTab
{
    private const float SecondsBetweenLooks = 1;
    private const int DaysOfGifts = 7;

    public SceneObject talkPanel = null!, allianceAnnouncementHeader = null!;
    public Text allianceChatNoticeText = null!, allianceAnnouncementText = null!, allianceAnnouncementTimeText = null!;
    public Image allianceAnnouncementToggle = null!;
    public ChatCellControlPanel chatCellControlPanel = null!;

    private bool showAnnouncement;

    private static MessageManager Messages => MessageManager.Instance;
    private static bool IsMember =>
        !My.Place.Standing.ActsInFleet || My.User.AllianceMembership is not (AllianceMembership.None or AllianceMembership.Candidate);

    /// <summary>A long announcement is read whole, or put away again.</summary>
    public void ToggleShowAnnouncement()
    {
        showAnnouncement = !showAnnouncement;
        UpdateAnnouncementHeader();
    }

    protected override void Start()
    {
        Follow(static () => (IsMember, My.User.AllianceMembership, My.User.AllianceId), now =>
        {
            talkPanel.Active = now.IsMember;
            allianceChatNoticeText.Object.Active = !now.IsMember;
            allianceChatNoticeText.Value = (now.AllianceMembership == AllianceMembership.Candidate ? "Pending Approval..."
                : "You may only chat here after you have built a Fleet Council and joined a Fleet.").Translate();
            if (now.IsMember && Messages.shouldLoadMessagesForChatChannel(ChatChannel.Alliance))
                Messages.ListAllianceMessagesFromServer(null);
        });
        Follow(static () =>
            (Messages.Version, FriendManager.Instance.BlockedCount, My.User.UserHasStatus(UserStatus.MuteDonation)),
            _ => ReloadChat());
        Follow(static () => (int)(My.Now - (My.Fleet?.LatestAllianceAnnouncement?.MessageDate ?? My.Now)).TotalMinutes,
            _ => UpdateAnnouncementHeader(), SecondsBetweenLooks);
    }

    /// <summary>A new line moves the list, too, but only along its end.</summary>
    protected override void OnScrollViewPositionChanged()
    {
        base.OnScrollViewPositionChanged();
        if (!IsAtEnd) chatCellControlPanel.HideControlPanel();
    }

    protected override bool MaySpeak() => StarbaseMute.Allows() && My.User.AllianceId != 0;

    protected override void Send(string text, Action<Outcome> endAction) =>
        Messages.sendAllianceMessage(text, My.User.AllianceId, endAction);

    /// <summary>Gifts stay at the end, where nobody overlooks them.</summary>
    private void ReloadChat()
    {
        Show([.. Messages.allianceMessageDict.Values.OrderBy(static message => message.ActivityType == ActivityType.Gift)
            .ThenBy(static message => message.MessageDate).ThenBy(static message => message.MessageId).TakeLast(MaxCount).Where(IsShown)],
            SelectMessage);
        UpdateAnnouncementHeader();
    }

    private void UpdateAnnouncementHeader()
    {
        OvMessage? told = My.Fleet?.LatestAllianceAnnouncement;
        allianceAnnouncementHeader.Active = !string.IsNullOrWhiteSpace(told?.MessageString);
        if (told == null) return;
        allianceAnnouncementText.Value = told.MessageString.WithColors();
        allianceAnnouncementText.Wraps = showAnnouncement;
        allianceAnnouncementText.Cuts = !showAnnouncement;
        allianceAnnouncementText.MaxLines = showAnnouncement ? int.MaxValue : 1;
        allianceAnnouncementTimeText.Object.Active = showAnnouncement;
        allianceAnnouncementTimeText.Value = SharedManager.Instance.ConvertTimeToChatDateString((int)(My.Now
            - told.MessageDate).TotalSeconds, twoWeekCap: true);
        allianceAnnouncementToggle.Box.Scale = new(1, showAnnouncement ? -1 : 1);
    }

    private void SelectMessage(OvMessage message)
    {
        if (message.ActivityType == ActivityType.Gift) ChatAllianceGiftMenuPanel.Open(message);
        else chatCellControlPanel.CellClickedWithMessageID(message);
    }

    private static bool IsShown(OvMessage message) => message.ActivityType switch
    {
        // A sign at the chat's button tells of each gift, whoever it comes from.
        // Old ones that aren't for the player any more would push the talk out of sight.
        ActivityType.Gift => My.Place.Standing.ActsInFleet
            && (MessageManager.IsGiftForPlayer(message) || message.MessageDate.AddDays(DaysOfGifts) > My.Now),
        _ when FriendManager.Instance.IsUserBlocked(message.UserId) => false,
        ActivityType.Donated when My.User.UserHasStatus(UserStatus.MuteDonation) => false,
        ActivityType.Application when message.UserId == My.User.Id => false,
        _ => message.MessageString.Length > 0,
    };
}
