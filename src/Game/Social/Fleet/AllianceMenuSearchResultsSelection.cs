using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Social.Fleet;

/// <summary>A fleet that was found: to be looked at, joined, or raided.</summary>
public sealed class AllianceMenuSearchResultsSelection : ListRow<OvAlliance>
{
    private Image allianceIcon = null!;
    private Text allianceNameText = null!, membersText = null!, trophyText = null!, raidImmunityTimerText = null!;
    private SceneObject joinButton = null!, raidButton = null!;

    private static OvUser User => UserManager.Instance.user;

    private bool CanJoin => User.AllianceId == 0 && Record.NumberOfMembers < AllianceMenuPanel.MostMembers && ShipManager.Instance.PlayerShip.HasRoomOfType(RoomType.Council);

    /// <summary>One starbase a day, and none that has just been raided.</summary>
    private bool CanRaid => User.AllianceId != 0 && Record.AllianceShipUserId != 0 && Record.AllianceId != User.AllianceId && Record.ImmunityTimeRemaining <= 0
        && !UserManager.stationLogin && !User.UserHasDailyRewardStatus(DailyRewardStatus.StarbaseRaid);

    protected override void Start()
    {
        Follow(() => (CanJoin, CanRaid), can =>
        {
            joinButton.Active = can.CanJoin;
            raidButton.Active = can.CanRaid;
        });
        Follow(() => Record.AllianceShipUserId == 0 || CanJoin ? 0 : Math.Max(0, (int)Record.ImmunityTimeRemaining),
            left => raidImmunityTimerText.Value = left == 0 ? "" : SharedManager.Instance.ConvertTimeToString(left));
    }

    protected override void Fill(OvAlliance record)
    {
        allianceIcon.SetPicture(SpriteManager.Instance.GetSpriteById(record.AllianceSpriteId));
        allianceNameText.Value = record.AllianceName.WithoutMarks();
        membersText.Value = $"{record.NumberOfMembers}/{AllianceMenuPanel.MostMembers}";
        trophyText.Value = $"{record.Trophy}";
    }

    private void JoinAlliance() => AllianceMenuPanel.Apply(Record, () => Object.GetAbove<AllianceSearchMenuPanel>()?.HandleClose());

    private void BrowseAlliance()
    {
        SoundManager.Click();
        AllianceMenuPanel.Browse(Record.AllianceId);
    }

    private void RaidAlliance()
    {
        SoundManager.Click();
        Departures.Instance?.RaidAlliance(Record);
    }
}
