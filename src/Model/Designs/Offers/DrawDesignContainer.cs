/*
 * Holds the draw designs under their wire name, with drawDesigns reading Records.
 */
namespace Orvane.Model.Designs.Offers;

[Wire("DrawDesigns")]
public sealed class DrawDesignContainer : DesignAbstractContainer<DrawDesignContainer, DrawDesign>
{
    public List<DrawDesign> drawDesigns => Records;
}
