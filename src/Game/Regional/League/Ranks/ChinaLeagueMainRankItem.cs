using Orvane.Game.Regional.LiveOps.Rewards;

namespace Orvane.Game.Regional.League.Ranks;

/// <summary>Who has the most honor in an arena. A click picks them.</summary>
public sealed class ChinaLeagueMainRankItem : ListRow<ChinaLeagueHonorRankDesign>
{
    private Text rankText = null!, nameText = null!, honorCertificateText = null!, myHonorCertificateText = null!;
    private Image rankIcon = null!, backGroundImage = null!;
    private SceneObject selfImage = null!;
    private RewardCells rewardTrans = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    protected override void Fill(ChinaLeagueHonorRankDesign place)
    {
        LeagueMedals.Show(place.Area, rankIcon, rankText, backGroundImage);
        selfImage.Active = place.UserId == League.ChinaLeagueMainInfo?.UserInfo?.UserId;
        nameText.Value = (place.UserName ?? "").WithoutMarks();
        honorCertificateText.Value = $"{place.HonorPoint}";
        myHonorCertificateText.Value = $"{(League.ChinaLeagueHonorRankInfo?.SelfHonorPointList ?? []).ElementAtOrDefault(place.Area - 1)}";
        rewardTrans.Show(place.Rewards);
    }
}
