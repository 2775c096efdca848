namespace Orvane.Model.Designs.Galaxy;

[Wire("Planets")]
public sealed class PlanetDesignContainer : RecordContainer<PlanetDesignContainer, PlanetDesign>
{
    public List<PlanetDesign> planets => Records;
}
