namespace Orvane.Game.Visuals.Widgets.Texts;

/// <summary>A text that whoever moves it can write and color, such as the number that rises from a hit.</summary>
public sealed class UiFloatingText : Component
{
    public Text TargetUiText = null!;

    /// <summary>When it began, in game time, and with which color.</summary>
    public double StartTime { get; private set; }
    public Color InitialColor { get; private set; }

    public void Initialize()
    {
        StartTime = Stage.Clock.Now;
        InitialColor = TargetUiText.Color;
    }

    public void SetText(string value) => TargetUiText.Value = value;
    public void SetColor(Color color) => TargetUiText.Color = color;
    public void SetOpacity(float opacity) => SetColor(TargetUiText.Color with { A = opacity });
}
