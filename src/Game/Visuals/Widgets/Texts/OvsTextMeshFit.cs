namespace Orvane.Game.Visuals.Widgets.Texts;

/// <summary>Keeps a text of the world within the picture that it stands on: smaller first, then with its end cut off.</summary>
public sealed partial class OvsTextMeshFit : Component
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

    protected override void LateUpdate()
    {
        if (!refreshManually) RefreshTextSize();
    }
}
