namespace Orvane.Model.Shared.Records;

[Wire("UserMarkers")]
public sealed class UserMarkerContainer : DesignAbstractContainer<UserMarkerContainer, UserMarker>
{
    public List<UserMarker> userMarkers => Records;
}
