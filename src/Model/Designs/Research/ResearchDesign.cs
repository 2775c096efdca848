using Orvane.Model.Designs.Pictures;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Research;

/// <summary>One step of a line of research.</summary>
public sealed class ResearchDesign : OvObject
{
    private Link<SpriteDesign> image;
    private ResearchDesign? next;
    private int level;

    [Wire] public int ResearchDesignId { get; set; }
    [Wire] public int RootResearchDesignId { get; set; }
    [Wire] public string ResearchName { get; set; } = "";
    [Wire] public string ResearchDescription { get; set; } = "";
    [Wire] public ResearchDesignType ResearchDesignType { get; set; }
    [Wire] public int Argument { get; set; } // value of the grant; rises along the line
    [Wire] public int GasCost { get; set; }
    [Wire] public int RidudivCost { get; set; }
    [Wire] public int ResearchTime { get; set; } // seconds
    [Wire] public int RequiredLabLevel { get; set; }
    [Wire] public int RequiredResearchDesignId { get; set; }
    [Wire] public int AvailabilityMask { get; set; } // bits of AvailabilityUserType
    [Wire] public VisibilityFlags VisibilityFlags { get; set; }
    [Wire] public int LogoSpriteId { get; set; }
    [Wire] public int ImageSpriteId { get; set; }

    // Carried, never read.
    [Wire] public int RequiredItemDesignId { get; set; }

    public SpriteDesign? Sprite => image.Get(ImageSpriteId);

    /// <summary>The research's step along its line, from 1.</summary>
    public int Level => level == 0
        ? level = 1 + Lookups.Current.ListOf<ResearchDesign>()
            .Count(step => step.RootResearchDesignId == RootResearchDesignId && step.Argument < Argument)
        : level;

    /// <summary>What can be researched once this is known.</summary>
    public ResearchDesign? NextDesign =>
        next ??= Lookups.Current.ListOf<ResearchDesign>().FirstOrDefault(design => design.RequiredResearchDesignId == ResearchDesignId);

    /// <summary>The last research of the line.</summary>
    public ResearchDesign TopDesign => Chains.From(this, step => step.NextDesign).Last();
}
