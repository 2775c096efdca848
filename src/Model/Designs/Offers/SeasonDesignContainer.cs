/*
 * Holds the seasons under the wire name SeasonDesigns, through the base class.
 */
namespace Orvane.Model.Designs.Offers;

[Wire("SeasonDesigns")]
public sealed class SeasonDesignContainer : DesignAbstractContainer<SeasonDesignContainer, SeasonDesign>;
