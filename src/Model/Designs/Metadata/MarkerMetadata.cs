/*
 * Holds a galaxy marker's pictures and title colors. The three sprite properties look up their ids
 * through links and can be null.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared;

namespace Orvane.Model.Designs.Metadata;

/// <summary>How a marker of the galaxy map presents itself.</summary>
public sealed class MarkerMetadata : OvJsonObject
{
    private Link<SpriteDesign> background, titleImage, npc;

    public int BackgroundSpriteId { get; set; }
    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId);
    public int TitleImageSpriteId { get; set; }
    public SpriteDesign? TitleImageSprite => titleImage.Get(TitleImageSpriteId);
    public int NPCSpriteId { get; set; }
    public SpriteDesign? NPCSprite => npc.Get(NPCSpriteId);
    public RgbaColor TitleTextColor { get; set; } = RgbaColor.White;
    /// <summary>
    /// Starts transparent, unlike the white TitleTextColor, so metadata that turns on
    /// UseGradientColor should set this too.
    /// </summary>
    public RgbaColor TitleTextGradientEndColor { get; set; }
    public bool UseGradientColor { get; set; }
}
