namespace Orvane.Game.SeasonPass;

/// <summary>How the season began.</summary>
public sealed class BPProloguePanel : Component
{
    public Image headerBackground = null!, headerForegroundImage = null!;
    public Text headerTitleText = null!, headerSubTitleText = null!, storyText = null!, taskText = null!;

    protected override void Awake()
    {
        if (SeasonManager.Instance.CurrentActiveSeasonDesign is not { } season) return;
        headerBackground.SetPicture(season.BannerBackgroundSprite);
        headerForegroundImage.SetPicture(season.BannerSprite);
        headerTitleText.Value = season.SeasonName;
        headerSubTitleText.Value = season.SubTitle;
        storyText.Value = season.PrologueDescription;
        taskText.Value = season.SeasonDescription;
    }
}
