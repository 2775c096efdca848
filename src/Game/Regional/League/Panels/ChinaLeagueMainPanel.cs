using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Regional.League.Panels;

/// <summary>The ladder alone: how the player stands, what the first three places bring, and the ways in. The subject takes the player to it.</summary>
public sealed class ChinaLeagueMainPanel : MenuPanel<Action>
{
    private const string Question = "提示";
    private const float RevealSeconds = 1.5f;

    /// <summary>The region's clocks go by it.</summary>
    private static readonly TimeSpan zone = TimeSpan.FromHours(8);

    private Text rankingText = null!, winProbabilityText = null!, beChallengedText = null!, challengePointText = null!, timeText = null!, remainingTimeText = null!, seasonText = null!,
        signUpContentText = null!;
    private Image placeIcon = null!;
    private Image[] placeImages = [];
    private LeagueRewards[] placeRewards = [];
    private SceneObject signUpButton = null!, signUpPanel = null!, optionPanel = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;
    private static ChinaLeagueData? Ladder => League.ChinaLeagueMainData?.LeagueSetting;
    private static bool IsOver => SharedManager.Instance.CurrentTime() is var now && !(now >= Ladder?.StartTimeDate && now <= Ladder.EndTimeDate);

    protected override Action Sample => static () => { };

    public override void ShowMenu()
    {
        SoundManager.Instance.PlayMusic("ChinaLeagueBGM");
        base.ShowMenu();
    }

    public void EventRegistrationBtnClick()
    {
        if (Ladder?.HasJoined() == true) AlertController.ShowAlert("Oops".Translate(), "您已报名参加！".Translate(), true);
        else OfferSignUp();
    }

    public void ConfirmSignUpBtnClick()
    {
        Report(BuriedPointEnum.ClickLeagueConfirmSignUp);
        if (UserManager.Ridudiv < Ladder?.TicketRidudiv)
        {
            AlertController.ShowOptionPanel(Question.Translate(), "船长大人，您的星币不足，请前往充值".Translate(), static () => HomeMenus.Instance?.OpenBankMenu());
            return;
        }
        LeagueDoors.Fetch(ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame, (int)ChinaLeagueGameType.LeagueGame, () =>
        {
            if (!this.Exists()) return;
            optionPanel.Active = true;
            signUpPanel.Active = false;
            ShipManager.Instance.GetCurrentResources(static () => GameController.CurrentUIManager?.UpdateUI());
        });
    }

    public void CloseLeagueSignUpPanelBtnClick() => signUpPanel.Active = false;

    public void OnClickGotoLeagueSceneButton()
    {
        if (IsOver) AlertController.ShowAlert(Question.Translate(), "本届赛事已结束，请关注下届赛事".Translate());
        else if (Ladder?.HasJoined() != true) OfferSignUp();
        else
        {
            Report(BuriedPointEnum.ClickLeagueFight1);
            Subject();
        }
    }

    public void OnGotoLeagueButtonClicked()
    {
        optionPanel.Active = false;
        Subject();
    }

    public void EventRewardBtnClick() => Go(BuriedPointEnum.ClickLeagueMyCompetition, LeagueDoors.OpenRewards);
    public void EventRuleBtnClick() => Go(BuriedPointEnum.ClickLeagueRules, static () => ChinaLeagueHelpPanel.Open(ChinaLeagueGameType.LeagueGame));
    public void EventShopBtnClick() => Go(BuriedPointEnum.ClickLeagueShop, LeagueDoors.OpenShop);
    public void CombatRecordsBtnClick() => Go(BuriedPointEnum.ClickLeagueRecords, LeagueDoors.OpenBattleLog);
    public void EventRankBtnClick() => Go(BuriedPointEnum.ClickLeagueRanking, LeagueDoors.OpenHonorRanks);

    protected override void Start()
    {
        ChinaLeaguePointSettingsDesign[] places = League.ChinaLeagueMainInfo?.LeaguePointSettings ?? [];
        for (int i = 0; i < placeRewards.Length; i++) placeRewards[i].Show(places.ElementAtOrDefault(i)?.Rewards ?? []);
        foreach (Image place in placeImages) Stage.Tweens.Value(Object, 0f, 1, RevealSeconds, share => place.Values.Set(ShaderController.FullDistortionFadeRange, share)).With(Ease.Out);
        SetLeagueTime();
        signUpContentText.Value = "赛事报名费用<color=#52FFAA>{0}星币</color>赠送{1}电弧数".Translate(Ladder?.TicketRidudiv, Ladder?.StartElectricArc);
        Follow(static () => League.ChinaLeagueMainInfo, SetLeagueUserInfo);
        Follow(static () => (League.ChinaLeagueMainData?.ElectricArc ?? 0, Ladder?.HasJoined() == true), now =>
        {
            challengePointText.Value = "电弧数：{0}".Translate(now.Item1);
            signUpButton.Active = !now.Item2;
        });
    }

    protected override void OnDestroy()
    {
        Report(BuriedPointEnum.ClickLeagueCloseButton);
        (GameController.CurrentSceneController as MainSceneController)?.PlayMusic();
        base.OnDestroy();
    }

    private static void Report(BuriedPointEnum point) => BaseChannelSDK.Instance.ReportBuriedPoint(point);

    private static void Go(BuriedPointEnum point, Action open)
    {
        Report(point);
        open();
    }

    private void OfferSignUp()
    {
        Report(BuriedPointEnum.ClickLeagueSignUp1);
        signUpPanel.Active = true;
    }

    private void SetLeagueUserInfo(ChinaLeagueMainInfo? info)
    {
        LeagueMedals.ShowOwn(info?.NewRanking ?? 0, placeIcon, rankingText);
        float rate = info?.UserInfo?.WinRate ?? 0;
        winProbabilityText.Value = rate == 0 ? "胜    率：0%".Translate() : "胜    率：{0:F2}%".Translate(rate * 100);
        beChallengedText.Value = "被挑战：{0}".Translate(info?.UserInfo?.DefendCount ?? 0);
    }

    private void SetLeagueTime()
    {
        if (Ladder is not { } ladder) return;
        DateTime begin = ladder.StartTimeDate + zone, end = ladder.EndTimeDate + zone;
        timeText.Value = "{0}月{1}日{2}时-{3}月{4}日{5}时".Translate(begin.Month, begin.Day, begin.Hour, end.Month, end.Day, end.Hour);
        remainingTimeText.Value = ladder.TimeLeft();
        seasonText.Value = "第{0}期".Translate(ladder.Season);
    }
}
