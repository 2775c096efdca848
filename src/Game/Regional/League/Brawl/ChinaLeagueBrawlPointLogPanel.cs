/*
 * Shows one day of the player's point battles, attacks and defences in separate lists with their
 * sums. Start takes the log that the manager holds and begins with today; the day buttons go
 * through ChangeDay, and UpdateView draws everything anew from log and curDateTime. Nothing is
 * fetched here, so a log that arrives after Start isn't seen.
 */
namespace Orvane.Game.Regional.League.Brawl;

/// <summary>What the player's battles for points have brought on a day. Whoever opens it has fetched them.</summary>
public sealed class ChinaLeagueBrawlPointLogPanel : MenuPanel
{
    private SceneObject lastDayButton = null!, nextDayButton = null!, noAttacksText = null!, noDefendsText = null!;
    private Text totalPointText = null!, attackPointText = null!, defendPointText = null!;
    private ScrollList attackItemTrans = null!, defendItemTrans = null!;
    private ChinaLeagueBrawlPointChangeRecordInfo log = new();
    /// <summary>
    /// Has no time of day: it begins as a date and moves by whole days, which the comparisons with
    /// .Date rely on.
    /// </summary>
    private DateTime curDateTime;

    private static DateTime Today => My.Now.Date;

    /// <summary>True when the player has a score of that day.</summary>
    public bool GetDateTime(DateTime tempDateTime) =>
        Array.Exists(log.DaylyScoreRecords, day => day.CreateTimeDate.Date == tempDateTime.Date);

    public void LastDayButtonClicked() => ChangeDay(-1);
    public void NextDayButtonClicked() => ChangeDay(1);

    protected override void Start()
    {
        log = ChinaLeagueManager.Instance.ChinaLeagueBrawlPointChangeRecordInfo ?? log;
        curDateTime = Today;
        UpdateView();
    }

    private void ChangeDay(int days)
    {
        curDateTime = curDateTime.AddDays(days);
        UpdateView();
    }

    private void UpdateView()
    {
        // A button shows only if the very next day on its side has a score record; days without
        // one aren't skipped.
        lastDayButton.Active = GetDateTime(curDateTime.AddDays(-1));
        nextDayButton.Active = GetDateTime(curDateTime.AddDays(1));
        int player = My.User.Id;
        Show(attackItemTrans, noAttacksText, attackPointText, "进攻：{0}场  获得积分：{1}",
            battle => battle.AttackUserId == player, BrawlPoints.OfAttack);
        Show(defendItemTrans, noDefendsText, defendPointText, "防御：{0}场  获得积分：{1}",
            battle => battle.DefendUserId == player, BrawlPoints.OfDefence);
        // The total is the day's own record, not the sum of both lists; the last record wins if
        // there are several, and without one it is 0.
        int score = Array.FindLast(log.DaylyScoreRecords, day => day.CreateTimeDate.Date == curDateTime)?.Score ?? 0;
        totalPointText.Value = (curDateTime == My.Now.OnTheWall().Date ? "今日积分：{0}" : "历史积分：{0}").Translate(score);
    }

    private void Show(ScrollList list, SceneObject isEmpty, Text sum, string words,
        Predicate<ChinaLeagueBrawlPointChangeRecordDesign> isIts, Converter<ChinaLeagueBrawlPointChangeRecordDesign, BrawlPoints> tell)
    {
        // A battle belongs to the day on which it ended, so one that runs past midnight counts for
        // the later day.
        BrawlPoints[] battles =
            Array.ConvertAll(Array.FindAll(log.Records, battle => battle.EndTimeDate.Date == curDateTime && isIts(battle)), tell);
        list.Show(battles);
        isEmpty.Active = battles.Length == 0;
        // Lost points lower the sum: battles of 30 and -10 tell of 2 battles and 20 points.
        sum.Value = words.Translate(battles.Length, battles.Sum(static battle => battle.Points));
    }
}
