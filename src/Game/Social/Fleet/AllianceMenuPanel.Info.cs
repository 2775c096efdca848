using Orvane.Game.Competition.Tournaments;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet;

/// <summary>What everybody can read about the fleet, and what its leaders tell its members.</summary>
public sealed partial class AllianceMenuPanel
{
    /// <summary>In the finals trophies and score take turns.</summary>
    private const int SecondsOfTurn = 3;

    private Image allianceIcon = null!;
    private Button announcementButton = null!;
    private SceneObject rankingLine = null!, announcementStrip = null!, announcementIcon = null!;
    private Text allianceNameText = null!, descriptionText = null!, ridudivText = null!, rankingText = null!, trophyLabel = null!,
        trophyText = null!, minTrophyText = null!, minScoreText = null!, typeText = null!, membersText = null!, announcementText = null!;

    private static bool IsLeader => My.User.AllianceMembership is AllianceMembership.ViceAdmiral or AllianceMembership.FleetAdmiral;

    private void FollowFleet()
    {
        Follow(() => (fleet.AllianceSpriteId, fleet.AllianceName, fleet.AllianceDescription), _ =>
        {
            allianceIcon.SetPicture(SpriteManager.Instance.GetSpriteById(fleet.AllianceSpriteId));
            allianceNameText.Value = fleet.AllianceName.WithoutMarks();
            descriptionText.Value = fleet.AllianceDescription.Length == 0
                ? "Nobody has described this fleet yet. It could be anything.".Translate() : fleet.AllianceDescription.WithColors();
        });
        Follow(() => (fleet.Credits, fleet.Ranking, fleet.MinTrophyRequired, fleet.MinScoreContribution,
            fleet.RequiresApproval, fleet.NumberOfMembers), _ =>
            {
                ridudivText.Value = Format(fleet.Credits);
                rankingLine.Active = fleet.Ranking > 0;
                rankingText.Value = Format(fleet.Ranking);
                minTrophyText.Value = Format(fleet.MinTrophyRequired);
                minScoreText.Value = Format(fleet.MinScoreContribution);
                typeText.Value = FleetSettingsPage.TypeOf(fleet.RequiresApproval);
                membersText.Value = $"{fleet.NumberOfMembers}/{FleetSizes.MostMembers}";
            });
        Follow(() => (fleet.Trophy, fleet.Score,
            IsScore: TournamentManager.Instance.IsLastTournamentPhase && (int)(Stage.Clock.Now / SecondsOfTurn) % 2 == 0), now =>
            {
                trophyLabel.Value = $"{(now.IsScore ? "Score" : "Trophy").Translate()}:";
                trophyText.Value = Format(now.IsScore ? now.Score : now.Trophy);
            });
        Follow(() => (IsOwn, IsLeader, Text: fleet.LatestAllianceAnnouncement?.MessageString ?? ""), now =>
        {
            bool isEmpty = string.IsNullOrWhiteSpace(now.Text);
            announcementStrip.Active = now.IsOwn && (now.IsLeader || !isEmpty);
            announcementButton.Interactable = announcementIcon.Active = now.IsLeader;
            announcementText.Value = isEmpty
                ? $"+ {"Make an announcement".Translate()}"
                : $"<color=aqua>{"Announcement".Translate()}:</color> {now.Text.WithColors()}";
            announcementText.Align = new(isEmpty ? 0.5f : 0, 0.5f);
            announcementText.Color = isEmpty ? new(0.5f, 0.5f, 0.5f) : Color.White;
        });
    }

    private static string Format(int value) => value.ToWholeString();
}
