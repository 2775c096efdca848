/*
 * Collects UserMarker records under the wire name "UserMarkers", on the design container base.
 */
namespace Orvane.Model.Records.Galaxy;

[Wire("UserMarkers")]
public sealed class UserMarkerContainer : DesignAbstractContainer<UserMarkerContainer, UserMarker>
{
    public List<UserMarker> userMarkers => Records;
}
