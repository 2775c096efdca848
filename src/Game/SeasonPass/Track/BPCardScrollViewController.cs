using System.Collections;
using Orvane.Game.Store;

namespace Orvane.Game.SeasonPass.Track;

/// <summary>
/// The rewards of the season in a row, and a line that leads as far as the player's points. When they have won some, the line goes on to
/// them, and the cards that it passes open.
/// </summary>
public sealed partial class BPCardScrollViewController : Component
{
    private const float RunSeconds = 1, FirstRunSeconds = 0.75f, RestSeconds = 0.4f, UntilLine = 0.05f, LongestArrival = 1;

    /// <summary>Where the last card that was reached stands in the view, as a share of its length.</summary>
    private const float PlaceOfReached = 0.3f;

    private ScrollList cardList = null!;
    private BPProgressRenderer progressRenderer = null!;
    private BPCardData[] cards = [];
    private Tween? _curUpdateAnimation;

    /// <summary>The points that the line has reached.</summary>
    private float shownPoints;

    /// <summary>Cards up to these points stand open from the start. The others open when the line is there.</summary>
    private int openPoints;

    /// <summary>The next card was just bought, and the line is on its way.</summary>
    private bool isRushed;

    /// <summary>Somebody else says when the line goes on.</summary>
    public bool skipUpdateProgress;

    public bool skipCardAnimation;

    /// <summary>The state that the player sees.</summary>
    public BPCardStateEnum StateOf(BPCardData card) => card.RewardDesign.HasClaimed ? BPCardStateEnum.Claim
        : card.RewardDesign.SeasonPoints <= openPoints || IsPassed(card) ? BPCardStateEnum.Unlock : BPCardStateEnum.Lock;

    /// <summary>The line has come as far as the card.</summary>
    public bool IsPassed(BPCardData card) => card.RewardDesign.SeasonPoints <= shownPoints;

    /// <summary>The card's point sparks as the line comes by. Where only new points are shown, those reached before don't.</summary>
    public bool Sparks(BPCardData card) => !skipUpdateProgress || card.RewardDesign.SeasonPoints > openPoints;

    /// <summary>How many points are missing to the card, if it is the next one that can be bought; 0 for the others.</summary>
    public int PointsToNext(BPCardData card)
    {
        int points = SeasonManager.Instance.Points;
        bool isNext = !skipUpdateProgress && !isRushed && card.Place == Reached(points);
        return isNext ? card.RewardDesign.SeasonPoints - points : 0;
    }

    /// <summary>Places the line, and brings its end into view.</summary>
    public void JumpTo(int points)
    {
        _curUpdateAnimation?.Stop();
        progressRenderer.SetMoving(false);
        Show(points);
        cardList.JumpTo(Reached(points) - 1, PlaceOfReached);
    }

    /// <summary>After a short rest the line goes on.</summary>
    public Tween UpdateProgressTo(int points, float seconds)
    {
        _curUpdateAnimation?.Stop();
        if (shownPoints != points) progressRenderer.SetMoving(true);
        return _curUpdateAnimation = Stage.Tweens.Value(Object, shownPoints, points, seconds, Show).After(RestSeconds)
            .Then(() => progressRenderer.SetMoving(false));
    }

    protected override void Start()
    {
        if (SeasonManager.Instance.CurrentActiveSeasonDesign is { } season)
            cards = [.. RewardManager.Instance.GetAllRewardDesignsForSeason(season.SeasonDesignId)
                .Select(static (reward, place) => new BPCardData(reward, place))];
        progressRenderer.UpdateUI(cards.Length);
        int points = skipUpdateProgress ? SeasonManager.Instance.GetLastCachedUserPoint() : SeasonManager.Instance.Points;
        openPoints = points;
        JumpTo(points);
        cardList.Show(cards, CardClicked);
        if (skipUpdateProgress) return;
        Run(LayLine(points));
        Follow(static () => SeasonManager.Instance.Points, now =>
        {
            if (now != points) UpdateProgressTo(now, RunSeconds);
            points = now;
        });
        if (!skipCardAnimation) Run(LetCardsArrive());
    }

    protected override void LateUpdate()
    {
        float width = cardList.Box.Size.X, length = cardList.LengthOfRows;
        foreach (SceneObject row in cardList.Content.Children)
            row.Get<BPCardCellViewController>()?.SetContentScale(
                (width - (row.Box.Offset.X - row.Box.Pivot.X * length - cardList.Scroll.X)) / length);
    }

    private int Reached(float points) => cards.Count(card => card.RewardDesign.SeasonPoints <= points);

    private void Show(float points)
    {
        shownPoints = points;
        if (cards.Length == 0) return;
        int reached = Reached(points);
        int from = reached == 0 ? 0 : cards[reached - 1].RewardDesign.SeasonPoints;
        progressRenderer.SetProgressPercent01(reached,
            reached == cards.Length ? 0 : (points - from) / (cards[reached].RewardDesign.SeasonPoints - from));
    }

    /// <summary>The line comes in from the left.</summary>
    private IEnumerator LayLine(int points)
    {
        Show(0);
        yield return Yielders.Get(UntilLine);
        int before = cardList.First - 1;
        Show(before < 1 ? 0 : cards[before].RewardDesign.SeasonPoints);
        UpdateProgressTo(points, FirstRunSeconds);
    }

    private IEnumerator LetCardsArrive()
    {
        cardList.Locked = true;
        // The rows come with the first frame, in which nobody shall see them yet.
        cardList.Object.Alpha = 0;
        try
        {
            yield return null;
            int place = 0;
            foreach (SceneObject row in cardList.Content.Children)
                row.Get<BPCardCellViewController>()?.Arrive(place++);
            cardList.Object.Alpha = 1;
            yield return Yielders.Get(LongestArrival);
        }
        finally
        {
            // Also when another tab has hidden them meanwhile.
            cardList.Locked = false;
            cardList.Object.Alpha = 1;
        }
    }
}
