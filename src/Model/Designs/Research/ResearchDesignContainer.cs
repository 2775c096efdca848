/*
 * Holds the research table's records, read under the wire name "ResearchDesigns".
 */
namespace Orvane.Model.Designs.Research;

[Wire("ResearchDesigns")]
public sealed class ResearchDesignContainer : DesignAbstractContainer<ResearchDesignContainer, ResearchDesign>
{
    public List<ResearchDesign> researchDesigns => Records;
}
