using System.Globalization;
using Orvane.Game.Regional.LiveOps.Rewards;

namespace Orvane.Game.Regional.League.Brawl;

/// <summary>A place among those who fight for points.</summary>
public sealed class ChinaLeagueBrawlRankItem : ListRow<BrawlPlace>
{
    private Text rankText = null!, nameText = null!, pointsText = null!;
    private Image rankIcon = null!, backGroundImage = null!;
    private SceneObject selfImage = null!;
    private RewardCells rewardTrans = null!;

    /// <summary>Until the last weeks of a season, only the first digit and the length of a score are told.</summary>
    public static string DescribeScore(int score, bool isFull)
    {
        string text = score.ToString(CultureInfo.InvariantCulture);
        return isFull ? text : text.Length == 1 ? "*" : text[..1].PadRight(text.Length, '*');
    }

    protected override void Fill(BrawlPlace place)
    {
        LeagueMedals.Show(place.Place, rankIcon, rankText, backGroundImage);
        selfImage.Active = place.User.UserId == ChinaLeagueManager.Instance.ChinaLeagueMainInfo?.UserInfo?.UserId;
        nameText.Value = (place.User.UserName ?? "").WithoutMarks();
        pointsText.Value = DescribeScore(place.User.BrawlScore, place.isShowFullScore);
        rewardTrans.Show(place.Rewards);
    }
}

/// <param name="Rewards">What the place brings at the end of the season.</param>
public sealed record BrawlPlace(int Place, ChinaLeagueBrawlUserInfoDesign User, OvResourceGroup[] Rewards, bool isShowFullScore);
