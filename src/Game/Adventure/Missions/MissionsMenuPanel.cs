using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Challenges;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Galaxy;
using Orvane.Game.Net.Transport;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure.Missions;

/// <summary>What the player can do from home: missions on the left, fights against other captains on the right.</summary>
public sealed class MissionsMenuPanel : MenuPanel
{
    private const int SecondsBetweenShines = 3;

    /// <summary>What each mission asks for is looked up in many tables.</summary>
    private const float OfferInterval = 0.2f;

    public ScrollList missionList = null!;
    public Text noMissionsText = null!, missionsMenuTrophiesText = null!, missionsMenuLeagueText = null!, missionsMenuRankText = null!;
    public Text missionsMenuMultiplayerPvPEventNameText = null!, missionsMenuMultiplayerPvPEventTimeText = null!,
        missionsMenuMultiplayerPvPBonusStarsText = null!;
    public Text missionsMenuMultiplayerChallengeEventNameText = null!, missionsMenuMultiplayerChallengeEventTimeText = null!;
    public Image missionsMenuLeagueIcon = null!;
    public SceneObject missionsMenuMultiplayerPvPButton = null!, missionsMenuMultiplayerChallengeButton = null!;
    public SceneObject missionsMenuMultiplayerPvPBonusStarsPanel = null!, missionsMenuMultiplayerChallengeEventPanel = null!;

    private static ChallengeDesign? Current => ChallengeManager.Instance.CurrentChallenge;
    private static bool IsOnMap => Current?.ChallengeType == ChallengeType.GalaxyMap;

    /// <summary>One that the player was in is shown until it is replaced, unless it is played on the map.</summary>
    private static ChallengeDesign? Shown => My.ShipLevel < ChallengeClock.LeastShipLevel ? null
        : ChallengeManager.Instance.GetChallengeDesignById(My.User.ChallengeDesignId) is { ChallengeType: not ChallengeType.GalaxyMap } own
            && own.EndDate < My.Now ? own : Current;

    public override void ShowMenu()
    {
        base.ShowMenu();
        Follow(static () => Offered().ToArray(), missions =>
        {
            missionList.Show(missions, StartSinglePlayerMission);
            noMissionsText.Object.Active = missions.Length == 0;
        }, OfferInterval);
        ShowRanks();
        ShowCompetition();
        if (My.ShipLevel >= ChallengeClock.LeastShipLevel) TutorialManager.Instance.ShowTip(TutorialTip.Tournament);
    }

    public override void CloseMenu()
    {
        base.CloseMenu();
        GuideController.Instance.EndGuide();
    }

    /// <summary>Stories stand first, since they come only once.</summary>
    internal static IEnumerable<MissionDesign> Offered()
    {
        MissionManager manager = MissionManager.Instance;
        return manager.GetValidMissionsFromList(manager.GetMissionsAtLevel(My.ShipLevel), revert: false)
            .Where(mission =>
                !MissionOffers.IsBoundToStar(mission) && ExpressionHelper.EvaluateForPlayer(mission.Condition))
            .OrderByDescending(static mission => mission.IsSinglePlay);
    }

    private void StartSinglePlayerMission(MissionDesign mission)
    {
        SoundManager.Click();
        if (!mission.HasValidAttempts())
            MissionOpening.TellOfDailyLimit();
        else if (mission.RequireHPCheck) HullCheck.Then(Begin);
        else Begin();

        void Begin()
        {
            Object.Interactable = false;
            MissionOpening.StartStorySceneForMission(mission, HandleClose);
        }
    }

    private void StartPvP() => HullCheck.Then(() => SearchCost.Raise(this, () =>
    {
        Object.Interactable = false;
        MissionOpening.EndFirstLessons();
        InspectSceneController.Enter(new BattlePlan(), "Preparing for Battle...".Translate());
    }));

    private void ShowRanks()
    {
        Follow(static () => (My.User.Trophy, My.User.OvLeague), rank =>
        {
            missionsMenuTrophiesText.Value = rank.Trophy.ToWholeString();
            missionsMenuLeagueText.Value = $"{"League".Translate()}: {rank.OvLeague?.LeagueName}";
            missionsMenuLeagueIcon.SetPicture(rank.OvLeague?.LogoSprite);
        });
        missionsMenuRankText.Value = "Rank: Updating...".Translate();
        if (LadderManager.Instance.PlayerRankingsUpdated) ShowRank();
        else LadderManager.Instance.GetPlayerRankings(this.WhileHere(_ => ShowRank()));

        void ShowRank() => missionsMenuRankText.Value = LadderManager.Instance.GetPlayerRankingText();
    }

    private void ShowCompetition()
    {
        missionsMenuMultiplayerPvPBonusStarsPanel.Active = TournamentManager.Instance.HasBonusStars;
        missionsMenuMultiplayerPvPBonusStarsText.Value =
            $"{My.User.TournamentBonusScore}/{SettingsManager.Instance.settings.TournamentBonusScore} {"Bonus".Translate()}";
        Follow(static () => TournamentManager.Instance.TimeRemainingTillTournamentEnd, left =>
        {
            missionsMenuMultiplayerPvPEventNameText.Value = TournamentManager.Instance.Title;
            missionsMenuMultiplayerPvPEventTimeText.Value = SharedManager.Instance.ConvertTimeToString(left);
        });
        Play(missionsMenuMultiplayerPvPButton, "PVP_Button_Animation",
            () => Play(missionsMenuMultiplayerPvPButton, "PVP-UI-Shine-animation"));
        Follow(static () => Current == null, static _ => ChallengeManager.Instance.AskForNext());
        Follow(static () => Shown, ShowChallenge);
        Follow(static () => Shown?.TimeText ?? "", text => missionsMenuMultiplayerChallengeEventTimeText.Value = text, 0.5f);
    }

    private void ShowChallenge(ChallengeDesign? challenge)
    {
        missionsMenuMultiplayerChallengeEventPanel.Active = challenge != null;
        if (challenge == null) return;
        Play(missionsMenuMultiplayerChallengeButton,
            IsOnMap ? "GalaxyEvent-Button-animation" : "Event-UI-animation", static () => { });
        missionsMenuMultiplayerChallengeEventNameText.Value = challenge.Name;
    }

    /// <summary>Plays the animation once, or over and over when nothing follows it.</summary>
    private static void Play(SceneObject button, string animation, Action? next = null) => AnimationManager.Instance
        .AddAnimationToObject(button, AnimationManager.Instance.GetAnimationByKey(animation), repeatDelay: SecondsBetweenShines)
        .PlayAnimation(loop: next == null, endAction: next);

    private void ChallengeButtonClicked()
    {
        bool isFighting = Current is { } open && My.User.ChallengeDesignId == open.ChallengeDesignId && open.StartDate < My.Now
            && !My.User.IsThrough(open);
        if (IsOnMap && isFighting) GalaxyTransitionController.GoToGalaxyScene();
        // One that is over only tells how it went.
        else if (IsOnMap || Current == null) Open();
        else HullCheck.Then(Open);

        static void Open() => ChallengeMenuPanel.Open();
    }

    private void TournamentInfoButtonClicked()
    {
        HandleClose();
        TournamentManager.Instance.ShowPrizes();
    }

    private void LeagueInfoButtonClicked()
    {
        HandleClose();
        LeagueMenuPanel.Open();
    }

    private void BonusStarsInfoButtonCLicked() => AlertController.ShowAlert("Bonus Stars".Translate(),
        "You have {0} bonus stars in your pool remaining. You gain up to double the amount of stars from a match, which is then subtracted from this pool.".Translate(
            My.User.TournamentBonusScore));
}
