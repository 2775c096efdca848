namespace Orvane.Game.Engine.Media.SafeAreas;

/// <summary>The bar that covers one margin of the screen.</summary>
public sealed class ScreenSafePaddingChild : Component
{
    public PaddingEnum _paddingEnum = PaddingEnum.Left;

    public void RefreshPanelByWidth(float left, float right)
    {
        if (_paddingEnum is PaddingEnum.Left or PaddingEnum.Right)
            Box.Size = Box.Size with { X = _paddingEnum == PaddingEnum.Left ? left : right };
    }

    /// <summary>Moves the bar away from its edge.</summary>
    public void RefreshPanelByOffset(int left, int right) => Box.Offset = new(_paddingEnum switch
    {
        PaddingEnum.Left => left,
        PaddingEnum.Right => -right,
        _ => Box.Offset.X,
    }, 0);
}
