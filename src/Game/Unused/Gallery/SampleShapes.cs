using Orvane.Game.Visuals.Widgets;
using Orvane.Game.Visuals.Widgets.Pictures;

namespace Orvane.Game.Gallery;

/// <summary>The widgets that only templates use.</summary>
public sealed class SampleShapes : Component
{
    private ScrollingImageController strips = null!;
    private SpriteGenerator generator = null!;

    protected override void Start()
    {
        strips.SetScrollSpeed(20);
        generator.GenerateSprite();
    }
}
