namespace Orvane.Model.Designs.Research;

public sealed partial class ResearchDesign
{
    private int level;

    /// <summary>The step along the line, from 1.</summary>
    public int Level => level == 0
        ? level = 1 + Lookups.Current.ListOf<ResearchDesign>().Count(step => step.RootResearchDesignId == RootResearchDesignId && step.Argument < Argument)
        : level;
}
