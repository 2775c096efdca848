using System.Globalization;

namespace Orvane.Game.Social.Fleet;

/// <summary>The fleet's rules, for those who may change them.</summary>
public sealed class FleetSettingsPage : Component
{
    private Image editBadgeIcon = null!;
    private Text editNameText = null!, typeButtonText = null!;
    private TextField minTrophyField = null!, minScoreField = null!, descriptionField = null!;
    private SceneObject form = null!, badgeSelectionsPanel = null!;
    private ScrollList badgeList = null!;

    private Action forgetDraft = null!;

    /// <summary>The rules as they were when the page was opened.</summary>
    private OvAlliance fleet = new();

    private int badge;
    private bool editAllianceIsPrivate;

    /// <summary>Captains who want to join a private fleet wait until somebody there says yes.</summary>
    public static string TypeOf(bool isPrivate) => (isPrivate ? "Private" : "Public").Translate();

    public void Show(OvAlliance edited)
    {
        fleet = edited.Copy();
        badge = fleet.AllianceSpriteId;
        editAllianceIsPrivate = fleet.RequiresApproval;
        editNameText.Value = fleet.AllianceName.WithoutMarks();
        minTrophyField.Value = $"{fleet.MinTrophyRequired}";
        minScoreField.Value = $"{fleet.MinScoreContribution}";
        minScoreField.Interactable = My.User.AllianceMembership == AllianceMembership.FleetAdmiral;
        ShowBadges(false);
        ShowChoices();
    }

    protected override void Start() =>
        forgetDraft = descriptionField.KeepDraft(() => ("description", fleet.AllianceId), () => fleet.AllianceDescription);

    private void ShowChoices()
    {
        editBadgeIcon.SetPicture(SpriteManager.Instance.GetSpriteById(badge));
        typeButtonText.Value = TypeOf(editAllianceIsPrivate);
    }

    private void ChangeAllianceType()
    {
        editAllianceIsPrivate = !editAllianceIsPrivate;
        ShowChoices();
    }

    private void OpenBadgeSelectionsPanel()
    {
        badgeList.Show(BadgeItem.All, ChangeBadge);
        ShowBadges(true);
    }

    private void CloseBadgeSelectionsPanel() => ShowBadges(false);

    private void ChangeBadge(SpriteDesign chosen)
    {
        badge = chosen.SpriteId;
        ShowChoices();
        CloseBadgeSelectionsPanel();
    }

    private void ShowBadges(bool areShown)
    {
        badgeSelectionsPanel.Active = areShown;
        form.Active = !areShown;
    }

    /// <summary>
    /// The fleet is changed only once the server has agreed. What another leader has changed meanwhile stays.
    /// </summary>
    private void ConfirmEdit()
    {
        OvAlliance wish = (My.Fleet ?? fleet).Copy();
        if (badge != fleet.AllianceSpriteId) wish.AllianceSpriteId = badge;
        if (descriptionField.Value != fleet.AllianceDescription) wish.AllianceDescription = descriptionField.Value;
        if (ReadNumber(minTrophyField) is { } trophies && trophies != fleet.MinTrophyRequired) wish.MinTrophyRequired = trophies;
        if (ReadNumber(minScoreField) is { } score && score != fleet.MinScoreContribution) wish.MinScoreContribution = score;
        if (editAllianceIsPrivate != fleet.RequiresApproval) wish.RequiresApproval = editAllianceIsPrivate;
        AllianceManager.Instance.UpdateAlliance(wish, this.WaitThen(() =>
        {
            forgetDraft();
            Object.GetAbove<AllianceMenuPanel>()!.Change(wish);
        }));
    }

    /// <summary>What is no number changes nothing. Of one below zero the server says what is wrong.</summary>
    private static int? ReadNumber(TextField field) =>
        int.TryParse(field.Value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : null;
}
