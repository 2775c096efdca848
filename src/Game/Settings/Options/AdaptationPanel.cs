namespace Orvane.Game.Settings.Options;

/// <summary>How far menus keep from the edges of a screen that is no rectangle. The player sees it while they move the sliders.</summary>
public sealed class AdaptationPanel : MenuPanel
{
    private Slider leftSlider = null!, rightSlider = null!;

    public override void ShowMenu()
    {
        leftSlider.Show(Configuration.leftScreenAdaptationValue);
        rightSlider.Show(Configuration.rightScreenAdaptationValue);
        base.ShowMenu();
    }

    public void LeftChanged(float value) => Configuration.leftScreenAdaptationValue = value;
    public void RightChanged(float value) => Configuration.rightScreenAdaptationValue = value;

    public override void CloseMenu()
    {
        Prefs prefs = Stage.Platform.Prefs;
        prefs.Set("leftOffsetValue", leftSlider.Value);
        prefs.Set("rightOffsetValue", rightSlider.Value);
        PlayerPrefsHelper.Save();
        base.CloseMenu();
    }
}
