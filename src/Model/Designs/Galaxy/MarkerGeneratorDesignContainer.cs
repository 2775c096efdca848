/*
 * Holds the rows of the StarSystemMarkerGenerators table; markerGeneratorDesigns is the inherited
 * Records under another name.
 */
namespace Orvane.Model.Designs.Galaxy;

[Wire("StarSystemMarkerGenerators")]
public sealed class MarkerGeneratorDesignContainer : DesignAbstractContainer<MarkerGeneratorDesignContainer, StarSystemMarkerGenerator>
{
    public List<StarSystemMarkerGenerator> markerGeneratorDesigns => Records;
}
