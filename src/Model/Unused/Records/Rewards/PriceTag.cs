using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Records.Rewards;

/// <summary>What a price button shows.</summary>
public sealed class PriceTag
{
    public SpriteDesign? sprite { get; set; }
    public int price { get; set; }
}
