namespace Orvane.Game.Competition.Leagues;

/// <summary>The player's league in the bar at the top. A new one arrives in a flash.</summary>
public sealed class LeaguePlayerInfo : Component
{
    private const float Seconds = 1, Pause = 0.5f, ExtraWidth = 25;

    private static readonly Color invisible = Color.White with { A = 0 };

    public Image glow = null!, leagueIcon = null!;

    /// <summary>The league's name, where there is room for it.</summary>
    public Text? leagueName;

    public LayoutElement padding = null!;
    public OvLeague? upgradeToLeague;

    public void Show(OvLeague? league)
    {
        leagueIcon.SetPicture(league?.LogoSprite);
        leagueName?.Value = league?.LeagueName ?? "";
    }

    /// <summary>With isUp, the league is one that the player was promoted to.</summary>
    public void UpdateUI(OvLeague league, bool isUp)
    {
        upgradeToLeague = league;
        LeagueManager leagues = LeagueManager.Instance;
        if ((isUp ? leagues.GetBehindLeagueFromLeague(league) : leagues.GetNextLeagueFromLeague(league)) is { } left) Show(left);
        glow.Tint(Color.White, Seconds).Then(() =>
        {
            Show(league);
            glow.Tint(invisible, Seconds).After(Pause);
        });
        leagueName?.Tint(invisible, Seconds).Then(() => leagueName.Tint(Color.White, Seconds).After(Pause));
        Widen(0, ExtraWidth).Then(() => Widen(ExtraWidth, 0).After(Pause));
    }

    private Tween Widen(float from, float to) => Stage.Tweens.Change(Object, Seconds,
        share => padding.Preferred = padding.Preferred with { X = float.Lerp(from, to, share) });
}
