/*
 * Collects the situation designs that travel as SituationDesigns; situationDesigns gives the
 * inherited Records.
 */
namespace Orvane.Model.Designs.Missions;

[Wire("SituationDesigns")]
public sealed class SituationDesignContainer : DesignAbstractContainer<SituationDesignContainer, SituationDesign>
{
    public List<SituationDesign> situationDesigns => Records;
}
