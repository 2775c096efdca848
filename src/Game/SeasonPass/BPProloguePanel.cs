namespace Orvane.Game.SeasonPass;

/// <summary>How the season began.</summary>
public sealed class BPProloguePanel : Component
{
    public Image headerBackground = null!, headerForegroundImage = null!;
    public Text headerTitleText = null!, headerSubTitleText = null!, storyText = null!;

    protected override void Awake()
    {
        if (SeasonManager.Instance.CurrentActiveSeasonDesign is not { } season) return;
        headerBackground.SetImageSprite(season.BannerBackgroundSprite, nativeSize: false);
        headerForegroundImage.SetImageSprite(season.BannerSprite, nativeSize: false);
        headerTitleText.Value = season.SeasonName;
        headerSubTitleText.Value = season.SubTitle;
        storyText.Value = season.PrologueDescription;
    }
}
