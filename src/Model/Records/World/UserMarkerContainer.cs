namespace Orvane.Model.Records.World;

[Wire("UserMarkers")]
public sealed class UserMarkerContainer : DesignAbstractContainer<UserMarkerContainer, UserMarker>
{
    public List<UserMarker> userMarkers => Records;
}
