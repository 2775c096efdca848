namespace Orvane.Game.Social.Fleet;

/// <summary>Where the fleet's leaders write what all members shall read.</summary>
public sealed class AnnouncementPage : Component
{
    private TextField announcementField = null!;
    private Toggle pushToggle = null!;
    private OvAlliance fleet = new();
    private Action forgetDraft = null!;

    public void Show(OvAlliance told) => fleet = told;

    protected override void Start() => forgetDraft = announcementField.KeepDraft(() => ("announcement", fleet.AllianceId),
        () => fleet.LatestAllianceAnnouncement?.MessageString ?? "");

    /// <summary>An empty announcement takes back the last one.</summary>
    private void ConfirmAnnouncementEdit() => MessageManager.Instance.sendAllianceAnnouncementMessage(announcementField.Value,
        fleet.AllianceId, pushToggle.IsOn, AlertController.WaitForAnswer(ended =>
        {
            if (ended.Succeeded) forgetDraft();
            if (this.Exists()) Object.GetAbove<AllianceMenuPanel>()!.ShowMainPanel();
        }));
}
