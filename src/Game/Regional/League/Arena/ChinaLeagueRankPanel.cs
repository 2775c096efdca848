/*
 * Shows the player's standing and the arenas, and counts down to their next honor. Start ties the
 * parts together: new ranks lead to UpdateView, the arena in the carousel fills the card, and
 * _inRankTime drives CountDown. When the time has come, CountDown clears it and starts
 * GetHonorCertificate, which tells the gain and asks for the main data and then the ranks again. A
 * change of the followed ranks leads back to UpdateView, which sets the next time.
 */
using System.Collections;

namespace Orvane.Game.Regional.League.Arena;

/// <summary>
/// The ladder of arenas: the player's own place, all arenas, and the one that they look at. Whoever opens it has fetched them.
/// </summary>
public sealed partial class ChinaLeagueRankPanel : MenuPanel
{
    /// <summary>
    /// How long the gain stays to be read before new data is requested.
    /// </summary>
    private const float SecondsOfGain = 2;

    private Text rankingText = null!, winProbabilityText = null!, challengedText = null!, beChallengedText = null!, drawTimesText = null!,
        challengePointText = null!, timeDescText = null!, theaterRankingText = null!, keptUntilText = null!, dominatingTimeText = null!;
    private Image headIcon = null!, rankIcon = null!;
    private ArenaCarousel carousel = null!;
    private ChinaLeagueRankItem card = null!;
    private SceneObject inRankRewardPanel = null!;
    private ScrollList inRankRewardItemTrans = null!;

    /// <summary>When the player gets honor next; null without an arena.</summary>
    private DateTime? _inRankTime;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;
    private static ChinaLeagueData? Ladder => League.ChinaLeagueMainData?.LeagueSetting;

    public void OnRankButtonClicked() => LeagueMenus.OpenHonorRanks();

    /// <summary>
    /// Fetches the running season's ranks and opens the list only in the callback, as the manager
    /// may hold another season's until then.
    /// </summary>
    public void OnInRankRewardButtonClicked() =>
        LeagueMenus.Fetch(ChinaLeagueDataType.RequestChinaLeagueHonorRankInfo, Ladder?.Season ?? 0, () =>
        {
            if (!this.Exists()) return;
            inRankRewardPanel.Active = true;
            inRankRewardItemTrans.Show((League.ChinaLeagueHonorRankInfo?.RankList ?? []).OrderBy(static place => place.Area),
                static place => LeagueMenus.OpenMatchInfo(place.UserId));
        });

    public void CloseInRankRewards() => inRankRewardPanel.Active = false;

    protected override void Start()
    {
        Follow(static () => League.ChinaLeagueRankInfo, ranks =>
        {
            // Only an answer with a positive error code is passed over, so the last good view
            // stays. Null goes through and shows a player without an arena.
            if (ranks is not { errorCode: > 0 }) UpdateView();
        });
        Follow(static () => League.ChinaLeagueMainData?.ElectricArc ?? 0,
            arcs => challengePointText.Value = "电 弧 数：{0}".Translate(arcs));
        Follow(() => carousel.curRankDesign, arena =>
        {
            // An empty carousel has no arena; the card then keeps its last one.
            if (arena != null) card.SetData(arena);
        });
        // Rounded up, so that 0.4 seconds still count as 1 and 0 comes only when the time is
        // reached. Null means that there is nothing to wait for.
        Follow(() => _inRankTime is { } time ? (int)Math.Ceiling((time - My.Now).TotalSeconds) : (int?)null, CountDown);
    }

    /// <summary>
    /// The first case that fits wins, and parts that are zero fall away: 2 hours 5 minutes show
    /// both, 2 hours 0 minutes 30 seconds only the hours, and 90 seconds are 1 minute 30 seconds.
    /// </summary>
    private static string FormatTime(TimeSpan left) => left switch
    {
        { Hours: > 0, Minutes: > 0 } => "{0}时{1}分".Translate(left.Hours, left.Minutes),
        { Hours: > 0 } => "{0}时".Translate(left.Hours),
        { Minutes: > 0 } => "{0}分{1}秒".Translate(left.Minutes, left.Seconds),
        _ => "{0}秒".Translate(left.Seconds),
    };

    private void UpdateView()
    {
        SetRankInfo(League.ChinaLeagueMainInfo ?? new());
        ChinaHonorInRankTimeRecord? next = League.ChinaLeagueRankInfo?.HonorInrankTimeRecord;
        // The text picks its form of the number: for arena 15, {0} is 15 and {1} is 一十五. The
        // Chinese text takes the second.
        theaterRankingText.Value = next == null
            ? "您暂未上榜".Translate() : "第{1}擂台".Translate(next.Ranking, ParseNumberToChinese(next.Ranking));
        // The default date stands for no time at all and leaves the text empty. If the season ends
        // before the hold does, its end is shown instead: a hold until the 20th in a season that
        // ends on the 18th reads as the 18th.
        DateTime end = League.StringToDateTime(next?.HeldUntil);
        keptUntilText.Value = end == default ? ""
            : Ladder?.EndTimeDate is { } last && last < end ? "Yours until the season ends: {0}.".Translate(last.WithTime())
            : "Yours until {0}. Each visit here gives you {HolderTime} anew.".Translate(end.WithTime());
        // With an arena, CountDown writes this text.
        if (next == null) dominatingTimeText.Value = "您暂未上榜".Translate();
        DateTime time = League.StringToDateTime(next?.GotTime);
        // The same delay as on the card, so that the new data isn't requested too early. No time
        // gives null, which stops the countdown.
        _inRankTime = time == default ? null : time + ChinaLeagueRankItem.delay;
        ChinaLeagueRankDesign[] arenas = League.ChinaLeagueRankInfo?.RankList ?? [];
        // Whoever has no arena yet begins at the lowest.
        carousel.Show(arenas, next?.Ranking ?? arenas.Length);
    }

    private void SetRankInfo(ChinaLeagueMainInfo info)
    {
        ChinaLeagueMainUserInfo user = info.UserInfo ?? new();
        headIcon.SetPicture(My.User.CaptainCharacterDesign?.ProfileSprite);
        LeagueMedals.ShowOwn(info.NewRanking, rankIcon, rankingText);
        // WinRate is a fraction: 0.4567 shows as 45.67%. Zero has a text of its own, without
        // decimals.
        winProbabilityText.Value = user.WinRate == 0 ? "我的胜率：0%".Translate() : "我的胜率：{0:F2}%".Translate(user.WinRate * 100);
        challengedText.Value = "挑战次数：{0}".Translate(user.AttackCount);
        beChallengedText.Value = "总防御次数：{0}".Translate(user.DefendCount);
        // Draws in attack and in defense count together: 3 and 2 show as 5.
        drawTimesText.Value = "平局次数：{0}".Translate(user.AttackDrawCount + user.DefendDrawCount);
        // Without the season's setting the old text stays.
        if (Ladder is { } ladder)
            timeDescText.Value = "每日{0:HH:mm}--{1:HH:mm}\n均无法获得荣耀凭证".Translate(Today(ladder.IgnoreHonorStartTimeDate),
                Today(ladder.IgnoreHonorEndTimeDate));

        // The table's own day may have had another time of the year.
        static DateTime Today(DateTime time) => (My.Now.Date + time.TimeOfDay).OnTheWall();
    }

    /// <summary>
    /// Above 0 it only writes the time, and null does nothing. Zero or less means that the honor is
    /// due, also if the time had already passed when it was set.
    /// </summary>
    private void CountDown(int? seconds)
    {
        if (seconds > 0) dominatingTimeText.Value = FormatTime(TimeSpan.FromSeconds(seconds.Value));
        if (seconds is null or > 0) return;
        // Cleared first, so that the same time can't start the routine twice. The null that
        // follows is ignored above and leaves the message of the gain on the screen.
        _inRankTime = null;
        Run(GetHonorCertificate());
    }

    /// <summary>Tells what the player has got, and waits for the next one.</summary>
    private IEnumerator GetHonorCertificate()
    {
        // Without a record there is neither a message nor a request.
        if (League.ChinaLeagueRankInfo?.HonorInrankTimeRecord is not { } got) yield break;
        // Here {0} is the Chinese number, and the plain one comes last as {2}, the other way round
        // than in UpdateView.
        dominatingTimeText.Value = "您已经获取第{0}擂台荣耀凭证{1}个".Translate(ParseNumberToChinese(got.Ranking), got.AddQuantity, got.Ranking);
        yield return Yielders.Get(SecondsOfGain);
        // One after the other: the ranks need the season, which is read in the callback from the
        // main data just fetched. If that fails, the ranks aren't requested.
        League.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueMainInfo, hasInfo =>
        {
            if (hasInfo)
                League.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueRankInfo, null,
                    $"{Ladder?.Season}", isautoClose: false);
        }, "0", isautoClose: false);
    }
}
