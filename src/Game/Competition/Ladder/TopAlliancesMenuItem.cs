using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Competition.Ladder;

/// <summary>One of the best fleets: to be looked at, raided, or joined.</summary>
public sealed class TopAlliancesMenuItem : ListRow<TopFleet>
{
    /// <summary>In the finals trophies and score take turns, in all rows at once.</summary>
    private const double SecondsOfTurn = 3;

    private Text indexText = null!, allianceNameText = null!, membersAmountText = null!, trophyAmountText = null!, scoreAmountText = null!,
        yearAmountText = null!, noActionText = null!;
    private Image allianceIcon = null!, divisionBackgroundBanner = null!;
    private Button raidButton = null!, joinButton = null!;
    private SceneObject trophyPanel = null!, scorePanel = null!, yearPanel = null!;

    private OvAlliance OvAlliance => Record.OvAlliance;
    protected override void Start() =>
        Follow(() => (My.User.AllianceId, OvAlliance.RaidPause), _ => Fill(Record));

    protected override void Fill(TopFleet record)
    {
        indexText.Value = $"{record.Place}.";
        allianceNameText.Value = OvAlliance.AllianceName.WithoutMarks();
        allianceIcon.SetPicture(SpriteManager.Instance.GetSpriteById(OvAlliance.AllianceSpriteId));
        membersAmountText.Value = $"{OvAlliance.NumberOfMembers}/{FleetSizes.MostMembers}";
        trophyAmountText.Value = OvAlliance.Trophy.ToWholeString();
        scoreAmountText.Value = OvAlliance.Score.ToWholeString();
        yearPanel.Active = record.IsOfYear;
        yearAmountText.Value = OvAlliance.ChampionshipScore.ToWholeString();
        Object.Get<Image>()!.Color = OvAlliance.AllianceId == My.User.AllianceId ? TopCaptainsMenuItem.Own : Color.White;
        bool isFinal = TournamentManager.Instance.IsLastTournamentPhase;
        divisionBackgroundBanner.Object.Active = isFinal;
        if (isFinal && TournamentManager.Instance.divisionDesignDict.GetValueOrDefault(OvAlliance.DivisionDesignId) is { } division)
            divisionBackgroundBanner.SetPicture(SpriteManager.Instance.GetSpriteById(division.BackgroundSpriteId));
        ShowButtons();
        ShowAmounts();
    }

    protected override void Update() => ShowAmounts();

    private void ShowAmounts()
    {
        if (Record.IsOfYear || !TournamentManager.Instance.IsLastTournamentPhase)
        {
            scorePanel.Alpha = 0;
            trophyPanel.Alpha = 1;
            return;
        }
        // From 0 to 3 and back: first the trophies fade, then the score comes.
        double turn = Stage.Clock.Now % (2 * SecondsOfTurn);
        float place = (float)(turn <= SecondsOfTurn ? turn : 2 * SecondsOfTurn - turn);
        trophyPanel.Alpha = Math.Clamp(1 - place, 0, 1);
        scorePanel.Alpha = Math.Clamp(place - 2, 0, 1);
    }

    private void ShowButtons()
    {
        joinButton.Object.Active = OvAlliance.CanBeJoined;
        raidButton.Object.Active = OvAlliance.OffersRaid;
        noActionText.Value = OvAlliance.RaidPause;
    }

    private void BrowseAlliance() => Object.GetAbove<LadderMenuPanel>()?.BrowseAlliance(OvAlliance);

    private void RaidAlliance() => Departures.Instance?.RaidAlliance(OvAlliance);

    private void JoinAlliance() => AllianceMenuPanel.Apply(OvAlliance);
}
