namespace Orvane.Game.Competition.Leagues;

/// <summary>A league: what it takes and what it brings.</summary>
public sealed class LeagueRow : ListRow<OvLeague>
{
    /// <summary>From this number of trophies on, a league has no upper end.</summary>
    private const int OpenEnd = 5000;

    private Image leagueIcon = null!;
    private Text leagueNameText = null!, leagueBonusText = null!, leagueTrophyRangeText = null!;

    /// <summary>"1,300 - 1,599", or "5,000+".</summary>
    public static string TrophiesOf(OvLeague league) => league.MaxTrophy >= OpenEnd
        ? $"{league.MinTrophy.ToWholeString()}+" : $"{league.MinTrophy.ToWholeString()} - {league.MaxTrophy.ToWholeString()}";

    protected override void Fill(OvLeague record)
    {
        leagueIcon.SetPicture(record.LogoSprite);
        leagueNameText.Value = record.LeagueName;
        leagueBonusText.Value = $"{"Bonus".Translate()}: {record.MineralReward.ToWholeString()}";
        leagueTrophyRangeText.Value = TrophiesOf(record);
        bool isOwn = My.User.OvLeague?.LeagueId == record.LeagueId;
        foreach (Text text in new[] { leagueNameText, leagueBonusText, leagueTrophyRangeText })
            text.Color = isOwn ? ColorHelper.Yellow : Color.White;
    }
}
