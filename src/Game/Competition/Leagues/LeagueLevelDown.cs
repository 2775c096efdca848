namespace Orvane.Game.Competition.Leagues;

/// <summary>A fall to a lower league, which has no bonus to speak of.</summary>
public sealed class LeagueLevelDown : LeagueLevelUp
{
    private Image downLeagueImage = null!;

    public override void UpdateLeagueUI()
    {
        ShowLeague(fromLeague ?? upgradeToLeague!);
        downLeagueImage.SetPicture(LogoOf(upgradeToLeague!));
    }
}
