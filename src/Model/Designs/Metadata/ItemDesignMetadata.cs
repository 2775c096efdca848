/*
 * Holds the looks that an item design's metadata sets; ItemDesign.Metadata creates it from the
 * row's text. Background, destroyed and idle pictures come from their ids through links, while the
 * Meta properties offer plain ids, counts and colors.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Metadata;

/// <summary>What an item design may change about its looks.</summary>
public sealed class ItemDesignMetadata : OvJsonObject
{
    private Link<SpriteDesign> background, destroyed;
    private Link<OvAnimation> idle;

    /// <summary>
    /// Stays Default where the metadata doesn't set it.
    /// </summary>
    public CharacterAttackType CharacterAttackType { get; set; }
    public int BackgroundSpriteId { get; set; }
    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId);
    public int DestroyedSpriteId { get; set; }
    public SpriteDesign? DestroyedSprite => destroyed.Get(DestroyedSpriteId);
    public int IdleAnimationId { get; set; }
    public OvAnimation? IdleAnimation => idle.Get(IdleAnimationId);
    public bool ShowPopupOnly { get; set; }
    public bool StickerShine { get; set; }
    public bool ReverseModulePosition { get; set; }
    public bool IsTransparency { get; set; }
    public int MetaSkinType { get; set; }
    /// <summary>
    /// Only an id, as are the two liquid sprites below: a user of it has to look up the picture.
    /// </summary>
    public int MetaSpriteId { get; set; }
    /// <summary>
    /// Starts as the default color, which is transparent, not white.
    /// </summary>
    public RgbaColor MetaColor { get; set; }
    public int MetaLiquidFloatingCount { get; set; }
    public int MetaLiquidFloatingSpriteId { get; set; }
    public RgbaColor MetaLiquidFloatingColor { get; set; }
    public int MetaLiquidFallingSpriteId { get; set; }
    public int MetaLiquidFallingCount { get; set; }
    public RgbaColor MetaLiquidFallingColor { get; set; }
}
