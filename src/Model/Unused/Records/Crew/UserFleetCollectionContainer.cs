/*
 * Collects UserFleetCollection records under the wire name "UserFleetCollections", on the design
 * container base.
 */
namespace Orvane.Model.Records.Crew;

[Wire("UserFleetCollections")]
public sealed class UserFleetCollectionContainer : DesignAbstractContainer<UserFleetCollectionContainer, UserFleetCollection>
{
    public List<UserFleetCollection> userFleetCollections => Records;
}
