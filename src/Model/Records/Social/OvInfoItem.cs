using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Records.Social;

/// <summary>An entry of the news list. It is made from a news design and never travels.</summary>
public sealed class OvInfoItem : OvObject
{
    private Link<SpriteDesign> sprite;

    public int InfoItemId { get; set; }
    public string Title { get; set; } = "";
    public string Description { get; set; } = "";
    public int ShipLevelRequirement { get; set; }
    public int SpriteId { get; set; }
    public SpriteDesign? Sprite => sprite.Get(SpriteId);
    public string Link { get; set; } = "";
}
