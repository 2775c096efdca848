using Orvane.Game.Settings.Options;

namespace Orvane.Game.Competition.Leagues;

/// <summary>All trophy leagues above the first, the player's own among them.</summary>
public sealed class LeagueMenuPanel : MenuPanel
{
    private ScrollList leagueList = null!;

    public override void ShowMenu()
    {
        List<OvLeague> leagues = [.. LeagueManager.Instance.Leagues.Skip(1)];
        leagueList.Show(leagues);
        int own = leagues.FindIndex(static league => league.LeagueId == My.User.OvLeague?.LeagueId);
        leagueList.JumpTo(Math.Max(0, own - 2));
        base.ShowMenu();
    }

    private void ShowHelpPanel() => HelpMenuPanel.Open(HelpMenuType.LeagueMenu);
}
