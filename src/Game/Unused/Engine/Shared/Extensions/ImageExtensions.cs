namespace Orvane.Game.Engine.Shared.Extensions;

public static class ImageExtensions
{
    /// <summary>Makes the image opaque or invisible; it keeps its place and its color.</summary>
    public static void ToggleImageVisibilityState(this Image image, bool state) => image.Color = image.Color with { A = state ? 1 : 0 };
}
