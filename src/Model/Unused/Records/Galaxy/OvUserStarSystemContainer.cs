/*
 * Collects OvUserStarSystem records under the wire name "UserStarSystems"; userStarSystems returns
 * Records itself.
 */
namespace Orvane.Model.Records.Galaxy;

[Wire("UserStarSystems")]
public sealed class OvUserStarSystemContainer : RecordContainer<OvUserStarSystemContainer, OvUserStarSystem>
{
    public List<OvUserStarSystem> userStarSystems => Records;
}
