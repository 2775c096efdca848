using System.Collections;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Scene.Report;
using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>How a battle has ended. It only tells: what was won or lost is booked elsewhere. Whoever closes it goes home.</summary>
public abstract partial class ResultPanel : MenuPanel<BattleEnd>
{
    private const float SlideSeconds = 1, ExplosionSeconds = 0.1f;
    private const int Explosions = 15;

    private static readonly Color fallen = new(0.3f, 0.3f, 0.3f, 0.8f);

    public Image bannerImage = null!;
    public Text challengeResultsWinText = null!, challengeResultsLossesText = null!;
    public SceneObject challengeResultsPanel = null!, crewRow = null!, battleReportButton = null!, replayRestartButton = null!,
        syncText = null!;
    public Button gameOverButton = null!;

    /// <summary>Rays behind the banner of a victory.</summary>
    public SceneObject? shine;

    /// <summary>The word for what it was, on the banner, and more about the battle as a whole.</summary>
    public Text bannerText = null!, messageText = null!;

    /// <summary>Says where the way out leads.</summary>
    public Text gameOverText = null!;

    private KeptReport? report;
    private double shownAt;
    private bool hasLeft;

    protected override string OpeningSound => Subject.Face.Sound;
    protected virtual string? Message => BrawlScore.Describe(Subject) ?? TellOfOthers();

    public override void ShowMenu()
    {
        ResultFace face = Subject.Face;
        bannerImage.SetPicture(SpriteManager.GetSpriteByKey(face.Banner));
        bannerText.Value = face.Word.Translate();
        bannerImage.Object.Active = Subject.HasBanner;
        shine?.Active = Subject.HasBanner;
        foreach (OvCharacter member in Subject.Survivors) ShowFighter(member);
        foreach (OvCharacter member in Subject.Fallen) ShowFighter(member).Object!.Tint = fallen;
        battleReportButton.Active = BattleManager.Instance.currentBattleReport != null;
        replayRestartButton.Active = Subject.IsReplay && BattleSceneUIManager.Instance != null;
        ShowChallengeResults();
        Follow(() => Subject.Phase is { finalizing: true }, isSyncing => syncText.Active = isSyncing);
        shownAt = Stage.Clock.RealNow;
        // It opens by itself, where the player may just be pressing a target.
        Stage.IgnoreInput(AlertController.UnheardSeconds);
        Follow(() => MayLeave, mayLeave => gameOverButton.Interactable = mayLeave);
        string way = MainSceneController.IsWayToMap ? "Back to the Map" : "Return Home";
        gameOverText.Value = (!Subject.HasLastWords ? way : Subject.HasBanner ? "Continue" : "TAP to continue").Translate();
        messageText.Value = Message ?? "";
        messageText.Object.Active = Message != null;
        base.ShowMenu();
        bannerImage.Object.Slide(default, SlideSeconds).With(Ease.Linear);
        if (face.Music == null) return;
        SoundManager.Instance.PlayMusic(face.Music);
        if (Subject.HasBanner) Run(AnimateGameOverExplosions(bannerImage, ExplosionSeconds, Explosions, SlideSeconds));
    }

    private bool MayLeave =>
        Subject.Phase is null or { endSeasonProgress: true } && Stage.Clock.RealNow - shownAt >= SlideSeconds
        && BattleReportUI.Shown == null;

    /// <summary>
    /// Keys are ignored too while the button is: without this panel there would be no way home. A press that was still meant for the
    /// battle doesn't close it unread.
    /// </summary>
    public override void CloseMenu(Action? endAction)
    {
        if (!hasLeft && !MayLeave) return;
        base.CloseMenu(endAction);
        if (hasLeft) return;
        hasLeft = true;
        Subject.Home?.Invoke();
    }

    /// <summary>Whoever watches an old battle can see it once more.</summary>
    private void RestartReplay()
    {
        hasLeft = true;
        CloseMenu(null);
        BattleSceneUIManager.Instance!.RestartReplay();
    }

    private void ShowBattleReport()
    {
        if (BattleReportUI.Shown == null) BattleReportUI.Open(report ??= new(BattleManager.Instance.currentBattleReport!));
    }

    protected virtual CharacterUIEntity ShowFighter(OvCharacter member) => CreateFigure(member);

    protected CharacterUIEntity CreateFigure(OvCharacter member)
    {
        SceneObject place = Stage.Create("place", crewRow);
        place.Box.Size = new(18, 30);
        return CrewCards.CreateFigure(place, member);
    }

    /// <summary>Tells who has won a battle that the player only watches.</summary>
    private string? TellOfOthers()
    {
        // What has decided a battle of their own is worth more to them.
        if (Subject is not { IsReplay: true, Cause: null, Outcome: OutcomeType.AttackerWon or OutcomeType.DefenderWon }) return null;
        string attacker = Subject.Battle.AttackingShipName.WithoutMarks();
        string defender = Subject.Battle.DefendingShipName.WithoutMarks();
        return Subject.Outcome == OutcomeType.AttackerWon ? "{0} has beaten {1}.".Translate(attacker, defender)
            : "{0} has beaten {1}.".Translate(defender, attacker);
    }

    private void ShowChallengeResults()
    {
        // An old battle doesn't know how its captain stood then.
        ChallengeDesign? challenge = Subject.IsReplay ? null : Subject.Battle.ChallengeDesign;
        challengeResultsPanel.Active = challenge != null;
        if (challenge == null) return;
        Follow(static () => My.User.ChallengeWins,
            wins => challengeResultsWinText.Value = $"{wins}/{challenge.ChallengeScoringArgument}");
        Follow(static () => My.User.ChallengeLosses,
            losses => challengeResultsLossesText.Value = $"{losses}/{challenge.Lives}");
    }

    private static IEnumerator AnimateGameOverExplosions(Image target, float interval, int repeats, float delay)
    {
        yield return Yielders.Get(delay);
        OvAnimation explosion = AnimationManager.Instance.GetAnimationByKey("LaserHitExplosion");
        SpriteDesign? first = explosion.AnimationSprites is [var picture, ..] ? picture : null;
        Vector2 spread = Vector2.Max(default, (target.Box.Size - new Vector2(first?.Width ?? 0, first?.Height ?? 0)) / 2);
        for (int i = 0; i < repeats; i++)
        {
            SceneObject burst = AnimationManager.Instance.CreateAnimationObject(explosion, "AnimationObject", default,
                target.Object, destroy: true);
            burst.Box.Position = spread * new Vector2(Random.Shared.NextSingle() * 2 - 1, Random.Shared.NextSingle() * 2 - 1);
            yield return Yielders.Get(interval);
        }
    }
}
