namespace Orvane.Game.Regional.League.Entrance;

/// <summary>
/// The pool of prizes grows before the player's eyes, at its hours
/// and up to its maximum. A season without one doesn't speak of it.
/// </summary>
public sealed class LeaguePrizePool : Component
{
    private Text totalPoolRiduDivText = null!;
    private float timer;

    /// <summary>The ridudiv of the steps that are complete.</summary>
    public int currTotalPoolRidudiv { get; private set; }

    private static ChinaLeagueData? League => ChinaLeagueManager.Instance.ChinaLeagueMainData?.LeagueSetting;

    protected override void Start()
    {
        Show(0);
        Object.Active = League?.TotalPoolRidudivMax > 0;
    }

    protected override void Update()
    {
        if (League is not { } league || currTotalPoolRidudiv >= league.TotalPoolRidudivMax || !IsGrowing(league)) return;
        timer += Stage.Clock.Delta;
        float share = Math.Clamp(timer / Math.Max(1, league.TotalPoolIntervalSecond), 0, 1);
        float part = share * league.TotalPoolRidudivAdd;
        Show(part);
        if (share < 1) return;
        timer = 0;
        currTotalPoolRidudiv += league.TotalPoolRidudivAdd;
    }

    private static bool IsGrowing(ChinaLeagueData league)
    {
        DateTime now = My.Now;
        int second = (int)now.TimeOfDay.TotalSeconds;
        return now >= league.StartTimeDate && now <= league.EndTimeDate && second >= league.DayIncStartTimeSecond
            && second <= league.DayIncStopTimeSecond;
    }

    private void Show(float part) =>
        totalPoolRiduDivText.Value = (currTotalPoolRidudiv + part).Written("0.00");
}
