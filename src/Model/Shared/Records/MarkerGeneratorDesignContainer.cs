namespace Orvane.Model.Shared.Records;

[Wire("StarSystemMarkerGenerators")]
public sealed class MarkerGeneratorDesignContainer : DesignAbstractContainer<MarkerGeneratorDesignContainer, StarSystemMarkerGenerator>
{
    public List<StarSystemMarkerGenerator> markerGeneratorDesigns => Records;
}
