namespace Orvane.Model.Shared.Records;

[Wire("UserFleetCollections")]
public sealed class UserFleetCollectionContainer : DesignAbstractContainer<UserFleetCollectionContainer, UserFleetCollection>
{
    public List<UserFleetCollection> userFleetCollections => Records;
}
