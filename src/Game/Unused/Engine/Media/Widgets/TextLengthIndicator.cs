namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>Shows how many letters a field has, and how many there can be.</summary>
public sealed class TextLengthIndicator : Component
{
    public TextField? inputField;
    public Text? lengthLabelText;
    public Color normalColor = Color.White, limitColor = Color.White;

    protected override void Update()
    {
        if (!inputField.Exists() || !lengthLabelText.Exists()) return;
        int length = inputField.Value.Length, limit = inputField.MaxLength;
        lengthLabelText.Value = limit < 1 ? $"{length}/~" : $"{length}/{limit}";
        lengthLabelText.Color = limit < 1 || length < limit ? normalColor : limitColor;
    }
}
