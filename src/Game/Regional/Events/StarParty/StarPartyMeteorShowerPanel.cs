using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>A draw among all who have looked in here before it.</summary>
public sealed class StarPartyMeteorShowerPanel : StarPartyPage
{
    private const float FlightSeconds = 1, BeatSeconds = 0.15f, Beat = 1.25f;

    private static readonly string[] ranks = ["一等奖", "二等奖", "三等奖"];

    private readonly Text[] prizeNameTexts = [];
    private readonly SceneObject[] prizeRoots = [];
    private readonly RewardCells[] prizeRewards = [];
    private SceneObject waitingDrawRoot = null!, alreadyDrawRoot = null!, prizeReward = null!, bigDrawPanel = null!, drawPanel = null!,
        notDrawPanel = null!, star = null!, cloudImage = null!;
    private Text numText = null!, timeText = null!, firstPrizeNameOutText = null!, rankText = null!;

    public static TimeSpan TimeLeft => ActivityDate.Parse(Party.MeteorShowerInfo?.OpenTime) - My.Now;

    private static bool IsSignedUp => Party.MeteorShowerJoinState == 1;

    private static bool IsAhead => TimeLeft > TimeSpan.Zero;

    /// <summary>Those who signed up hear of the draw once the server has told who won.</summary>
    private static bool IsDrawn => IsSignedUp ? !IsAhead && Party.LuckyUserList.Length > 0 : !IsAhead;

    public void OnStarButtonClicked()
    {
        prizeReward.Active = !prizeReward.Active;
        PlayStar();
    }

    public void OpenDrawPanel() => bigDrawPanel.Active = !(IsSignedUp && IsAhead);

    public void CloseDrawPanel() => bigDrawPanel.Active = false;

    /// <summary>Whoever comes before the draw takes part in it.</summary>
    protected override void OnEnable()
    {
        if (IsSignedUp || !IsAhead) return;
        Host.RequestJoinMeteorShower(succeeded =>
        {
            if (!succeeded) return;
            BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(BuriedPointEnum.ClickStarPartyMeteorShowerSign, 0);
            AlertController.ShowAlert("提示".Translate(), "舰长大人，您已参与该活动。请等待活动结束后开奖，有Velkar周边奖品哦！".Translate(), closeAction: FlyCloud);
        });
    }

    protected override void Start()
    {
        Follow(static () => IsAhead ? "活动倒计时\n{0}".Translate(StarPartyCountdown.Describe(TimeLeft)) : StarPartyCountdown.Describe(TimeLeft),
            left => timeText.Value = left);
        Follow(static () => Party.MeteorShowerInfo?.RewardStrings ?? [], prizes =>
        {
            for (int i = 0; i < prizeRewards.Length; i++)
                prizeRewards[i].Show(OvResourceGroup.ParseRewardStrings(prizes.ElementAtOrDefault(i)));
        });
        Follow(static () => Party.MeteorShowerJoinCount, count => numText.Value = "<color=#FADB0A>{0}</color>位\n舰长已参与".Translate(count));
        Follow(static () => IsSignedUp && IsAhead, isWaiting => waitingDrawRoot.Active = isWaiting);
        Follow(static () => IsDrawn, isDrawn => alreadyDrawRoot.Active = isDrawn);
        Follow(static () => Party.LuckyUserList, SetWinningLottery);
    }

    private void SetWinningLottery(LuckyUserListDesign[] winners)
    {
        firstPrizeNameOutText.Value = winners.FirstOrDefault()?.Name ?? "";
        for (int i = 0; i < prizeNameTexts.Length; i++) prizeNameTexts[i].Value = winners.ElementAtOrDefault(i)?.Name ?? "";
        int rank = GetRank(winners);
        drawPanel.Active = rank != 0;
        notDrawPanel.Active = rank == 0;
        for (int i = 0; i < prizeRoots.Length; i++) prizeRoots[i].Active = i == rank - 1;
        if (rank > 0 && rank <= ranks.Length) rankText.Value = ranks[rank - 1].Translate();
    }

    /// <summary>What the player has won, from 1; 0 for nothing.</summary>
    private static int GetRank(LuckyUserListDesign[] winners) =>
        Array.Find(winners, static winner => winner.UserId == My.User.Id)?.Index ?? 0;

    private void FlyCloud()
    {
        if (!this.Exists() || !Object.IsShown) return;
        cloudImage.Active = true;
        Vector2 start = cloudImage.Box.Offset;
        cloudImage.Move(star.Box.Position, FlightSeconds).With(Ease.Linear).Then(() =>
        {
            cloudImage.Active = false;
            cloudImage.Box.Offset = start;
            PlayStar();
        });
    }

    private void PlayStar()
    {
        Stage.Tweens.StopAll(star);
        star.Pulse(Beat, 2 * BeatSeconds);
    }
}
