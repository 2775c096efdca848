/*
 * Collects OvSystemMarker records under the wire name "StarSystemMarkers", which differs from the
 * type's name.
 */
namespace Orvane.Model.Records.Galaxy;

[Wire("StarSystemMarkers")]
public sealed class OvSystemMarkerContainer : RecordContainer<OvSystemMarkerContainer, OvSystemMarker>
{
    public List<OvSystemMarker> starSystemMarkers => Records;
}
