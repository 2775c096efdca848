namespace Orvane.Game.Competition.Leagues;

/// <summary>The same for the way down, without a bonus to speak of.</summary>
public sealed class LeagueLevelDown : LeagueLevelUp
{
    private Image downLeagueImage = null!;

    public override void UpdateLeagueUI()
    {
        ShowLeague(fromLeague ?? upgradeToLeague!);
        downLeagueImage.SetPicture(LogoOf(upgradeToLeague!));
    }
}
