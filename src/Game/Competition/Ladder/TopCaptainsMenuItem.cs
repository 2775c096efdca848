using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Social;

namespace Orvane.Game.Competition.Ladder;

/// <summary>One of the best captains.</summary>
public sealed class TopCaptainsMenuItem : ListRow<TopCaptain>
{
    /// <summary>The tint of the player's own row, and of their fleet's.</summary>
    internal static readonly Color Own = new(6 / 255f, 1, 59 / 255f);

    private Button inspectButton = null!;
    private Text indexText = null!, playerNameText = null!, allianceNameText = null!, amountText = null!;
    private Image playerIcon = null!, allianceIcon = null!, amountIcon = null!;
    private SceneObject alliancePanel = null!;

    protected override void Fill(TopCaptain record)
    {
        OvUser user = record.OvUser;
        bool isOwn = user.Id == My.User.Id;
        indexText.Value = record.Place.ToWholeString();
        playerNameText.Value = user.Name.WithoutMarks();
        playerNameText.Color = user.NameColor();
        playerIcon.SetPicture(user.IconSprite);
        alliancePanel.Active = user.AllianceId != 0;
        allianceNameText.Value = record.IsMember
            ? AllianceManager.GetMembershipString(user.AllianceMembership).Translate() : user.AllianceName.WithoutMarks();
        allianceIcon.Object.Active = !record.IsMember;
        allianceIcon.SetPicture(SpriteManager.Instance.GetSpriteById(user.AllianceSpriteId));
        amountIcon.SetPicture(SpriteManager.GetSpriteByKey(record.IsOfYear ? "TourPoint_Star_icon" : "iconTrophy"));
        amountText.Value = (record.IsOfYear ? user.ChampionshipScore : user.Trophy).ToWholeString();
        Button row = Object.Get<Button>()!;
        row.Interactable = inspectButton.Interactable = !isOwn;
        row.Color = isOwn ? Own : Color.White;
    }

    private void InspectShip() =>
        MatchmakingController.Inspect(Record.OvUser.Id, LadderMenuPanel.WayBack, "Searching for target...".Translate());
}
