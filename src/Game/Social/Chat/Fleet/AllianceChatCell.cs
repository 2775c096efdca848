namespace Orvane.Game.Social.Chat.Fleet;

/// <summary>What a member has said, or what has happened in the fleet.</summary>
public sealed class AllianceChatCell : ChatCell
{
    private const int HornSprite = 16454;

    private static readonly Color good = ColorHelper.Lime, bad = ColorHelper.Red;

    public SceneObject answerButtons = null!, replayButton = null!;
    public AllianceGiftUI allianceGiftUI = null!;

    public void AcceptButtonPressed() => SetRank(AllianceMembership.Ensign);
    public void RejectButtonPressed() => SetRank(AllianceMembership.None);
    public void ReplayButtonPressed() => SharedReplay.Watch(Record);

    protected override void Start()
    {
        base.Start();
        Follow(() => answerButtons.Active && AllianceManager.IsRanking(Record.UserId),
            isAnswered => answerButtons.Interactable = !isAnswered);
    }

    protected override void Fill(OvMessage record)
    {
        base.Fill(record);
        bool isAsked = record.ActivityType == ActivityType.Application && My.User.AllianceMembership > AllianceMembership.Major;
        AllianceMembership? decision = isAsked ? MessageManager.Instance.DecisionAbout(record) : null;
        if (decision != null)
            messageText.Value = (decision == AllianceMembership.None ? "{0} has been rejected" : "{0} has been approved")
                .Translate(record.UserName.WithoutMarks());
        messageText.Color = ColorOf(record);
        if (record.ActivityType == ActivityType.AllianceAnnouncement)
        {
            // It is the fleet's own voice, whoever has written it.
            usernameText.Value = "";
            badgeIcon!.Object.Active = false;
            badgeUserIcon!.SetPicture(SpriteManager.Instance.GetSpriteById(HornSprite));
        }
        answerButtons.Active = isAsked && decision == null;
        replayButton.Active = record.ActivityType == ActivityType.Replay;
        messageText.Object.Active = record.ActivityType != ActivityType.Gift;
        allianceGiftUI.UpdateUI(record);
        SharedManager.Instance.SetSpriteKey(Object, record.ActivityType switch
        {
            ActivityType.AllianceAnnouncement => "HazardDescriptionFrame",
            ActivityType.Gift => "FltChat_Gift",
            _ => "chatTextBox",
        }, nativeSize: false, ImageMode.Sliced);
    }

    private void SetRank(AllianceMembership rank)
    {
        SoundManager.Click();
        AllianceManager.Instance.SetMembership(Record.UserId, rank, AllianceMembership.Candidate, AlertController.ShowFailure);
    }

    private static Color ColorOf(OvMessage message) => message.ActivityType switch
    {
        ActivityType.None or ActivityType.AllianceAnnouncement => Color.White,
        ActivityType.Replay or ActivityType.AllianceSettingsUpdated => SharedReplay.Color,
        ActivityType.MembershipChanged when message.MessageString.Contains("demoted".Translate(), StringComparison.Ordinal)
            || message.MessageString.Contains("kicked".Translate(), StringComparison.Ordinal) => bad,
        _ => good,
    };
}
