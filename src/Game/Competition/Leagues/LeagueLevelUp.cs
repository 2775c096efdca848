using System.Collections;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Competition.Leagues;

/// <summary>
/// The old league turns into the new one, over the whole screen. A click ends it once it has turned, and never reaches what lies behind.
/// </summary>
public class LeagueLevelUp : Component, IPointerListener
{
    private const int LogoOfNone = 12079;
    private const float Seconds = 6, SecondsToTurn = 1.5f, SecondsToGrow = 0.3f, SecondsToShine = 0.8f;

    protected Image leagueImage = null!;
    protected Text leagueName = null!, leagueTrophy = null!;
    private Text? leagueBonus, mineralBonus, gasBonus;
    private SceneObject? bonuses;

    protected OvLeague? upgradeToLeague, fromLeague;
    protected bool isUp;
    private bool hasTurned;

    public Action? OnDestroyDel { get; set; }

    public void UpdateUI(OvLeague league, bool isUp)
    {
        upgradeToLeague = league;
        this.isUp = isUp;
        fromLeague = isUp
            ? LeagueManager.Instance.GetBehindLeagueFromLeague(league) : LeagueManager.Instance.GetNextLeagueFromLeague(league);
        UpdateLeagueUI();
    }

    void IPointerListener.OnPointer(PointerEvent e)
    {
        e.IsHandled = true;
        if (e.Moment == PointerMoment.Click && hasTurned) Object.Destroy();
    }

    public virtual void UpdateLeagueUI()
    {
        ShowLeague(fromLeague ?? upgradeToLeague!);
        leagueBonus?.Value = $"{"Bonus".Translate()}: ";
        gasBonus?.Value = upgradeToLeague!.GasReward.ToAmountString();
        mineralBonus?.Value = upgradeToLeague!.MineralReward.ToAmountString();
        // They are the new league's, so they don't stand beside the old one's name.
        bonuses?.Alpha = 0;
    }

    protected void ShowLeague(OvLeague league)
    {
        leagueImage.SetPicture(LogoOf(league));
        leagueName.Value = league.LeagueName;
        leagueTrophy.Value = LeagueRow.TrophiesOf(league);
    }

    protected static SpriteDesign? LogoOf(OvLeague league) =>
        SpriteManager.Instance.GetSpriteById(league.LargeLogoSpriteId) ?? SpriteManager.Instance.GetSpriteById(LogoOfNone);

    protected override void Start() => Run(Play());

    protected override void OnDestroy() => OnDestroyDel?.Invoke();

    private IEnumerator Play()
    {
        SoundManager.Instance.PlaySound("ionCannon4.ogg");
        yield return Yielders.Get(SecondsToTurn);
        SoundManager.Instance.PlaySound("League.ogg");
        hasTurned = true;
        ShowLeague(upgradeToLeague!);
        bonuses?.Alpha = 1;
        CaptainCard.Instance?.UpdateTopRightLeaguePlayerInfoRankChanged(upgradeToLeague!, isUp);
        Stage.Tweens.Value(leagueImage.Object, 0.5f, 1f, SecondsToGrow, scale => leagueImage.Object.Box.Scale = new(scale));
        Stage.Tweens.Change(leagueImage.Object, SecondsToShine,
            share => leagueImage.Values.Set(ShaderController.SineGlowFade, 1 - Math.Abs(2 * share - 1)));
        yield return Yielders.Get(Seconds - SecondsToTurn);
        Object.Destroy();
    }
}
