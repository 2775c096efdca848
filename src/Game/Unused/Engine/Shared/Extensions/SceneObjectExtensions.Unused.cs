/*
 * Tints an image to one color and then to another, each in half of the duration.
 */
namespace Orvane.Game.Engine.Shared.Extensions;

public static partial class SceneObjectExtensions
{
    public static void PulseColor(this Image image, Color pulseColor, Color endColor, float duration) =>
        image.Tint(pulseColor, duration / 2).Then(() => image.Tint(endColor, duration / 2));
}
