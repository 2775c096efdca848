/*
 * Shows the arena that SetData gives it, and lets the player challenge its holder. SetData writes
 * what stays fixed, while Start follows State and Left, which are computed from the same arena and
 * the clock, so the buttons and the countdown change without new data. A challenge renews the
 * season first and then goes through the checks in Challenge before a battle is prepared.
 */
using Orvane.Game.Battle.Service;
using Orvane.Game.Regional.League.Home;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Regional.League.Arena;

/// <summary>One arena: who holds it, what it brings, and the way to challenge them.</summary>
public sealed class ChinaLeagueRankItem : Component
{
    /// <summary>The arenas change so much later here, since the server's answer may still be on its way.</summary>
    internal static readonly TimeSpan delay = TimeSpan.FromSeconds(5);

    private Text titleText = null!, nameText = null!, levelText = null!, rankDurationText = null!, coolingTimeText = null!,
        needElectricArcCount = null!, honorPointText = null!, myHonorCertificateText = null!;
    private SceneObject challengAbleBtn = null!, challengingBtn = null!, coolingBtn = null!, ownText = null!;
    private ScrollList rankRecordTrans = null!;
    private RewardCells rewardTrans = null!;
    private ChinaLeagueRankDesign? _design;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;
    /// <summary>
    /// The order decides: the player's own arena is Own even while it rests, and one already fought
    /// stays Fought. Left has the delay added to the computed rest, so the button doesn't open
    /// before the delay is over.
    /// </summary>
    private ArenaState State => _design?.UserId == League.ChinaLeagueMainInfo?.UserInfo?.UserId ? ArenaState.Own
        : _design?.BattleState == 1 ? ArenaState.Fought
        : Left > TimeSpan.Zero ? ArenaState.Resting : ArenaState.Open;

    /// <summary>The time until the arena has had its rest.</summary>
    private TimeSpan Left =>
        (League.ChinaLeagueMainData?.LeagueSetting ?? new()).RestAfter(League.StringToDateTime(_design?.LastDefendTime), My.Now) + delay;

    public void SetData(ChinaLeagueRankDesign itemData)
    {
        _design = itemData;
        titleText.Value = ArenaNames.Of(itemData.Ranking);
        nameText.Value = (itemData.UserName ?? "").WithoutMarks();
        // A level of 0 or less shows nothing.
        levelText.Value = itemData.ShipLevel > 0 ? "Lv.{0}".Translate(itemData.ShipLevel) : "";
        needElectricArcCount.Value = $"{itemData.NeedElectricArcCount}";
        honorPointText.Value = $"{itemData.HonorPoint}";
        // Rankings count from 1 and the list from 0, so arena 3 reads index 2. A ranking beyond
        // the list has no entry and doesn't fail.
        myHonorCertificateText.Value = $"{(League.ChinaLeagueRankInfo?.SelfHonorPointList ?? []).ElementAtOrDefault(itemData.Ranking - 1)}";
        // Computed once, so the time held doesn't run on while the card is open.
        rankDurationText.Value = FormatTime(My.Now - League.StringToDateTime(itemData.InRankTime));
        rankRecordTrans.Show(ArenaHonors.Of(itemData.Ranking));
        rewardTrans.Show(itemData.Rewards);
    }

    /// <summary>
    /// Challenge is handed over as the callback, so that it judges by the renewed season.
    /// </summary>
    public void OnClickPvP() => LeagueEntrance.RenewSeason(Challenge);

    private void Challenge()
    {
        // The card may have gone or the season ended by the time this runs. The arena is read here
        // and not at the click, so it is the one that the card shows now.
        if (!this.Exists() || _design is not { } arena || !LeagueChallenges.IsInSeason(League.ChinaLeagueMainData?.LeagueSetting)) return;
        // Exactly enough is enough: 3 arcs pay for an arena that needs 3.
        if (League.ChinaLeagueMainData?.ElectricArc < arena.NeedElectricArcCount)
        {
            LeagueMenus.AskForShop("电弧不足，是否前往赛事商城购买电弧");
            return;
        }
        BattleManager.Instance.PrepareLeagueBattle(arena);
        LeagueMainSceneController.Instance?.AcceptLeagueBattle(arena);
    }

    protected override void Start()
    {
        // State has one value at a time, so exactly one of the four is visible.
        Follow(() => State, state =>
        {
            ownText.Active = state == ArenaState.Own;
            challengingBtn.Active = state == ArenaState.Fought;
            coolingBtn.Active = state == ArenaState.Resting;
            challengAbleBtn.Active = state == ArenaState.Open;
        });
        // Follows whole seconds, never below 0. 125 reads as 2 minutes 5 seconds, 59 as seconds
        // alone.
        Follow(() => Math.Max(0, (int)Left.TotalSeconds), seconds =>
            coolingTimeText.Value = seconds < 60 ? "剩余：{0}秒".Translate(seconds) : "剩余：{0}分{1}秒".Translate(seconds / 60, seconds % 60));
    }

    /// <summary>
    /// The largest units only: 26 hours are 1 day 2 hours, but 90 minutes are 1 hour, without the
    /// rest.
    /// </summary>
    private static string FormatTime(TimeSpan held) => held.Days > 0 ? "{0}天{1}小时".Translate(held.Days, held.Hours)
        : held.Hours > 0 ? "{0}小时".Translate(held.Hours) : "{0}分钟".Translate(held.Minutes);
}
