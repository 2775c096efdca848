using System.Collections;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.SeasonPass;

/// <summary>The season: its track of rewards, its tasks and its story.</summary>
public sealed class BPPanelController : MenuPanel
{
    private const float FadeSeconds = 0.15f, ShownSeconds = 1.7f;

    /// <summary>How long the card itself is shown first.</summary>
    private const float CardSeconds = 0.5f;

    private const float FadeInDuration = 0.3f, FadeOutDuration = 0.5f;

    private Tabs tabs = null!;
    private SceneObject prologueTab = null!, bloom = null!, UIContainer = null!, UIContainerBlockTouch = null!;
    private BPRewardCollectPanel rewardCollectPanel = null!;
    private BPBackgroundRenderer backgroundRenderer = null!;

    /// <summary>Runs when the screen closes.</summary>
    public Action? closeAction;

    /// <summary>The tab that is shown first.</summary>
    public SubPanelEnum defaultOpenPanel { get; set => tabs.Open((int)(field = value)); }

    private static int? Season => SeasonManager.Instance.CurrentActiveSeasonDesign?.SeasonDesignId;

    public override void ShowMenu()
    {
        // Its button and a note of a task can lead here at once.
        BPPanelController.Shown?.CloseMenu();
        base.ShowMenu();
        SeasonDesign? season = SeasonManager.Instance.CurrentActiveSeasonDesign;
        titleText!.Value = season?.SeasonName ?? "Headquarters".Translate().ToUpperInvariant();
        prologueTab.Active = season?.PrologueDescription.Length > 0;
        if (season == null) return;
        backgroundRenderer.UpdateBackground(season);
        if (season.SeasonDesignId != Stage.Platform.Prefs.GetInt(BPIntroMenuPanel.LastSeen)) ShowSeasonInfoPanel();
    }

    public void SeasonInfoButtonClicked() => ShowSeasonInfoPanel();

    public void ShowSeasonInfoPanel()
    {
        if (SeasonManager.Instance.CurrentActiveSeasonDesign != null) BPIntroMenuPanel.Open();
    }

    /// <summary>While the server is asked, nothing else can be touched.</summary>
    public void BlockTouchUIContainer(bool enable) => UIContainerBlockTouch.Active = enable;

    /// <summary>For a moment the player sees nothing but what they have received.</summary>
    public void EnableRewardPanelUI(RewardDesign reward) => Run(Receive(reward));

    public static void WelcomeCrew(RewardDesign reward) =>
        Newcomers.Welcome(Newcomers.Of(OvResourceGroup.ParseRewardStrings(reward.ArgumentString)));

    /// <summary>The sky lights up behind the cards.</summary>
    public void StartBloomEffect() => bloom.Fade(1, FadeInDuration).Then(() => bloom.Fade(0, FadeOutDuration));

    public override void CloseMenu(Action? endAction)
    {
        Action? action = closeAction;
        closeAction = null;
        action?.Invoke();
        MainSceneController.Instance?.PlaySceneMusic();
        base.CloseMenu(endAction);
    }

    protected override void Start()
    {
        SoundManager.Instance.PlayMusic("BattlePass");
        SeasonManager.Instance.CacheLatestUserPoint();
        Follow(() => tabs.Page, page => backgroundRenderer.ShowLarge(page == (int)SubPanelEnum.TimelinePanel));
        int? shown = Season;
        Follow(static () => Season, now =>
        {
            if (now != shown) LeaveOldSeason();
        });
    }

    private IEnumerator Receive(RewardDesign reward)
    {
        try
        {
            yield return ShowReward(reward);
        }
        finally
        {
            // Also when the player has left meanwhile.
            WelcomeCrew(reward);
        }
    }

    private IEnumerator ShowReward(RewardDesign reward)
    {
        BlockTouchUIContainer(true);
        StartBloomEffect();
        yield return Yielders.Get(CardSeconds);
        SoundManager.Instance.PlaySound("RewardCollect.ogg");
        rewardCollectPanel.UpdateUI(reward);
        SceneObject gain = rewardCollectPanel.Object;
        gain.Active = true;
        gain.Alpha = 0;
        yield return UIContainer.Fade(0, FadeSeconds);
        yield return gain.Fade(1, FadeSeconds);
        yield return Yielders.Get(ShownSeconds);
        yield return gain.Fade(0, FadeSeconds);
        gain.Active = false;
        yield return UIContainer.Fade(1, FadeSeconds);
        BlockTouchUIContainer(false);
    }

    /// <summary>The season has ended while somebody was looking.</summary>
    private void LeaveOldSeason()
    {
        AlertController.ShowAlert(titleText!.Value,
            "This season is over. Rewards that you have reached and not fetched come by letter.".Translate());
        CloseMenu();
    }
}
