namespace Orvane.Model.Records.World;

[Wire("StarSystemMarkers")]
public sealed class OvSystemMarkerContainer : RecordContainer<OvSystemMarkerContainer, OvSystemMarker>
{
    public List<OvSystemMarker> starSystemMarkers => Records;
}
