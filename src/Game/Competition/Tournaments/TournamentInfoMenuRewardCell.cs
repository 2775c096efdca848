using Orvane.Game.Net.Account;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>A division, and the prizes of its first, second and third place and of the rest.</summary>
public sealed class TournamentInfoMenuRewardCell : ListRow<DivisionDesign>
{
    /// <summary>By place.</summary>
    public TournamentInfoMenuRewardItem[] rewardItems = [];

    private Image logoImage = null!;
    private Text cellTitleText = null!, cellCountText = null!;

    protected override void Fill(DivisionDesign record)
    {
        logoImage.SetImageSprite(SpriteManager.Instance.GetSpriteById(record.LogoSpriteId), nativeSize: false);
        cellTitleText.Value = record.DivisionName;
        cellCountText.Value = $"{record.MinRank} ~ {record.MaxRank}";
        string[] tiers = record.RewardStrings.Split(',');
        int own = PlaceIn(record, tiers.Length);
        for (int i = 0; i < rewardItems.Length; i++)
        {
            rewardItems[i].Object.Active = i < tiers.Length;
            if (i < tiers.Length) rewardItems[i].Show(i < tiers.Length - 1 ? $"{i + 1}." : "Rest".Translate(), [.. OvResourceGroup.ParseRewardStrings(tiers[i])], i == own);
        }
    }

    /// <summary>In the finals the player sees what they would get; -1 for nothing.</summary>
    private static int PlaceIn(DivisionDesign division, int tiers)
    {
        if (!TournamentManager.Instance.IsLastTournamentPhase) return -1;
        OvUser user = UserManager.Instance.user;
        int rank = division.DivisionType == DivisionType.Individual ? user.UserRanking : user.AllianceRanking;
        return rank < division.MinRank || rank > division.MaxRank || rank < 1 ? -1 : Math.Min(rank - division.MinRank, tiers - 1);
    }
}
