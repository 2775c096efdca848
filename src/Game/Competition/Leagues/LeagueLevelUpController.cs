using System.Collections;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Competition.Leagues;

/// <summary>
/// Shows the player that they have reached a higher league. Each is announced once, also after the way down and up again.
/// </summary>
public sealed class LeagueLevelUpController : Component
{
    public const string STORE_KEY = "user_current_league";

    private const float SecondsBetweenLooks = 5;

    private SceneObject? effect;

    /// <summary>The layer on which it is shown.</summary>
    public SceneObject? Container { get; set; }

    public SceneObject CreateLeagueEffect(OvLeague league, bool isUp)
    {
        SceneObject screen = Stage.Templates.Create(isUp ? "LeagueLevelUp" : "LeagueLevelDown", Container ?? Object.Parent!);
        LeagueLevelUp face = screen.Get<LeagueLevelUp>()!;
        face.UpdateUI(league, isUp);
        face.OnDestroyDel += () => effect = null;
        return screen;
    }

    protected override void Start() => Run(WatchLeague());

    private IEnumerator WatchLeague()
    {
        while (true)
        {
            if (TutorialManager.TutorialCompleted) CheckForNewLeague();
            yield return Yielders.Get(SecondsBetweenLooks);
        }
    }

    private void CheckForNewLeague()
    {
        if (My.User.OvLeague is not { } current) return;
        int known = Stage.Platform.Prefs.GetInt(STORE_KEY, 1);
        OvLeague? announced = LeagueManager.Instance.GetLeagueById(known);
        if (announced == null) RememberLeague(current);
        else if (announced.MinTrophy < current.MinTrophy && !MenuPanelController.IsMenuPanelOpen && !AlertController.CoversScreen
            && effect == null && Container is not { Children.Count: > 0 })
        {
            effect = CreateLeagueEffect(current, isUp: true);
            RememberLeague(current);
        }
    }

    private void RememberLeague(OvLeague league) => Stage.Platform.Prefs.Set(STORE_KEY, league.LeagueId);
}
