using Orvane.Model.Shared;

namespace Orvane.Model.Designs.Metadata;

/// <summary>How a marker of the galaxy map presents itself.</summary>
public sealed partial class MarkerMetadata : OvJsonObject
{
    public int BackgroundSpriteId { get; set; }
    public int TitleImageSpriteId { get; set; }
    public int NPCSpriteId { get; set; }
    public RgbaColor TitleTextColor { get; set; } = RgbaColor.White;
    public RgbaColor TitleTextGradientEndColor { get; set; }
    public bool UseGradientColor { get; set; }
}
