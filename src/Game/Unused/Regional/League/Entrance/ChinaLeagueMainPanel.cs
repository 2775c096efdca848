/*
 * Shows the player's standing on the ladder and leads to sign-up, battle and the other league
 * menus. Start fills the rewards and times once, then hands Follow the readers and receivers for
 * the standing and the arcs. The button handlers report a point before they open a menu, while
 * sign-up and battle both depend on the ladder's settings and go through signUp. The visit passed
 * in as Subject decides which sign-up point is reported and supplies the way into a game.
 */
using Orvane.Game.Home.Scene;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Regional.League.Entrance;

/// <summary>The ladder alone: how the player stands, what the first three places bring, and the ways in. </summary>
public sealed class ChinaLeagueMainPanel : MenuPanel<LeagueVisit>
{
    private const float RevealSeconds = 1.5f;

    private Text rankingText = null!, winProbabilityText = null!, beChallengedText = null!, challengePointText = null!, timeText = null!,
        remainingTimeText = null!, seasonText = null!;
    private Image placeIcon = null!;
    private Image[] placeImages = [];
    private RewardCells[] placeRewards = [];
    private LeagueSignUp signUp = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;
    private static ChinaLeagueData? Ladder => League.ChinaLeagueMainData?.LeagueSetting;

    /// <summary>
    /// A visit with no entrance and an Enter that does nothing.
    /// </summary>
    protected override LeagueVisit Sample => new(LeaguePanelEntranceEnum.None, static _ => { });

    public override void ShowMenu()
    {
        SoundManager.Instance.PlayMusic("ChinaLeagueBGM");
        base.ShowMenu();
    }

    public void EventRegistrationBtnClick()
    {
        // Without the ladder's settings there is nothing to join, so the click ends here without a
        // message or a report.
        if (Ladder is not { } ladder) return;
        if (ladder.HasJoined())
        {
            AlertController.ShowError("您已报名参加！".Translate());
            return;
        }
        // Reported only after the check for a player who has already joined, so repeated clicks by
        // that player don't count; an entrance other than the lower right button counts as the
        // first kind.
        Report(Subject.Entrance == LeaguePanelEntranceEnum.ButtomRightButton
            ? BuriedPointEnum.ClickLeagueSignUp2 : BuriedPointEnum.ClickLeagueSignUp1);
        signUp.Offer(ladder);
    }

    public void OnClickGotoLeagueSceneButton()
    {
        if (Ladder is not { } ladder) return;
        // While the ladder is open, a player who hasn't joined is sent to sign up first. In the
        // other cases, also when the ladder is closed, signUp decides what happens.
        if (ladder.IsOpenNow() && !ladder.HasJoined()) EventRegistrationBtnClick();
        else signUp.GoToBattle(ladder);
    }

    public void EventRewardBtnClick() => ReportAndOpen(BuriedPointEnum.ClickLeagueMyCompetition, LeagueMenus.OpenRewards);
    public void EventRuleBtnClick() =>
        ReportAndOpen(BuriedPointEnum.ClickLeagueRules, static () => ChinaLeagueHelpPanel.Open(ChinaLeagueGameType.LeagueGame));
    public void EventShopBtnClick() => ReportAndOpen(BuriedPointEnum.ClickLeagueShop, LeagueMenus.OpenShop);
    public void CombatRecordsBtnClick() => ReportAndOpen(BuriedPointEnum.ClickLeagueRecords, LeagueMenus.OpenBattleLog);
    /// <summary>
    /// Subject is read at the click, and its Enter goes on to the next panel, so that the choice of
    /// a game there still takes the same way.
    /// </summary>
    public void OpenFragmentWarehousePanel() =>
        ReportAndOpen(BuriedPointEnum.ClickLeagueStash, () => ChinaLeagueNewMainPanel.Open(Subject.Enter));
    public void EventRankBtnClick() => ReportAndOpen(BuriedPointEnum.ClickLeagueRanking, LeagueMenus.OpenHonorRanks);

    protected override void Start()
    {
        ChinaLeaguePointSettingsDesign[] places = League.ChinaLeagueMainInfo?.LeaguePointSettings ?? [];
        // Goes by the cells and not by the settings: with three cells and two settings the third
        // cell is shown an empty list, and settings beyond the cells are left out.
        for (int i = 0; i < placeRewards.Length; i++) placeRewards[i].Show(places.ElementAtOrDefault(i)?.Rewards ?? []);
        // Each image gets its own tween, which moves the shader value from 0 to 1 and slows
        // towards the end.
        foreach (Image place in placeImages)
            Stage.Tweens.Value(Object, 0f, 1, RevealSeconds, share => place.Values.Set(ShaderController.FullDistortionFadeRange, share))
                .With(Ease.Out);
        SetLeagueTime();
        signUp._gotoLeagueSceneDel = Subject.Enter;
        Follow(static () => League.ChinaLeagueMainInfo, SetLeagueUserInfo);
        Follow(static () => League.ChinaLeagueMainData?.ElectricArc ?? 0,
            arcs => challengePointText.Value = "电弧数：{0}".Translate(arcs));
    }

    protected override void OnDestroy()
    {
        // Reported here and not in a button handler, so it counts however the panel is closed. The
        // home scene's music then takes over from the league's, which ShowMenu started.
        Report(BuriedPointEnum.ClickLeagueCloseButton);
        (GameController.CurrentSceneController as MainSceneController)?.PlaySceneMusic();
        base.OnDestroy();
    }

    private static void Report(BuriedPointEnum point) => BaseChannelSDK.Instance.ReportBuriedPoint(point);

    private static void ReportAndOpen(BuriedPointEnum point, Action open)
    {
        Report(point);
        open();
    }

    private void SetLeagueUserInfo(ChinaLeagueMainInfo? info)
    {
        // Until the main info has come, info is null and the ranking, rate and count are shown as
        // 0.
        LeagueMedals.ShowOwn(info?.NewRanking ?? 0, placeIcon, rankingText);
        float rate = info?.UserInfo?.WinRate ?? 0;
        // The rate is a share of 1: 0.5 is written as 50.00%, while exactly 0 is written as a
        // plain 0%.
        winProbabilityText.Value = rate == 0 ? "胜    率：0%".Translate() : "胜    率：{0:F2}%".Translate(rate * 100);
        beChallengedText.Value = "被挑战：{0}".Translate(info?.UserInfo?.DefendCount ?? 0);
    }

    private void SetLeagueTime()
    {
        if (Ladder is not { } ladder) return;
        timeText.Value = ladder.StartTimeDate.Until(ladder.EndTimeDate);
        // Once the end has passed, a fixed 0 days is written instead of asking for the time left.
        remainingTimeText.Value = My.Now < ladder.EndTimeDate ? ladder.TimeLeft() : "剩余{0}天".Translate(0);
        seasonText.Value = "第{0}期".Translate(ladder.Season);
    }
}
