namespace Orvane.Game.Regional.League.Ranks;

/// <summary>Who has the most honor in an arena, in a narrow list. A click picks them.</summary>
public sealed class ChinaLeagueInRankRewardItem : ListRow<ChinaLeagueHonorRankDesign>
{
    private Text rankText = null!, nameText = null!;
    private Image rankIcon = null!, miniBackGroundImage = null!;
    private SceneObject miniSelfImage = null!;

    protected override void Fill(ChinaLeagueHonorRankDesign place)
    {
        LeagueMedals.Show(place.Area, rankIcon, rankText, miniBackGroundImage);
        miniSelfImage.Active = place.UserId == ChinaLeagueManager.Instance.ChinaLeagueMainInfo?.UserInfo?.UserId;
        nameText.Value = (place.UserName ?? "").WithoutMarks();
    }
}
