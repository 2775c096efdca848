namespace Orvane.Game.SeasonPass;

/// <summary>Introduces a new season, in its own colors.</summary>
public sealed class BPIntroMenuPanel : MenuPanel
{
    /// <summary>The setting with the season that the player was introduced to.</summary>
    public const string LastSeen = "LastSeenSeasonDesignId";

    private Text subTitleText = null!, descriptionText = null!, dateText = null!;
    private Image seasonImage = null!;
    private SceneObject background = null!, textFrame = null!, okButton = null!;

    /// <summary>Runs when the player has read it to its end.</summary>
    public Action? closeAction;

    public override void ShowMenu()
    {
        if (SeasonManager.Instance.CurrentActiveSeasonDesign is { } season)
        {
            InitialiseWindow(season);
            Stage.Platform.Prefs.Set(LastSeen, season.SeasonDesignId);
            PlayerPrefsHelper.Save();
        }
        base.ShowMenu();
    }

    public void OkButtonClicked()
    {
        Action? then = closeAction;
        closeAction = null;
        CloseMenu(then);
    }

    private void InitialiseWindow(SeasonDesign season)
    {
        titleText!.Value = season.SeasonName;
        subTitleText.Value = season.SubTitle;
        descriptionText.Value = season.SeasonDescription;
        dateText.Value = season.FromDate.DaysUntil(season.EndDate);
        seasonImage.SetPicture(season.SeasonSprite);
        background.SetFrame(season.BackgroundSprite);
        titlePanel.SetFrame(season.TitleSprite);
        textFrame.SetFrame(season.TextFrameSprite);
        closeButton.SetFrame(season.CloseButtonSprite);
        okButton.SetFrame(season.ButtonSprite);
    }
}
