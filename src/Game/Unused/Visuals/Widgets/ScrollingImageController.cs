/*
 * Hands one speed on to the strips in its list.
 */
namespace Orvane.Game.Visuals.Widgets;

/// <summary>Gives several drifting strips one speed.</summary>
public sealed class ScrollingImageController : Component
{
    /// <summary>
    /// Setting this directly reaches no strip; only SetScrollSpeed passes it on.
    /// </summary>
    public float scrollSpeed;

    public List<RepeatingImage> scrollingImages { get; } = [];

    public void SetScrollSpeed(float newSpeed)
    {
        scrollSpeed = newSpeed;
        foreach (RepeatingImage image in scrollingImages) image.SetSpeed(newSpeed);
    }
}
