namespace Orvane.Game.Competition.Tournaments;

/// <summary>A division, and the prizes of its places.</summary>
public sealed class TournamentInfoMenuRewardCell : ListRow<DivisionDesign>
{
    private const float Dimmed = 0.3f;

    /// <summary>The prizes, by place.</summary>
    public TournamentInfoMenuRewardItem[] rewardItems = [];

    private Image logoImage = null!;
    private Text cellTitleText = null!, cellCountText = null!;

    private static bool IsFinal => TournamentManager.Instance.IsLastTournamentPhase;

    protected override void Fill(DivisionDesign record)
    {
        logoImage.SetPicture(SpriteManager.Instance.GetSpriteById(record.LogoSpriteId));
        cellTitleText.Value = record.DivisionName;
        cellCountText.Value = $"{record.MinRank} ~ {record.MaxRank.ToWholeString()}";
        List<DivisionPrizes> prizes = DivisionPrizes.Of(record);
        int place = PlaceIn(record);
        DivisionPrizes? own = place < 0 ? null : prizes.Last(entry => entry.First <= place);
        for (int i = 0; i < rewardItems.Length; i++)
        {
            rewardItems[i].Object.Active = i < prizes.Count;
            if (i < prizes.Count) rewardItems[i].Show(prizes[i].Places, prizes[i].Prizes, prizes[i] == own);
        }
        // In the finals the player's fleet is in one division, and the others are none of its business.
        Object.Alpha = IsFinal && record.DivisionType == DivisionType.Fleet && place < 0 ? Dimmed : 1;
    }

    /// <summary>In the finals the player sees what they would get; -1 for nothing.</summary>
    private static int PlaceIn(DivisionDesign division)
    {
        int rank = division.DivisionType == DivisionType.Fleet ? My.User.AllianceRanking : My.User.UserRanking;
        return IsFinal && rank > 0 && rank >= division.MinRank && rank <= division.MaxRank ? rank - division.MinRank : -1;
    }
}
