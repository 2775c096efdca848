namespace Orvane.Game.Visuals.Widgets.Texts;

public sealed partial class OvsTextMeshFit
{
    /// <summary>Breaks the text into lines; -1 for as many as it needs.</summary>
    public void FitToWidth(float wantedWidth, int maxLines = -1)
    {
        if (Text is not { } text || wantedWidth <= 0) return;
        text.Wraps = true;
        text.MaxLines = maxLines < 0 ? int.MaxValue : maxLines;
        Box.Size = Box.Size with { X = wantedWidth };
    }
}
