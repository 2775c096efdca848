namespace Orvane.Game.Regional.League.Arena;

/// <summary>Somebody who has won honor in an arena.</summary>
public sealed class ChinaLeagueRankRecordItem : ListRow<ChinaAreaHonorInfoDesign>
{
    private Text rankText = null!, nameText = null!;

    protected override void Fill(ChinaAreaHonorInfoDesign line)
    {
        rankText.Value = $"{line.HonorPoint}";
        nameText.Value = (line.UserName ?? "").WithoutMarks();
    }
}
