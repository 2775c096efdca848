using Orvane.Model.Designs.Pictures;
using Orvane.Model.Rules;

namespace Orvane.Model.Designs.Research;

public sealed partial class ResearchDesign
{
    private Link<SpriteDesign> image;
    private ResearchDesign? next;
    private int level;

    public SpriteDesign? Sprite => image.Get(ImageSpriteId);

    /// <summary>The step along the line, from 1.</summary>
    public int Level => level == 0
        ? level = 1 + Lookups.Current.ListOf<ResearchDesign>()
            .Count(step => step.RootResearchDesignId == RootResearchDesignId && step.Argument < Argument)
        : level;

    /// <summary>What can be researched once this is known.</summary>
    public ResearchDesign? NextDesign =>
        next ??= Lookups.Current.ListOf<ResearchDesign>().FirstOrDefault(design => design.RequiredResearchDesignId == ResearchDesignId);

    /// <summary>Where all that ends.</summary>
    public ResearchDesign TopDesign => Chains.From(this, step => step.NextDesign).Last();
}
