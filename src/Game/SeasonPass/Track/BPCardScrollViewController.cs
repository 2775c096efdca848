using System.Collections;
using Orvane.Game.Store;

namespace Orvane.Game.SeasonPass.Track;

/// <summary>
/// The rewards of the season in a row, and a line that leads as far as the player's points. When they have won some, the line goes on to
/// them, and the cards that it passes open.
/// </summary>
public sealed partial class BPCardScrollViewController : Component
{
    private const float RunSeconds = 1, FirstRunSeconds = 0.75f, LongestArrival = 1;

    private ScrollList cardList = null!;
    private BPProgressRenderer progressRenderer = null!;
    private BPCardData[] cards = [];
    private Tween? _curUpdateAnimation;

    /// <summary>The points that the line has reached.</summary>
    private float shownPoints;

    /// <summary>Somebody else says when the line goes on.</summary>
    public bool skipUpdateProgress;

    public bool skipCardAnimation;

    /// <summary>The state that the player sees: a card opens when the line is there.</summary>
    public BPCardStateEnum StateOf(BPCardData card) => card.RewardDesign.HasClaimed ? BPCardStateEnum.Claim
        : card.RewardDesign.SeasonPoints <= shownPoints ? BPCardStateEnum.Unlock : BPCardStateEnum.Lock;

    /// <summary>
    /// How many points are missing to the card, if it is the next one; 0 for the others, and while the line is under way.
    /// </summary>
    public int PointsToNext(BPCardData card)
    {
        int points = SeasonManager.Instance.Points;
        bool isNext = !skipUpdateProgress && shownPoints == points && card.Place == Reached(points);
        return isNext ? card.RewardDesign.SeasonPoints - points : 0;
    }

    /// <summary>Places the line, and brings its end into view.</summary>
    public void JumpTo(int points)
    {
        _curUpdateAnimation?.Stop();
        progressRenderer.SetMoving(false);
        Show(points);
        cardList.JumpTo(Math.Max(0, Reached(points) - 2));
    }

    public Tween UpdateProgressTo(int points, float seconds)
    {
        _curUpdateAnimation?.Stop();
        if (shownPoints != points) progressRenderer.SetMoving(true);
        return _curUpdateAnimation = Stage.Tweens.Value(Object, shownPoints, points, seconds, Show)
            .Then(() => progressRenderer.SetMoving(false));
    }

    protected override void Start()
    {
        if (SeasonManager.Instance.CurrentActiveSeasonDesign is { } season)
            cards = [.. RewardManager.Instance.GetAllRewardDesignsForSeason(season.SeasonDesignId)
                .Select(static (reward, place) => new BPCardData(reward, place))];
        progressRenderer.UpdateUI(cards.Length);
        cardList.Show(cards, CardClicked);
        if (skipUpdateProgress) return;
        int points = SeasonManager.Instance.Points;
        JumpTo(cards.ElementAtOrDefault(Reached(points) - 2)?.RewardDesign.SeasonPoints ?? 0);
        UpdateProgressTo(points, FirstRunSeconds);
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

    private IEnumerator LetCardsArrive()
    {
        cardList.Locked = true;
        yield return null;
        int place = 0;
        foreach (SceneObject row in cardList.Content.Children)
            row.Get<BPCardCellViewController>()?.Arrive(place++);
        yield return Yielders.Get(LongestArrival);
        cardList.Locked = false;
    }
}
