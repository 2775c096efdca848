namespace Orvane.Game.Visuals.Widgets.Texts;

/// <summary>Keeps a text of the world within the picture that it stands on: smaller first, then with its end cut off.</summary>
public sealed class OvsTextMeshFit : Component
{
    private const float UsableShare = 0.9f;

    /// <summary>Somebody calls <see cref="RefreshTextSize"/> when it is needed.</summary>
    public bool refreshManually;

    private Text? Text => Object.Get<Text>();

    public void RefreshTextSize()
    {
        if (Text is not { } text || Object.Parent is not { Box.Size: { X: > 0 } room }) return;
        text.Shrinks = true;
        text.Cuts = true;
        Box.Size = new(room.X * UsableShare, room.Y);
    }

    /// <summary>Breaks the text into lines; -1 for as many as it needs.</summary>
    public void FitToWidth(float wantedWidth, int maxLines = -1)
    {
        if (Text is not { } text || wantedWidth <= 0) return;
        text.Wraps = true;
        text.MaxLines = maxLines < 0 ? int.MaxValue : maxLines;
        Box.Size = Box.Size with { X = wantedWidth };
    }

    protected override void LateUpdate()
    {
        if (!refreshManually) RefreshTextSize();
    }
}
