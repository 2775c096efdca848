using Orvane.Game.Home.Scene.Hud;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet;

/// <summary>A fleet that was found: to be looked at, joined, or raided.</summary>
public sealed class AllianceMenuSearchResultsSelection : ListRow<OvAlliance>
{
    private Image allianceIcon = null!;
    private Text allianceNameText = null!, membersText = null!, needText = null!, trophyText = null!, raidImmunityTimerText = null!;
    private SceneObject joinButton = null!, raidButton = null!;

    protected override void Start()
    {
        Follow(() => (Record.CanBeJoined, Record.OffersRaid), can =>
        {
            joinButton.Active = can.CanBeJoined;
            raidButton.Active = can.OffersRaid;
        });
        Follow(() => Record.RaidPause, pause => raidImmunityTimerText.Value = pause);
    }

    protected override void Fill(OvAlliance record)
    {
        allianceIcon.SetPicture(SpriteManager.Instance.GetSpriteById(record.AllianceSpriteId));
        allianceNameText.Value = record.AllianceName.WithoutMarks();
        needText.Value = record.DoorFor(My.User, My.Ship) switch
        {
            FleetDoor.HasLeft => "Closed to you until the finals are over".Translate(),
            FleetDoor.IsFull => "Has no place left".Translate(),
            _ when record.MinTrophyRequired > 0 => (record.RequiresApproval
                ? "Its officers decide, from {0} trophies" : "Takes captains with {0} trophies")
                    .Translate(record.MinTrophyRequired.ToWholeString()),
            _ => (record.RequiresApproval ? "Its officers decide whom it takes" : "Takes every captain").Translate(),
        };
        membersText.Value = $"{record.NumberOfMembers}/{FleetSizes.MostMembers}";
        trophyText.Value = record.Trophy.ToWholeString();
    }

    private void JoinAlliance() => AllianceMenuPanel.Apply(Record, () => Object.GetAbove<AllianceSearchMenuPanel>()?.HandleClose());

    private void BrowseAlliance() => AllianceMenuPanel.Browse(Record.AllianceId);

    private void RaidAlliance() => Departures.Instance?.RaidAlliance(Record);
}
