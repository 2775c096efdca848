namespace Orvane.Model.Designs.Galaxy;

[Wire("MapEvents")]
public sealed class MapEventContainer : RecordContainer<MapEventContainer, MapEvent>
{
    public List<MapEvent> mapEvents => Records;
}
