/*
 * Anchors its object to the safe area and sizes two bars from the margins left over. The base
 * class drives ApplySafeArea through Refresh, first from Awake, so both bars must be assigned by
 * then. Sliders, a dropdown and two text fields supply the bars' color, picture and offset.
 */
using System.Globalization;

namespace Orvane.Game.Engine.Media.SafeAreas;

/// <summary>Covers the margins beside the safe area with two bars, and lets their look be tried out.</summary>
public sealed class ScreenSafePaddingControl : OvsSafeArea
{
    private const float Brightest = 255;

    private ScreenSafePaddingChild leftPadding = null!, rightPadding = null!;
    private SceneObject rootPanel = null!;
    private Slider redSlider = null!, greenSlider = null!, blueSlider = null!, alphaSlider = null!;
    private Text rValue = null!, gValue = null!, bValue = null!, aValue = null!;
    private Dropdown imageDropdown = null!;
    private TextField leftOffsetInputField = null!, rightOffsetInputField = null!;

    /// <summary>What the bars can show; their objects are called like the options.</summary>
    private Image[] images = null!;

    public override void ApplySafeArea(Rect r)
    {
        if (SharesOf(r) is not var (min, max)) return;
        Anchor(min, max);
        // Half of each margin, which unlike in the base class is not scaled by the player's
        // choice: min.X of 0.05 on a screen 2000 wide gives 100 / 2 = 50.
        float left = min.X * Screen.X / 2;
        float right = (1 - max.X) * Screen.X / 2;
        leftPadding.RefreshPanelByWidth(left, right);
        rightPadding.RefreshPanelByWidth(left, right);
    }

    protected override void Start()
    {
        // Each option carries its sprite, which RefreshPaddingPanelByImage reads back by the
        // option's index.
        foreach (Image image in images) imageDropdown.Options.Add(new(image.Object.Name.Translate(), image.Sprite));
        Recolor();
    }

    private void Recolor()
    {
        foreach ((Slider slider, Text text)
            in new[] { (redSlider, rValue), (greenSlider, gValue), (blueSlider, bValue), (alphaSlider, aValue) })
            text.Value = slider.Value.ToString("0", CultureInfo.InvariantCulture);
        // Slider values from 0 to 255 become color parts from 0 to 1; 51 gives 0.2.
        Color color = new(redSlider.Value / Brightest, greenSlider.Value / Brightest, blueSlider.Value / Brightest,
            alphaSlider.Value / Brightest);
        foreach (Image bar in Bars) bar.Color = color;
    }

    private void RefreshPaddingPanelByImage(int option)
    {
        foreach (Image bar in Bars) bar.Sprite = imageDropdown.Options[option].Picture;
    }

    private void RefreshPaddingPanelByOffset()
    {
        int left = leftOffsetInputField.Value.ToNumber();
        int right = rightOffsetInputField.Value.ToNumber();
        leftPadding.RefreshPanelByOffset(left, right);
        rightPadding.RefreshPanelByOffset(left, right);
    }

    private void Close() => rootPanel.Active = false;

    /// <summary>
    /// Looked up anew at each use. Both bar objects must carry an Image, or the loops above fail on
    /// null.
    /// </summary>
    private IEnumerable<Image> Bars => [leftPadding.Object.Get<Image>()!, rightPadding.Object.Get<Image>()!];
}
